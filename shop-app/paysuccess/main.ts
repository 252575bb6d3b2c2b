import { GoodsType } from '../../contract/goods';
import { OrderType } from '../../contract/orders';
import { shownGoodsType, shownOrderKind } from '../../domain/orders/openOrderDetail';
import { startResultPage } from '../../domain/results/startResultPage';
import { isUnsure } from '../../domain/results/unsure';
import type { PaymentOutcome } from '../../framework/runtime/phone/payment';
import { whole } from '../../framework/server/sent';
import { commented, received, refundSubmitted } from './otherResults';
import { paidKinds, paidOrder } from './paidOrder';

const results = {
  payfail: () => paid('not paid'),
  receivesuccess: received,
  commentsuccess: commented,
  refundsuccess: refundSubmitted,
};

const kindsByOrder: Record<number, keyof typeof paidKinds> = {
  [OrderType.draw]: 'draw',
  [OrderType.trial]: 'trial',
};

function paid(outcome: PaymentOutcome) {
  const ofGoods = whole(shownGoodsType.openedFor()) === GoodsType.offline ? 'offline' : 'sent';
  const kind = kindsByOrder[whole(shownOrderKind.openedFor())] ?? ofGoods;
  return paidOrder(paidKinds[kind], outcome);
}

// The address names the result somewhere, whoever has written it.
const named = Object.entries(results).find(([name]) => location.href.includes(name))?.[1];
startResultPage(named ? named() : paid(isUnsure() ? 'unknown' : 'paid'));
