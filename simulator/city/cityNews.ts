import { type CityNews, cityNewsList, reportNewsRead } from '../../contract/cityNews';
import { answer, type CityPart } from './answer';
import { listBody } from './pageOf';
import { picture } from './picture';
import { timeText } from './times';

/** Hours since it was published and title, the newest first. */
const news: [number, string][] = [
  [2, '江滨绿道全线贯通，沿线公交站同步启用'],
  [9, '市图书馆延长夜间开放时间，8路末班车随之延后二十分钟'],
  [26, '东湖公园荷花进入最佳观赏期'],
  [31, '高铁南站新增公交候车厅，雨天换乘不淋雨'],
  [50, '老年卡年审可在线办理'],
  [74, '全市新增三十个电子站牌'],
  [98, '云岫山周末专线本周六开行'],
  [122, '中心医院(新院)开诊，五条公交线路直达'],
  [146, '泓岭半程马拉松期间公交调整方案公布'],
  [170, '湿地公园白鹭归来，观鸟请走步道'],
  [220, '夜班车增加两条线路'],
  [270, '胜利街改造完成，钟楼站恢复停靠'],
  [310, '公交驾驶员拾金不昧，失主送来锦旗'],
];

/** Of goods to try: hours, title, what it is about, and where it leads when that is no page of its own. */
const articles: [number, string, string, string?][] = [
  [3, '保温杯试用报告', '十二位试客灌了一个月热水，最久的到第二天早上还烫嘴'],
  [20, '怎样写好一篇评价', '照片比形容词有用，缺点比优点有用'],
  [27, '本周每日试预告', '每天六场，先到先得', 'module=trial-app&page=dailytrial'],
  [49, '只花十个试豆的帐篷', '试手气第三期得主的周末'],
  [70, '试豆从哪里来', '乘车、签到、完善资料，每天都能攒', 'module=city-app&page=mypoint'],
  [95, '绿茶的二十天', '云岫山北坡的采茶人', ''],
  [120, '通勤背包横评', '下雨天走了三公里，电脑是干的'],
  [150, '一副手套骑一个冬天', '半指还是全指'],
  [190, '山核桃剥壳大赛', '最快的试客一分钟剥了三十一颗'],
  [240, '靠枕靠谱吗', '司机师傅们坐了两周'],
  [300, '线路图丝巾的五种系法', '把每天的路戴在身上'],
  [400, '欢迎来到试客', '这里的好东西，先试再说'],
];

/** What the city has to tell. */
export const cityNews: CityPart = (city) => {
  const start = city.now().getTime();
  const reads = new Map<string, number>();

  const record = (id: number, hours: number, title: string, description = '', goTo?: string): CityNews => ({
    NEWS_ID: String(id),
    TITLE: title,
    DESCRIPTION: description,
    CREATE_TIME: timeText(new Date(start - hours * 3600_000)),
    SMALL_PIC: picture(city, title.slice(0, 4), 220, 160),
    BIG_PIC: picture(city, title.slice(0, 12), 660, 480),
    PAGE_VIEWS: hours * 37 + (reads.get(String(id)) ?? 0),
    GOTO: goTo ?? `${city.url}/zdk/static/news.html`,
  });
  const ofCity = () => news.map(([hours, title], index) => record(6001 + index, hours, title));
  const ofTrials = () => articles.map((article, index) => record(6101 + index, ...article));

  return [
    answer(cityNewsList, ({ NEWS_TYPE, ...asked }) => listBody(NEWS_TYPE ? ofTrials() : ofCity(), asked)),
    answer(reportNewsRead, ({ NEWS_ID }) => {
      reads.set(NEWS_ID, (reads.get(NEWS_ID) ?? 0) + 1);
      return {};
    }),
  ];
};
