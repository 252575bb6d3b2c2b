import type { Address } from '../../../contract/addresses';
import type { Order, OrderedSku, OrderState } from '../../../contract/orders';
import type { KQPayType } from '../../../contract/payTypes';
import { orderNo } from '../orderNo';
import type { Drawing } from '../picture';
import type { ShopSku } from '../shop/Shop';
import { sum } from '../sum';
import type { Parcel } from './parcels';
import type { Refund } from './Refund';

export const CLOSED = -2;
export const UNPAID = -1;
export const DONE = 0;
export const TO_BE_SENT = 1;
export const SENT = 2;
export const TO_BE_COMMENTED = 3;

/** Kinds of orders. */
export const PLAIN = 1;
export const GROUP = 2;
export const DRAW = 3;
export const TRIAL = 5;

export const PAID_IN_BEANS = 1;
export const PAID_IN_YUAN = 2;

/** Goods of an order. Amounts are fen, or beans where beans pay. */
export interface OrderedGoods {
  /** Where its pieces come from, and go back to when nothing comes of the order. */
  sku?: ShopSku;
  skuId: string;
  spuId: string;
  name: string;
  drawing: Drawing;
  propsName: string;
  quantity: number;
  /** Of one piece. */
  price: number;
  listPrice: number;
  /** What all pieces cost in the end: a coupon may have made them cheaper. */
  paid: number;
  isCommented?: boolean;
  /** The last one counts. */
  refunds?: Refund[];
  /** What its record says besides, such as the trial that it belongs to. */
  record?: Partial<OrderedSku>;
}

/** What comes from one store. */
export interface OrderPart {
  store: { id: string; name: string; drawing: Drawing };
  goods: OrderedGoods[];
  carriage?: number;
}

/** What makes an order, of whatever kind. */
export interface OrderForm {
  /** A plain one when it is not said. */
  type?: number;
  /** What becomes of the goods: 0 sent to an address, 2 travel, 3 bus tickets, 4 fetched in a shop, 6 card. */
  stype: number;
  parts: OrderPart[];
  payMode?: number;
  /** A staff card can pay. */
  isForStaff?: boolean;
  address?: Address;
  onPaid?(order: CityOrder): void;
  /** Nothing has come of the order: what it used is free again. */
  onClosed?(): void;
  /** What its record says besides, as that of a draw does. It gets what any order says. */
  record?(usual: Order, order: CityOrder): Partial<Order>;
}

/** An order, from the moment when it is placed. */
export class CityOrder {
  state: OrderState = UNPAID;
  payment?: KQPayType;
  parcel?: Parcel;
  receivedAt?: Date;
  isDeleted = false;

  constructor(
    readonly form: OrderForm,
    readonly time: Date,
    readonly id = orderNo(time),
  ) {}

  get type(): number {
    return this.form.type ?? PLAIN;
  }

  get payMode(): number {
    return this.form.payMode ?? PAID_IN_YUAN;
  }

  get goods(): OrderedGoods[] {
    return this.form.parts.flatMap(({ goods }) => goods);
  }

  /** What there is to pay. */
  get fee(): number {
    return sum(this.goods.map(({ paid }) => paid)) + sum(this.form.parts.map(({ carriage = 0 }) => carriage));
  }

  /** Each part has an id of its own, which begins with the order's. */
  partId(part: OrderPart): string {
    return this.id + String(this.form.parts.indexOf(part) + 1);
  }
}

/** Goods of the shop, as an order takes them. */
export const orderedGoods = (sku: ShopSku, quantity: number, saved = 0): OrderedGoods => ({
  sku,
  skuId: sku.id,
  spuId: sku.goods.id,
  name: sku.goods.name,
  drawing: sku.goods.drawing,
  propsName: sku.propsName,
  quantity,
  price: sku.price,
  listPrice: sku.listPrice,
  paid: sku.price * quantity - saved,
});
