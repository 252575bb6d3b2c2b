import { type Voucher as SentVoucher, type VoucherCode, WalletState } from '../../contract/wallet';
import { daysText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text, whole } from '../../framework/server/sent';
import { spentWord } from './spentWord';

/** What was bought to be handed out later: tickets, or goods that are fetched. */
export interface Voucher {
  name: string;
  /** What tells it from others of its name, such as "2元". */
  kind: string;
  picture: string;
  /** When it came and when it serves, a line each. */
  terms: readonly string[];
  /** Why it no longer serves; empty while it does. */
  spent: string;
  /** "3张"; empty for a single one. */
  count?: string;
}

/** Servers join the name and the properties by "-". */
function readGoods(goods: string, most: number): Pick<Voucher, 'name' | 'kind'> {
  const [name = '', ...properties] = goods.split('-');
  while (properties.length && !properties[properties.length - 1]) properties.pop();
  return { name, kind: properties.length > most ? '' : properties.join(' ') };
}

/** A line such as "有效期：2024.06.05起"; none where the city does not say when. */
export const term = (label: string, when: string): string[] => (when ? [label + when] : []);

export const readVoucher = (
  sent: Sent<SentVoucher | VoucherCode>,
  mostProperties = Number.POSITIVE_INFINITY,
): Voucher => ({
  ...readGoods(text(sent.GOODS), mostProperties),
  picture: text(sent.PIC),
  terms: term('有效期：', daysText(text(sent.USE_START), text(sent.USE_END))),
  spent: spentWord(sent.STATE),
});

/** The vouchers of an order, as the wallet lists them. More than two properties only stand above the codes. */
export interface OrderVoucher extends Voucher {
  orderNo: string;
}

/** The wallet of the login page goes by the list that they stand in, the other one by what is said of each. */
export function readOrderVoucher(
  sent: Sent<SentVoucher>,
  isAmongSpent = whole(sent.STATE) !== WalletState.usable,
): OrderVoucher {
  const count = whole(sent.COUNT);
  return {
    ...readVoucher(sent, 2),
    orderNo: text(sent.ORDER_NO),
    spent: spentWord(sent.STATE, isAmongSpent),
    count: count > 1 ? `${count}张` : '',
  };
}
