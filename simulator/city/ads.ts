import { adList } from '../../contract/ads';
import { answer, type CityPart } from './answer';
import { picture } from './picture';
import { dayText } from './times';

interface Slot {
  name: string;
  /** Width and height of its pictures. */
  size: [number, number];
  /** What each ad says, and where it leads. */
  ads: [string, string][];
}

const slots: Record<string, Slot> = {
  app_home_middle_banner: {
    name: '首页中部',
    size: [750, 180],
    ads: [
      ['绿色出行 少走弯路', 'module=city-app&page=service'],
      ['云卡乘车 一码就走', 'module=buscard-app&page=cardinfo'],
    ],
  },
  app_virtual_apply_success: {
    name: '云卡申请成功',
    size: [690, 300],
    ads: [['新卡首乘 立减一元', 'module=buscard-app&page=cardinfo']],
  },
  app_card_recharge_success: {
    name: '充值成功',
    size: [690, 120],
    ads: [['每日试用 免费申请', 'module=trial-app&page=dailytrial']],
  },
  app_card_payment_success: {
    name: '乘车支付成功',
    size: [690, 120],
    ads: [['乘车有礼 天天领豆', 'module=city-app&page=mypoint']],
  },
  app_card_payment_success_big: {
    name: '乘车支付成功大图',
    size: [690, 300],
    ads: [['周末去湖边 坐26路', '']],
  },
  app_virtual_recharge: { name: '云卡充值', size: [750, 320], ads: [['充值满50 送乘车券', '']] },
  app_virtual_staff_recharge: { name: '员工卡充值', size: [750, 320], ads: [['员工卡充值 即时到账', '']] },
  app_book_meal: { name: '订餐', size: [750, 240], ads: [['今日午餐 十点前预订', '']] },
  app_payment_success: {
    name: '商城支付成功',
    size: [690, 120],
    ads: [['再逛逛 好物半价', 'module=trial-app&page=trialoptimum']],
  },
  app_gift_list: { name: '乘车奖励', size: [690, 120], ads: [['坐公交 拿好礼', '']] },
  app_route_detail: { name: '线路详情', size: [690, 120], ads: [['到站提醒 不再错过', '']] },
  app_route_planning_detail: { name: '换乘方案', size: [690, 120], ads: [['换乘一小时内优惠', '']] },
  app_service_banner: {
    name: '服务大厅',
    size: [750, 400],
    ads: [
      ['春日公交 一路花开', ''],
      ['夜班车 陪你回家', ''],
      ['老年卡 在线年审', 'module=buscard-app&page=cardcenter'],
    ],
  },
  app_trial_optimum: {
    name: '试客优选',
    size: [750, 320],
    ads: [
      ['公交文创 把城市带回家', 'module=trial-app&page=trialbrand&brandid=3003'],
      ['湖畔生活馆 慢慢过日子', 'module=trial-app&page=trialbrand&brandid=3001'],
    ],
  },
  app_busroute_detail: {
    name: '线路浮标',
    size: [220, 220],
    ads: [['领券', 'module=shop-app&page=couponget']],
  },
};

const DAY = 24 * 3600_000;

/** The ads of each slot. They run from yesterday to next month. */
export const ads: CityPart = (city) => [
  answer(adList, ({ EN_NAME }) => {
    const { name, size, ads } = slots[EN_NAME] ?? { name: '', size: [0, 0], ads: [] };
    const now = city.now().getTime();
    return {
      COUNT: ads.length,
      CN_NAME: name,
      LIST: ads.map(([title, target]) => ({
        NAME: title,
        PIC_URL: picture(city, title, ...size),
        PIC_GOTO: target,
        START_TIME: dayText(new Date(now - DAY)),
        END_TIME: dayText(new Date(now + 30 * DAY)),
      })),
    };
  }),
];
