import { OFFLINE } from '../../domain/goods/openGoods';
import { goodsType } from '../../domain/orders/openOrderDetail';
import { orderKind } from '../../domain/orders/orderKind';
import { startResultPage } from '../../domain/results/startResultPage';
import { whole } from '../../framework/server/sent';
import { commented, payFailed, received, refundSubmitted } from './otherResults';
import { paidKinds, paidOrder } from './paidOrder';

const results = {
  payfail: payFailed,
  receivesuccess: received,
  commentsuccess: commented,
  refundsuccess: refundSubmitted,
};

function paid() {
  const isTrial = whole(orderKind.read()) === 5;
  const isOffline = whole(goodsType.read()) === OFFLINE;
  const kind = isTrial ? paidKinds.trial : isOffline ? paidKinds.offline : paidKinds.sent;
  return paidOrder(kind, new URLSearchParams(location.search).has('unsure'));
}

// The address names the result somewhere, whoever has written it.
const named = Object.entries(results).find(([name]) => location.href.includes(name))?.[1];
startResultPage((named ?? paid)());
