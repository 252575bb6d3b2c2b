import { openFor } from '../../framework/page/openFor';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { LogisticsReceivePlace, LogisticsRefundPlace } from '../places/shopPlaces';
import { shownRefund } from '../results/openShopResults';

/** The order whose parcel is followed. */
export const sentOrder = textHandOver('logisticsorderid', 'user');

export const openLogistics = (orderId: string) => openFor(sentOrder, orderId, LogisticsReceivePlace);

/** Follows goods on their way back. */
export const openLogisticsRefund = (refundId: string) => openFor(shownRefund, refundId, LogisticsRefundPlace);
