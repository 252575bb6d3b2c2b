import { GoodsType } from '../../../contract/goods';
import { type DrawnSku, OrderType } from '../../../contract/orders';
import { PayMode } from '../../../contract/payTypes';
import { type CityOrder, type OrderForm, orderedGoods } from '../orders/CityOrder';
import { issueIds, tryPrice } from './drawRecords';
import type { Issue } from './Issue';

/** Beans or fen. */
export const costOf = ({ draw: { plan } }: Issue, tries: number, payMode: PayMode): number =>
  plan.beans * tries * (payMode === PayMode.beans ? 1 : 10);

/** Tries as an order. A piece of the goods is kept for it until the winner is known. */
export function triesForm(
  issue: Issue,
  asked: number,
  payMode: PayMode,
  onPaid?: (order: CityOrder) => void,
): OrderForm {
  const { sku } = issue.draw;
  const price = costOf(issue, asked, payMode);
  return {
    type: OrderType.draw,
    stype: GoodsType.toAddress,
    payMode,
    parts: [{ store: sku.goods.store, goods: [{ ...orderedGoods(sku, 1), price, paid: price }] }],
    onPaid,
    record({ STORE_ORDER: [store], POINTS }, order) {
      const { winner } = issue;
      const entry = issue.entries.find((one) => one.order === order);
      const tries = entry?.tries || asked;
      const isInBeans = payMode === PayMode.beans;
      const goods: DrawnSku = {
        ...store!.SKU_LIST[0]!,
        ...issueIds(issue),
        SKU_NUM: tries,
        PAY_PRICE: tryPrice(issue),
        POINTS: isInBeans ? tryPrice(issue)[1] : 0,
        SKU_BUY_PRICE: isInBeans ? 0 : tryPrice(issue)[2],
        ...(winner && entry?.tries && { HAS_WON: winner.entry === entry ? 1 : 0, WIN_NO: winner.number }),
      };
      return {
        ...(isInBeans && { PAY_FEE: String(POINTS), POINTS: undefined }),
        STORE_ORDER: [{ ...store!, SKU_LIST: [goods] }],
        TRY_LUCK_SKU: goods,
        ORDER_TRIES: tries,
        ORDER_OUT_STATE: winner ? 1 : 0,
      };
    },
  };
}
