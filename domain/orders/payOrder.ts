import { GoodsType } from '../../contract/goods';
import { OrderType, payOrder as payment } from '../../contract/orders';
import type { KQPayType } from '../../contract/payTypes';
import { getPaymentSupportList } from '../../framework/runtime/phone/payment';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import { toast } from '../../framework/runtime/toast';
import { within } from '../../framework/runtime/within';
import { askForStaffCard } from '../pay/askForStaffCard';
import { choosePayment } from '../pay/choosePayment';
import { explainPayRefusal } from '../pay/explainPayRefusal';
import { payFor } from '../pay/orderAndPay';
import { postOrder } from '../pay/postOrder';
import { toastLost } from '../pay/toastLost';
import { openPaySuccess } from '../results/openShopResults';
import { openTicketPaySuccess } from '../tickets/openTicketPaySuccess';
import { openTryLuckResult } from '../trials/openTrialPages';
import type { Order } from './Order';

/** For a phone that is not ready yet. */
const PATIENCE = 8000;

async function choose({ isForStaff, fee }: Order): Promise<KQPayType | undefined> {
  if (isForStaff && (await askForStaffCard(fee))) return 'STAFFCARD';
  const channels = await within(PATIENCE, getPaymentSupportList());
  if (channels?.length) return choosePayment(channels);
  toast('没有可用的支付方式');
  return undefined;
}

/** Tells what became of a payment, each kind of order on its own page. */
function openPayResult(order: Order, payment: KQPayType, outcome: 'paid' | 'unknown'): void {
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

/**
 * Lets the user pay an order that waits for its money. Gives whether its page has to ask what came of it, because no
 * other page tells.
 */
export async function payOrder(order: Order): Promise<boolean> {
  const chosen = await choose(order);
  if (!chosen) return false;
  const outcome = await payFor(order.id, chosen, () =>
    postOrder(payment, { ORDER_ID: order.id, PAYMENT: chosen }, { onRefusal: explainPayRefusal }),
  );
  if (outcome === 'not paid') toast('支付未完成');
  if (outcome === 'lost') toastLost(chosen);
  const isTold = outcome === 'paid' || outcome === 'unknown';
  if (isTold) openPayResult(order, chosen, outcome);
  return !isTold;
}
