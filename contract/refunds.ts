import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';
import type { Logistics, Operation } from './orders';

interface ByRefund {
  REFUND_ID: string;
}

export const RefundState = {
  withdrawn: -2,
  refused: -1,
  done: 0,
  asked: 1,
  /** The seller agrees and waits for the goods. */
  toBeReturned: 2,
  /** The money is on its way. */
  approved: 3,
} as const;
export type RefundState = (typeof RefundState)[keyof typeof RefundState];

export const RefundType = {
  moneyOnly: 1,
  withGoods: 2,
} as const;
export type RefundType = (typeof RefundType)[keyof typeof RefundType];

interface RefundForm {
  REFUND_TYPE: RefundType;
  REASON: string;
  REFUND_FEE: number;
  MEMO: string;
  /** Public addresses of uploaded photos. */
  PICS: string[];
}

export const refundReasons = apiCall<NoParameters, { REASONS: string[] }>('ecshop-api/refund/reasons');
export const applyForRefund = changeCall<RefundForm & { ORDER_ID: string; SKU_ID: string }, ByRefund>(
  'ecshop-api/refund/apply',
);
export const modifyRefund = changeCall<RefundForm & ByRefund>('ecshop-api/refund/modify');
export const closeRefund = changeCall<ByRefund>('ecshop-api/refund/close');

export interface RefundDetail extends RefundForm {
  REFUND_ID: string;
  REFUNDABLE_FEE: number;
  CREATE_TIME: string;
}

export const refundDetail = apiCall<ByRefund, RefundDetail>('ecshop-api/refund/detail');

/** What has happened so far, the newest first. */
export const refundProcess = apiCall<
  ByRefund,
  { STATE: RefundState; OP: Operation[]; LIST: { STATE: RefundState; TIME: string; MEMO: string }[] }
>('ecshop-api/refund/process');

export interface RefundRecord {
  REFUND_ID: string;
  REFUND_TYPE: number;
  STATE: RefundState;
  STORE_NAME: string;
  STORE_LOGO: string;
  SKU_NAME: string;
  SKU_PIC: string;
  SKU_PROPS_NAME: string;
  REFUND_FEE: number;
}

export const refundList = apiCall<PageParameters, ListBody<RefundRecord>>('ecshop-api/refund/list');

export const carriers = apiCall<NoParameters, { LIST: { COMPANY_ID: string; COMPANY_NAME: string }[] }>(
  'ecshop-api/refund/companies',
);
export const returnGoods = changeCall<
  ByRefund & { COMPANY_ID: string; LOGISTICS_NO: string; PICS: string[] }
>('ecshop-api/refund/return');
export const refundLogistics = apiCall<ByRefund, Logistics>('ecshop-api/refund/logistics');
