import { orderTries } from '../../contract/draws';
import { GoodsType } from '../../contract/goods';
import { OrderType } from '../../contract/orders';
import type { CheckoutKind } from '../../domain/checkout/CheckoutKind';
import { postOrder } from '../../domain/pay/postOrder';
import { checkPointTask } from '../../domain/points/checkPointTask';
import { openPayFail, openPaySuccess } from '../../domain/results/openShopResults';
import { openTryLuckResult, settledTries } from '../../domain/trials/openTrialPages';
import { settleTries, shortageOf, takesRest } from '../../domain/trials/settleTries';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import type { PaymentOutcome } from '../../framework/runtime/phone/payment';
import { isYes, text } from '../../framework/server/sent';
import { readTries, type TriesCheckout } from './TriesCheckout';

const issueOf = ({ drawId, issue }: TriesCheckout) => ({ LUCK_SKU_ID: drawId, ISSUE: issue });

/** What has become of beans, by the STATE that comes with an order. */
function outcomeOf(state: unknown): PaymentOutcome {
  if (!text(state)) return 'unknown';
  return isYes(state) ? 'paid' : 'not paid';
}

export const recordTries = (eventId: string, { storeName, name }: TriesCheckout): void =>
  fire(new RecordEvent(eventId, { STORE_NAME: storeName, SKU_NAME: name }));

/** Tries in a draw, for beans or money. */
export const triesKind: CheckoutKind<TriesCheckout> = {
  call: orderTries,
  isSent: true,
  settled: settledTries,
  mayLackAddress: true,

  first() {
    const settled = settledTries.openedFor();
    return settled?.LUCK_SKU?.LUCK_SKU_ID ? readTries(settled) : undefined;
  },

  async price(shown, { addressId }, options) {
    const answer = await settleTries(
      {
        ...issueOf(shown),
        SKU_NUM: shown.tries,
        PAY_MODE: shown.payMode,
        ...(addressId && { ADDR_ID: addressId }),
      },
      options,
    );
    if (!answer) return undefined;
    const { settled } = shown;
    const LUCK_SKU = { ...settled.LUCK_SKU, ...answer.settled.LUCK_SKU, SKU_NUM: answer.tries };
    // An answer without an address means that there is none.
    return readTries({ ...settled, ADDR: undefined, ...answer.settled, PAY_MODE: shown.payMode, LUCK_SKU });
  },

  async order({ shown, payment, orderInstead }, options) {
    const ordered = await postOrder(
      orderTries,
      {
        ...issueOf(shown),
        ADDR_ID: shown.address?.id ?? '',
        SKU_NUM: shown.tries,
        PAYMENT: payment,
      },
      options,
    );
    if (!ordered) return undefined;
    recordTries('try_luck_settlement_pay', shown);
    const left = shortageOf(ordered);
    if (left === undefined) {
      checkPointTask(orderTries.path);
      return { ...ordered, outcome: outcomeOf(ordered.STATE) };
    }
    if (!(await takesRest(left))) return undefined;
    // The user sees what the rest costs before it is ordered.
    const rest = await triesKind.price({ ...shown, tries: left }, { addressId: shown.address?.id });
    return rest && orderInstead(rest);
  },

  showResult(outcome, id, shown) {
    const order = { id, kind: OrderType.draw, goodsType: GoodsType.toAddress };
    if (outcome === 'not paid') openPayFail(order);
    // As long as nobody knows of the payment there are no numbers to tell of.
    if (outcome === 'unknown') openPaySuccess(order, outcome);
    if (outcome !== 'paid') return;
    if (!shown.ownPaymentsOnly) recordTries('try_luck_pay_success', shown);
    openTryLuckResult(id);
  },
};
