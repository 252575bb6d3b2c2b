import type { TradeType } from '../../../contract/trades';
import { orderNo } from '../orderNo';
import type { PhoneCard } from './PhoneCard';

/** Hours since it happened, type, fen, merchant or meal, and the type of the trade that money came back from. */
const past: [number, TradeType, number, string?, TradeType?][] = [
  [22, 4, 100_00],
  [21, 12, -18_50, '湖畔便利店'],
  [20, 22, 18_50, '湖畔便利店', 12],
  [19, 11, -45_00, '员工商城'],
  [18, 24, 45_00, '员工商城', 11],
  [17, 41, -8_00, '工作午餐'],
  [16, 51, 8_00, '工作午餐'],
  [15, 21, 2_00, undefined, 13],
  [5, 32, -50_00],
];

/** A day with trades of most types. */
export function liveADay(card: PhoneCard, now: Date): void {
  for (const [hours, type, amount, title, source] of past) {
    const time = new Date(now.getTime() - hours * 3600_000);
    card.move({ orderNo: orderNo(time), type, time, amount, title, source });
  }
}
