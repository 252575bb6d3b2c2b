import { TradeType } from '../../../contract/trades';
import type { Line } from '../bus/lines';
import { orderNo } from '../orderNo';
import type { PhoneCard } from './PhoneCard';

/** In fen. The city's card pays nine tenths of the fare. */
export const ridePrice = ({ kind }: PhoneCard, { fare }: Line): number =>
  kind === 'zdk_buscard' ? Math.round(fare * 0.9) : fare;

/** Charges a card with a ride; returns the number of its order. */
export function ride(card: PhoneCard, line: Line, time: Date): string {
  const order = orderNo(time);
  card.move({
    orderNo: order,
    type: TradeType.ride,
    time,
    amount: -ridePrice(card, line),
    ride: { line: /\d$/.test(line.name) ? `${line.name}路` : line.name, listPrice: line.fare },
  });
  return order;
}
