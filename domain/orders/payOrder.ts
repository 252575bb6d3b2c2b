import { GoodsType } from '../../contract/goods';
import { OrderType, payOrder as payment } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { getPaymentSupportList } from '../../framework/runtime/phone/payment';
import { pageText } from '../../framework/runtime/store/pageText';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { toast } from '../../framework/runtime/toast';
import { within } from '../../framework/runtime/within';
import { askForStaffCard } from '../pay/askForStaffCard';
import { choosePayment } from '../pay/choosePayment';
import { explainPayRefusal } from '../pay/explainPayRefusal';
import { payFor } from '../pay/orderAndPay';
import { payLooks } from '../pay/payLooks';
import { postOrder } from '../pay/postOrder';
import { interruptedPurchase, mayBePaid } from '../pay/purchaseUnderWay';
import { toastLost } from '../pay/toastLost';
import { openPaySuccess } from '../results/openShopResults';
import { openTicketPaySuccess } from '../tickets/openTicketPaySuccess';
import { openTryLuckResult } from '../trials/openTrialPages';
import type { Order } from './Order';
import type { OrderHandOver } from './openOrderDetail';

/** For a phone that is not ready yet. */
const PATIENCE = 8000;

/** What the page that tells of a payment has to know of the order. */
type PaidOrder = OrderHandOver & Pick<Order, 'fee' | 'createdAt'>;

/** The order that is being paid stays with this page, which the phone may load anew meanwhile. */
const orderUnderWay = pageText('orderUnderWay', 'user');

async function choose({ isInBeans, price, isForStaff, fee }: Order): Promise<KQPayType | undefined> {
  if (isInBeans) {
    return (await showDialog({ message: `${payLooks.POINTS.name}：${price}` })) ? 'POINTS' : undefined;
  }
  if (isForStaff) {
    const isWanted = await askForStaffCard(fee, '其他方式');
    // Who closes the question does not want to pay now.
    if (isWanted === undefined) return undefined;
    if (isWanted) return 'STAFFCARD';
  }
  const channels = await within(PATIENCE, getPaymentSupportList());
  if (channels?.length) return choosePayment(channels);
  toast('没有可用的支付方式');
  return undefined;
}

/** Tells what became of a payment, each kind of order on its own page. */
function openPayResult(order: PaidOrder, outcome: 'paid' | 'unknown', payment?: KQPayType): void {
  const { id, kind, goodsType, fee, createdAt } = order;
  if (kind === OrderType.draw && outcome === 'paid') {
    openTryLuckResult(id);
  } else if (goodsType === GoodsType.busTickets) {
    const time = readServerTime(createdAt) ?? new Date();
    openTicketPaySuccess({ payment, orderNo: id, time, fee, isUnsure: outcome === 'unknown' });
  } else {
    openPaySuccess({ id, kind: kind === OrderType.group ? 0 : kind, goodsType }, outcome);
  }
}

/** Tells of the payment in the middle of which the phone has loaded this page anew. */
export function goOnPaying(): void {
  const purchase = interruptedPurchase();
  const order = orderUnderWay.read();
  if (purchase && order) openPayResult(JSON.parse(order), 'unknown', purchase.payment);
}

/**
 * The phone may have paid an order of which the city still says that it is unpaid. Then the user is told what the city
 * hears of it, and nothing else is done with the order.
 */
export function tellIfMayBePaid(order: Order): boolean {
  const isPerhapsPaid = mayBePaid(order.id);
  if (isPerhapsPaid) openPayResult(order, 'unknown');
  return isPerhapsPaid;
}

/**
 * Lets the user pay an order that waits for its money. Gives whether its page has to ask what came of it, because no
 * other page tells.
 */
export async function payOrder(order: Order): Promise<boolean> {
  if (tellIfMayBePaid(order)) return false;
  const chosen = await choose(order);
  if (!chosen) return false;
  orderUnderWay.keep(JSON.stringify(order));
  const outcome = await payFor(order.id, chosen, () =>
    postOrder(payment, { ORDER_ID: order.id, PAYMENT: chosen }, { onRefusal: explainPayRefusal }),
  );
  if (outcome === 'not paid') toast('支付未完成');
  if (outcome === 'lost') toastLost(chosen);
  const isTold = outcome === 'paid' || outcome === 'unknown';
  if (isTold) openPayResult(order, outcome, chosen);
  return !isTold;
}
