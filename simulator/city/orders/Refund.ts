import { type applyForRefund, RefundState } from '../../../contract/refunds';
import type { CityUser } from '../answer';
import { orderNo } from '../orderNo';
import type { CityOrder, OrderedGoods, OrderPart } from './CityOrder';
import type { Parcel } from './parcels';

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
    readonly user: CityUser,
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
