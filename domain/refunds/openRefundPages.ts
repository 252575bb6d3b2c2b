import { openFor } from '../../framework/page/openFor';
import { handOver } from '../../framework/runtime/store/handOver';
import {
  RefundApplicateModifyPlace,
  RefundApplicatePlace,
  RefundDetailPlace,
  RefundGoodsPlace,
} from '../places/shopPlaces';
import { shownRefund } from '../results/openShopResults';

// The pages about money that is asked back, and what each is opened for.

/**
 * What the form begins with, by the city's names. For new money: ORDER_ID, SKU_ID, and where the city has said how much
 * there is, that as REFUNDABLE_FEE and as the proposed REFUND_FEE. For money that was asked for already: its whole record.
 */
export type RefundFormStart = Readonly<Record<string, unknown>>;

export const refundFormStart = handOver<RefundFormStart>('fdjlasjmdatarefund11', 'user', (record) => record);

export const openRefundApplication = (start: RefundFormStart) =>
  openFor(refundFormStart, start, RefundApplicatePlace);

export const openRefundModify = (refund: RefundFormStart) =>
  openFor(refundFormStart, refund, RefundApplicateModifyPlace);

export const openRefundDetail = (refundId: string) => openFor(shownRefund, refundId, RefundDetailPlace);

/** Opens the page that says how goods were sent back. */
export const openRefundGoods = (refundId: string) => openFor(shownRefund, refundId, RefundGoodsPlace);
