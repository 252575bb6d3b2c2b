import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { LogisticsReceivePlace, LogisticsRefundPlace } from '../places/shopPlaces';
import { shownRefund } from '../results/openShopResults';

/** The order whose parcel is followed. */
export const sentOrder = textHandOver('logisticsorderid', 'user');

export function openLogistics(orderId: string): void {
  sentOrder.leave(orderId);
  goToPlace(LogisticsReceivePlace);
}

/** Follows goods on their way back. */
export function openLogisticsRefund(refundId: string): void {
  shownRefund.leave(refundId);
  goToPlace(LogisticsRefundPlace);
}
