/*
 * Serves two lists, news of the city and articles about trying goods, from fixed texts, and counts
 * how often each piece is read. Records are built anew for each request, so reads reported in
 * between show up in the views. Ages are counted back from the moment the city was opened.
 */
import { type CityNews, cityNewsList, reportNewsRead } from '../../contract/cityNews';
import { answer, type CityPart } from './answer';
import { articleAddress } from './articleAddress';
import { listBody } from './pageOf';
import { picture } from './picture';
import { timeText } from './times';

/** Hours since it was published, title, what it is about, and where it leads when that is no page of its own. */
type Piece = [hours: number, title: string, text: string, goTo?: string];

/** The newest first. */
const news: Piece[] = [
  [
    1,
    '试手气开奖了吗？查看我的<b>记录&amp;号码</b>',
    '',
    'module=trial-app&page=tryluckrecord&select=2&_sel=2',
  ],
  [2, '江滨绿道全线贯通，沿线公交站同步启用', '从钟楼到湿地公园一路不断，沿途六个车站都可以上下车。'],
  [
    9,
    '市图书馆延长夜间开放时间，8路末班车随之延后二十分钟',
    '图书馆每晚开到九点半，末班车在门口等最后一位读者。',
  ],
  [26, '东湖公园荷花进入最佳观赏期', '清晨人少花开得最好，26路在公园东门停靠。'],
  [31, '高铁南站新增公交候车厅，雨天换乘不淋雨', '出站后沿连廊走两分钟就到，厅内有座椅和电子站牌。'],
  [50, '老年卡年审可在线办理', '在卡片中心上传身份证照片，三个工作日内有结果。'],
  [74, '全市新增三十个电子站牌', '下一班车还有几站，站牌上一看就知道。'],
  [98, '云岫山周末专线本周六开行', '早上七点起每半小时一班，从火车站直达山门。'],
  [122, '中心医院(新院)开诊，五条公交线路直达', '老院的门诊照常开放，两院之间有免费接驳车。'],
  [146, '泓岭半程马拉松期间公交调整方案公布', '周日上午沿江路封闭，途经的线路临时绕行中山路。'],
  [170, '湿地公园白鹭归来，观鸟请走步道', '观鸟台在公园北侧，请不要投喂，也不要使用闪光灯。'],
  [220, '夜班车增加两条线路', '晚上十一点到次日五点，每四十分钟一班。'],
  [270, '胜利街改造完成，钟楼站恢复停靠', '人行道加宽了一米，候车亭也换了新的。'],
  [310, '公交驾驶员拾金不昧，失主送来锦旗', '一个装着证件和现金的背包，当天就回到了主人手里。'],
];

/** Of goods to try. */
const articles: Piece[] = [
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
  // Taken once, so that publishing times stay put while the city's clock goes on.
  const start = city.now().getTime();
  const reads = new Map<string, number>();

  // Views grow with age: a piece two hours old starts with 2 * 37 = 74, and each reported read
  // adds one. The address of an article is built only when the piece brings none.
  const record = (id: number, ...[hours, title, text, goTo]: Piece): CityNews => ({
    NEWS_ID: String(id),
    TITLE: title,
    DESCRIPTION: text,
    CREATE_TIME: timeText(new Date(start - hours * 3600_000)),
    SMALL_PIC: picture(city, title.slice(0, 4), 220, 160),
    BIG_PIC: picture(city, title.slice(0, 12), 660, 480),
    PAGE_VIEWS: hours * 37 + (reads.get(String(id)) ?? 0),
    GOTO: goTo ?? articleAddress(city, title, text),
  });
  // Ids follow from the position, here 6001 to 6014, so a piece put in at the front shifts the ids
  // of those behind it, while reads are counted by id.
  const ofCity = () => news.map((piece, index) => record(6001 + index, ...piece));
  // These begin at 6101, which leaves room for a hundred pieces of news before ids would meet and
  // share their reads.
  const ofTrials = () => articles.map((piece, index) => record(6101 + index, ...piece));

  return [
    answer(cityNewsList, ({ NEWS_TYPE, ...asked }) => listBody(NEWS_TYPE ? ofTrials() : ofCity(), asked)),
    answer(reportNewsRead, ({ NEWS_ID }) => {
      // The first read finds no count and starts from 0. An id that belongs to no piece is counted
      // too, but shows up nowhere.
      reads.set(NEWS_ID, (reads.get(NEWS_ID) ?? 0) + 1);
      return {};
    }),
  ];
};
