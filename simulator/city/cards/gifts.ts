import { type Gift, GiftState, GiftType, giftList, receiveGift } from '../../../contract/rides';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { rechargeCoupon } from './rechargeCoupons';

interface RideGift extends Omit<Gift, 'STATE'> {
  give?(user: CityUser, now: Date): void;
}

/** What comes to the beans of who takes them after a ride. */
export const rideBeans = { title: '乘车送试豆', amount: 5 };

/** What each ride with the city's card is rewarded with. */
const rideGifts: RideGift[] = [
  {
    GIFT_ID: 'beans',
    CONFIG_TYPE: '1',
    GIFT_TYPE: GiftType.beans,
    NAME: rideBeans.title,
    VALUE: rideBeans.amount,
    GOTO: '',
    GOT_GOTO: 'module=city-app&page=mypoint',
    give({ beans }, time) {
      beans.move({ ...rideBeans, time });
    },
  },
  {
    GIFT_ID: 'coupon',
    CONFIG_TYPE: '1',
    GIFT_TYPE: GiftType.coupon,
    NAME: '充值优惠券',
    VALUE: 1,
    GOTO: '',
    GOT_GOTO: 'module=city-app&page=ticketlist',
    give(user, now) {
      user.coupons.push(rechargeCoupon(1, 0, now));
    },
  },
  {
    GIFT_ID: 'trial',
    CONFIG_TYPE: '2',
    GIFT_TYPE: '2',
    NAME: '每日试用',
    VALUE: 1,
    GOTO: 'module=trial-app&page=dailytrial',
    GOT_GOTO: '',
  },
];

/** Rewards of rides. Each is given once. */
export const gifts: CityPart = (city) => {
  const received = new Set<string>();
  const entry = (orderNo: string, { GIFT_ID }: RideGift) => `${orderNo} ${GIFT_ID}`;

  const giftsOf = ({ cards }: CityUser, order: string) => {
    const isRewarded = cards.some(
      ({ kind, movements }) =>
        kind === 'zdk_buscard' && movements.some(({ orderNo, ride }) => ride && orderNo === order),
    );
    return isRewarded ? rideGifts : [];
  };

  return [
    answerUser(giftList, ({ OUT_SNO }, user) => {
      const LIST = giftsOf(user, OUT_SNO).map(({ give, ...gift }) => ({
        ...gift,
        STATE: received.has(entry(OUT_SNO, gift)) ? GiftState.received : GiftState.waiting,
      }));
      return { COUNT: LIST.length, LIST };
    }),

    // Who asks again has not heard the first answer: they get it once more, and nothing else.
    answerUser(receiveGift, ({ GIFT_ID, OUT_SNO }, user) => {
      const gift = giftsOf(user, OUT_SNO).find((one) => one.GIFT_ID === GIFT_ID);
      if (!gift?.give) throw new Refusal('GFT100001', '没有这份奖励');
      if (!received.has(entry(OUT_SNO, gift))) gift.give(user, city.now());
      received.add(entry(OUT_SNO, gift));
      return {
        STATE: GiftState.received,
        GOT_GOTO: gift.GOT_GOTO,
        POINTS: { USABLE_POINTS: user.beans.balance },
      };
    }),
  ];
};
