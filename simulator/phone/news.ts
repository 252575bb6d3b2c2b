/*
 * Builds the simulated news service's answer from a fixed set of headlines. Each call makes fresh
 * items whose times count back from now, so the list never looks old. The channel does not change
 * which headlines come; it is just written into the items.
 */
import { timeText } from '../city/times';

export interface NewsItem {
  infoId: string;
  infoType: 'article' | 'video';
  hasVideo: boolean;
  title: string;
  summary: string;
  source: string;
  updateTime: string;
  thumbnails: { url: string; width: number; height: number }[];
  [other: string]: unknown;
}

/**
 * Everything after the source is a picture name: "river" becomes /phone/photos/river.jpg. A
 * headline without pictures gets an empty thumbnail list and an imgType of 0.
 */
const headlines: [title: string, summary: string, source: string, ...pictures: string[]][] = [
  [
    '松湖公园环湖步道全线贯通',
    '全长 12 公里的环湖步道今日开放，沿途设六处驿站，5 路、18 路公交可直达东门和西门。',
    '泓岭日报',
    'river',
  ],
  [
    '早高峰新增三条微循环公交',
    '线路连接住宅区与地铁口，工作日 7:00 至 9:30 每 8 分钟一班。',
    '泓岭交通',
    'bus',
    'card',
    'river',
  ],
  ['周末音乐会下周起免费预约', '音乐会在泓岭广场露天剧场举行，市民可凭云卡乘车码换取入场券。', '城市生活'],
  ['老字号食堂把午餐送到社区', '十二个社区助餐点今起供餐，六十岁以上老人享受优惠。', '泓岭晚报', 'lunch'],
  ['快递包装回收点覆盖全城', '居民把纸箱送到回收点，可以兑换公交优惠券。', '城市生活', 'parcel'],
  ['夜间公交延长至零点三十分', '末班车时间推迟一小时，方便火车站夜间到达的旅客。', '泓岭交通', 'bus'],
];

/**
 * With 20 + 45 * index the first item is 20 minutes old, the second 65 and the sixth 245, so list
 * order is also newest first.
 */
const minutesAgo = (minutes: number) => timeText(new Date(Date.now() - minutes * 60_000));

/** The news service's newest items of a channel. */
export function newsList(channelId: string, count: number, cutVideos: boolean): NewsItem[] {
  const items = headlines.map(([title, summary, source, ...pictures], index): NewsItem => {
    // The third headline is the one video, which gives cutVideos something to remove.
    const hasVideo = index === 2;
    return {
      algInfo: '',
      channelId,
      hasVideo,
      imgType: pictures.length,
      infoId: `news-${index + 1}`,
      infoType: hasVideo ? 'video' : 'article',
      num: index,
      producer: 'news',
      readStatus: 0,
      recId: `${channelId}-${index + 1}`,
      source,
      summary,
      thumbnails: pictures.map((name) => ({ url: `/phone/photos/${name}.jpg`, width: 900, height: 675 })),
      title,
      updateTime: minutesAgo(20 + 45 * index),
      ...(hasVideo && { videos: [{ cover: '/phone/photos/river.jpg', duration: 95, mp4HdUrl: '' }] }),
    };
  });
  // Videos go before the list is cut to length, so they don't use up places: a count of 3 without
  // videos gives news-1, news-2 and news-4.
  return items.filter(({ hasVideo }) => !(cutVideos && hasVideo)).slice(0, count);
}
