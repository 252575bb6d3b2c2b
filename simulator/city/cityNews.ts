import { type CityNews, cityNewsList } from '../../contract/cityNews';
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

/** What the city has to tell. */
export const cityNews: CityPart = (city) => {
  const start = city.now().getTime();
  const record = ([hours, title]: [number, string]): CityNews => ({
    TITLE: title,
    CREATE_TIME: timeText(new Date(start - hours * 3600_000)),
    SMALL_PIC: picture(city, title.slice(0, 4), 220, 160),
    BIG_PIC: picture(city, title.slice(0, 4), 660, 480),
    GOTO: `${city.url}/zdk/static/news.html`,
  });
  return [answer(cityNewsList, (asked) => listBody(news.map(record), asked))];
};
