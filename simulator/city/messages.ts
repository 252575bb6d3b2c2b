import { type Message, messageList, readMessage, unreadMessageCount } from '../../contract/messages';
import { answerUser, type CityPart, type CityUser, Refusal } from './answer';
import { articleAddress } from './articleAddress';
import { listBody } from './pageOf';
import { picture } from './picture';
import { wang } from './Residents';
import { timeText } from './times';

/** Leads to a page of its own with the notice. */
const ARTICLE = 'article';

/** Hours since it came, title, content, and where it leads; the newest first. */
const notices: [number, string, string, string?][] = [
  [
    1,
    '3路、27路临时绕行',
    '因解放路中段路面施工，3路、27路今日起至本周日绕行中山路，临时取消“解放路中”站。\n请到“解放路北口”或“人民医院”站候车。给您带来不便，敬请谅解。',
  ],
  [3, '您有一张乘车券待领取', '本周乘车满五次，送您一张满2元减1元乘车券。', 'module=shop-app&page=couponget'],
  [20, '云卡充值成功', '您的公交云卡已充值50.00元，点击查看账单。', 'module=buscard-app&page=consumerecord'],
  [29, '假期公交运营安排', '假期首末班时间调整，火车站加开夜班车。', ARTICLE],
  [52, '失物招领', '您在8路车上遗失的雨伞已送到火车站服务点，请凭本消息领取，每天 08:00 至 18:00。'],
  [75, '每日试用上新', '新一期试用商品已上架，名额有限。', 'module=trial-app&page=dailytrial'],
  [98, '雨天出行提醒', '明天有大雨，部分线路间隔会延长，请提前出门。'],
  [150, '环城1路增加早班车', '周一起，环城1路首班提前到05:40。', 'module=bus-app&page=SearchCar'],
  [170, '您的公交卡已寄出', '请留意收件，卡片附有使用说明。', 'module=buscard-app&page=cardrecord'],
  [180, '在家也能办公交卡', '不用排队，填好资料，卡寄到家。', 'module=buscard-app&page=cardapply'],
  [200, '电子票使用说明', '上车前打开电子票，对准扫码机即可。', 'module=bus-app&pgae=Ticket'],
  [260, '会员等级提升', '恭喜您升级为三级会员。', 'module=city-app&page=membercenter'],
  [330, '欢迎反馈', '站点位置、首末班时间有误？在线路页点“纠错”告诉我们。'],
  [500, '欢迎使用泓岭行', '公交到站、乘车扫码、电子票，一个应用就够了。'],
];
const UNREAD = 3;

/** The notices of each user. Only 王小满 has some from the start. */
export const messages: CityPart = (city) => {
  const start = city.now().getTime();
  const wangs = notices.map(([hours, title, content, link = ''], index) => ({
    MESSAGE_ID: String(5001 + index),
    TITLE: title,
    CREATE_TIME: timeText(new Date(start - hours * 3600_000)),
    CONTENT: content,
    JUMP_URL: link,
    STATE: index < UNREAD ? 0 : 1,
  }));
  const noticesOf = ({ phone }: CityUser) => (phone === wang.phone ? wangs : []);

  const inFull = (notice: Omit<Message, 'LOGO'>): Message => ({
    ...notice,
    LOGO: picture(city, notice.TITLE.slice(0, 2), 120, 120),
    JUMP_URL:
      notice.JUMP_URL === ARTICLE ? articleAddress(city, notice.TITLE, notice.CONTENT) : notice.JUMP_URL,
  });

  return [
    answerUser(unreadMessageCount, (_, user) => ({
      COUNT: noticesOf(user).filter(({ STATE }) => !STATE).length,
    })),
    answerUser(messageList, (asked, user) => listBody(noticesOf(user).map(inFull), asked)),
    answerUser(readMessage, ({ MESSAGE_ID }, user) => {
      const notice = noticesOf(user).find((one) => one.MESSAGE_ID === MESSAGE_ID);
      if (!notice) throw new Refusal('MSG100001', '消息不存在');
      notice.STATE = 1;
      return {};
    }),
  ];
};
