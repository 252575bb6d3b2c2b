import { OFFLINE } from '../../domain/goods/openGoods';
import type { Order } from '../../domain/orders/Order';
import { BUS_TICKETS, CODES, TRIAL } from '../../domain/orders/orderKinds';

const PAY = 1;
const CANCEL = 2;
const RECEIVE = 3;
const COMMENT = 4;
const LOGISTICS = 5;
const SHOW_CODES = 14;
const DELETE = 15;
const COMMENT_ON_TRIAL = 16;

const WITH_CODES = [BUS_TICKETS, OFFLINE, CODES];

/** What can be done with an order as a whole on its own page, the next thing last. */
export function barOperations({ state, kind, goodsType }: Order): number[] {
  switch (state) {
    case -2:
      return [DELETE];
    case -1:
      return [CANCEL, PAY];
    case 2:
      return [LOGISTICS, RECEIVE];
    case 3:
      return [kind === TRIAL ? COMMENT_ON_TRIAL : COMMENT];
    case 0:
      return [WITH_CODES.includes(goodsType) ? SHOW_CODES : DELETE];
    default:
      return [];
  }
}
