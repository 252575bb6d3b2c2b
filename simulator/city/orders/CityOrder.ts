import type { Address } from '../../../contract/addresses';
import type { GoodsType } from '../../../contract/goods';
import { type Order, type OrderedSku, OrderState, OrderType } from '../../../contract/orders';
import { type KQPayType, PayMode } from '../../../contract/payTypes';
import { type applyForRefund, RefundState } from '../../../contract/refunds';
import { orderNo } from '../orderNo';
import type { Drawing } from '../picture';
import type { ShopSku } from '../shop/Shop';
import { sum } from '../sum';
import type { Parcel } from './parcels';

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
  /** What the user has written to the store. */
  memo?: string;
}

/** What makes an order, of whatever kind. */
export interface OrderForm {
  /** A plain one when it is not said. */
  type?: OrderType;
  stype: GoodsType;
  parts: OrderPart[];
  payMode?: PayMode;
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
  payment?: KQPayType;
  parcel?: Parcel;
  receivedAt?: Date;
  isDeleted = false;
  private reached: OrderState = OrderState.unpaid;

  constructor(
    readonly form: OrderForm,
    readonly time: Date,
    readonly id = orderNo(time),
  ) {}

  /** Once none of its goods waits for a comment, an order is done: what is withdrawn from going back waits again. */
  get state(): OrderState {
    const isOver = this.reached === OrderState.toBeCommented && !this.goods.some(lacksComment);
    return isOver ? OrderState.done : this.reached;
  }

  set state(state: OrderState) {
    this.reached = state;
  }

  get type(): OrderType {
    return this.form.type ?? OrderType.plain;
  }

  get payMode(): PayMode {
    return this.form.payMode ?? PayMode.yuan;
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

/** What the user asks for. */
export type RefundForm = Omit<NonNullable<typeof applyForRefund.parameters>, 'ORDER_ID' | 'SKU_ID'>;

interface RefundStep {
  state: RefundState;
  time: Date;
  memo: string;
}

/** Money that is asked back for goods of an order. */
export class Refund {
  readonly id: string;
  /** What has happened so far, the newest first. */
  readonly steps: RefundStep[] = [];
  /** The goods on their way back. */
  parcel?: Parcel;

  constructor(
    readonly order: CityOrder,
    readonly part: OrderPart,
    readonly goods: OrderedGoods,
    public form: RefundForm,
    /** As much as can be asked back, in fen. */
    readonly most: number,
    readonly time: Date,
  ) {
    this.id = orderNo(time);
    goods.refunds = [...(goods.refunds ?? []), this];
  }

  get state(): RefundState {
    return this.steps[0]?.state ?? RefundState.asked;
  }
}

/** Whether the money for goods has come back, or may still do so. */
export const isTakenBack = ({ refunds }: OrderedGoods): boolean => {
  const state = refunds?.at(-1)?.state;
  return state !== undefined && state !== RefundState.withdrawn && state !== RefundState.refused;
};

/** Whether the user keeps goods, and has not said how they are. */
const lacksComment = (goods: OrderedGoods): boolean => !goods.isCommented && !isTakenBack(goods);

/** Whether they have received them, too. */
export const waitsForComment = ({ state }: CityOrder, goods: OrderedGoods): boolean =>
  state === OrderState.toBeCommented && lacksComment(goods);
