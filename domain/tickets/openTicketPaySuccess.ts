import type { KQPayType } from '../../contract/payTypes';
import { loadModule } from '../../framework/page/moduleLoader';
import { yuanText } from '../../framework/runtime/texts/money';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { payLooks } from '../pay/payLooks';

interface TicketPayment {
  /** Without it the city tells. */
  payment?: KQPayType;
  orderNo: string;
  /** When the order was placed. */
  time: Date;
  /** In fen. */
  fee: number;
  /** The phone has not said what became of it: then the result page asks the city. */
  isUnsure: boolean;
}

/** Tells of tickets for the bus that were paid. */
export function openTicketPaySuccess({ payment, orderNo, time, fee, isUnsure }: TicketPayment): void {
  const told = {
    pay: payment ? payLooks[payment].name : '',
    number: orderNo,
    time: timeText(time, 'yyyy年MM月dd日 HH:mm:ss'),
    money: yuanText(fee),
    ...(isUnsure && { unsure: '1' }),
  };
  const pairs = Object.entries(told).map(([key, value]) => `&${key}=${encodeURIComponent(value)}`);
  loadModule(`module=bus-app&page=paySuccess&_tv=true&_bbv=false${pairs.join('')}`);
}
