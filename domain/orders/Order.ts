import { type DrawnSku, type OrderedSku, type Order as OrderRecord, OrderType } from '../../contract/orders';
import { PayMode } from '../../contract/payTypes';
import { beansText } from '../../framework/runtime/texts/money';
import { fen, isYes, list, priceOf, type Sent, text, whole, wholes } from '../../framework/server/sent';
import { beansOf } from './beansOf';
import { type OrderedGoods, readOrderedGoods } from './OrderedGoods';
import type { OrderHandOver } from './openOrderDetail';

/** An order of any kind. */
export interface Order extends OrderHandOver {
  /** An OrderState. */
  state: number;
  /** What people are told: that of the group, for an order that waits for one. */
  toldState: number;
  parts: readonly OrderPart[];
  /** What can be done with it as a whole. */
  operations: readonly number[];
  /** What was paid or is to be paid, in fen, and as a text: beans are a price too. */
  fee: number;
  price: string;
  /** Its price is in beans: nothing else can pay. */
  isInBeans: boolean;
  /** A staff card can pay. */
  isForStaff: boolean;
  /** As the city writes it; empty for none. */
  createdAt: string;
}

/** What comes from one store. */
export interface OrderPart {
  name: string;
  logo: string;
  goods: readonly OrderGoods[];
}

/** Goods of an order, and what leads on from them. */
export interface OrderGoods extends OrderedGoods {
  /** The order's part that they came with. The city takes its id for the order's. */
  orderId: string;
  spuId: string;
  /** The values that were chosen, "12:34;13:57". */
  values: string;
  operations: readonly number[];
  /** Empty for none. */
  refundId: string;
  /** What can be asked back, in yuan; empty when the city has not said. */
  refundable: string;
  /** The daily trial that they were ordered in. */
  trialId: string;
  tries?: Tries;
}

/** Tries that were bought in a draw. */
export interface Tries {
  drawId: string;
  issue: string;
  count: number;
  hasWon: boolean;
  winNo: string;
}

/** Reads goods of an order, or of the part with that id. */
export const readGoods = (sku: Sent<OrderedSku>, orderId: string): OrderGoods => ({
  ...readOrderedGoods(sku),
  orderId,
  spuId: text(sku.SPU_ID),
  values: text(sku.SKU_PROPS),
  operations: wholes(sku.OP),
  refundId: text(sku.REFUND_ID),
  refundable: text(sku.REFUNDABLE_FEE),
  trialId: text(sku.DAY_SKU_ID),
});

/** A draw is for one piece, whatever number of tries was bought. Their price goes by how they are paid. */
function readDrawn(sku: Sent<DrawnSku>, order: Sent<OrderRecord>, orderId: string): OrderGoods {
  const payMode = sku.PAY_MODE ?? order.PAY_MODE;
  const isInBeans = whole(payMode) === PayMode.beans;
  const { PAY_PRICE } = sku;
  const price = PAY_PRICE && { POINTS: PAY_PRICE[1], SKU_BUY_PRICE: PAY_PRICE[2] };
  return {
    ...readGoods(
      { ...sku, ...price, SKU_NUM: 1, PAY_MODE: isInBeans ? PayMode.beans : PayMode.yuan },
      orderId,
    ),
    tries: {
      drawId: text(sku.LUCK_SKU_ID),
      issue: text(sku.ISSUE),
      count: whole(order.ORDER_TRIES ?? sku.SKU_NUM, 0),
      hasWon: isYes(sku.HAS_WON),
      winNo: text(sku.WIN_NO),
    },
  };
}

function readParts(sent: Sent<OrderRecord>, { id, kind }: OrderHandOver): OrderPart[] {
  const parts = list(sent.STORE_ORDER).map((part) => ({
    name: text(part.STORE_NAME),
    logo: text(part.STORE_LOGO),
    skus: list(part.SKU_LIST),
    orderId: text(part.ORDER_ID) || id,
  }));
  if (kind !== OrderType.draw) {
    return parts.map(({ skus, orderId, ...part }) => ({
      ...part,
      goods: skus.map((sku) => readGoods(sku, orderId)),
    }));
  }
  const { name = '', logo = '', skus = [] } = parts[0] ?? {};
  const drawn = sent.TRY_LUCK_SKU ?? (skus[0] as Sent<DrawnSku> | undefined);
  return drawn ? [{ name, logo, goods: [readDrawn(drawn, sent, id)] }] : [];
}

/** Reads an order. What is known of it already stands in for what the city leaves out. */
export function readOrder(sent: Sent<OrderRecord>, known?: OrderHandOver): Order {
  const order = {
    id: known?.id ?? text(sent.ORDER_ID),
    kind: whole(sent.ORDER_TYPE, known?.kind ?? 0),
    goodsType: whole(sent.STYPE, known?.goodsType ?? 0),
  };
  const beans = beansOf(sent);
  const isInBeans = beans !== undefined;
  const state = whole(sent.ORDER_STATE);
  return {
    ...order,
    state,
    toldState: order.kind === OrderType.group ? whole(sent.GROUP_STATE, state) : state,
    parts: readParts(sent, order),
    operations: wholes(sent.OP),
    fee: fen(sent.PAY_FEE),
    price: isInBeans ? beansText(beans) : priceOf(sent.PAY_FEE),
    isInBeans,
    isForStaff: isYes(sent.IS_STAFF_PAY),
    createdAt: text(sent.CREATE_TIME),
  };
}
