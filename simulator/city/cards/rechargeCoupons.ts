import { CouponScene, CouponType, type HeldCoupon, WalletState } from '../../../contract/wallet';
import { orderNo } from '../orderNo';
import { timeText } from '../times';

/** The store that sells recharges. */
export const RECHARGE_STORE = 'zdkbus';

const DAY = 24 * 3600_000;

/** A coupon for recharging the city's card, good for a month. Amounts in yuan; `from` is 0 without a threshold. */
export const rechargeCoupon = (saves: number, from: number, now: Date): HeldCoupon => ({
  COUPON_NO: orderNo(now),
  NAME: '云卡充值',
  COUPON_TYPE: from ? CouponType.reductionFrom : CouponType.reduction,
  PRIVILEGE: saves,
  TOP_PRICE: from,
  SCENE_TYPE: CouponScene.goods,
  SCENE_VALUE: 'online_recharge',
  SCENE_VALUE_NAME: '云卡充值',
  STORE_ID: RECHARGE_STORE,
  STORE_TYPE: 0,
  STORE_NAME: '',
  STORE_LOGO: '',
  USE_START: timeText(now),
  DEADLINE: timeText(new Date(now.getTime() + 30 * DAY)),
  STATE: WalletState.usable,
});
