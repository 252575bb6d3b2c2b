import { goToPlace } from '../../framework/page/moduleLoader';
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

export function openRefundApplication(start: RefundFormStart): void {
  refundFormStart.leave(start);
  goToPlace(RefundApplicatePlace);
}

export function openRefundModify(refund: RefundFormStart): void {
  refundFormStart.leave(refund);
  goToPlace(RefundApplicateModifyPlace);
}

export function openRefundDetail(refundId: string): void {
  shownRefund.leave(refundId);
  goToPlace(RefundDetailPlace);
}

/** Opens the page that says how goods were sent back. */
export function openRefundGoods(refundId: string): void {
  shownRefund.leave(refundId);
  goToPlace(RefundGoodsPlace);
}
