import { TradeType } from '../../../contract/trades';
import { orderNo } from '../orderNo';
import type { PhoneCard } from './PhoneCard';

/** Hours since it happened, type, fen, merchant or meal, and the type of the trade that money came back from. */
const past: [number, TradeType, number, string?, TradeType?][] = [
  [22, TradeType.wechatRecharge, 100_00],
  [21, TradeType.merchantPayment, -18_50, '湖畔便利店'],
  [20, TradeType.merchantRefund, 18_50, '湖畔便利店', TradeType.merchantPayment],
  [19, TradeType.onlinePayment, -45_00, '员工商城'],
  [18, TradeType.onlineRefund, 45_00, '员工商城', TradeType.onlinePayment],
  [17, TradeType.mealFrozen, -8_00, '工作午餐'],
  [16, TradeType.mealUnfrozen, 8_00, '工作午餐'],
  [15, TradeType.rideRefund, 2_00, undefined, TradeType.ride],
  [5, TradeType.rechargeWithdrawal, -50_00],
];

/** A day with trades of most types. */
export function liveADay(card: PhoneCard, now: Date): void {
  for (const [hours, type, amount, title, source] of past) {
    const time = new Date(now.getTime() - hours * 3600_000);
    card.move({ orderNo: orderNo(time), type, time, amount, title, source });
  }
}
