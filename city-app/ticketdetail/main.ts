import { readShownItem } from '../../domain/wallet/openWalletPages';
import { askCodes, askTickets } from './HeldCode';
import { showCodes } from './showCodes';
import { showCoupon } from './showCoupon';

// Another page may leave another item before this one is seen again.
const { couponNo, orderNo = '', isTicket } = readShownItem();

if (couponNo) showCoupon(couponNo);
else showCodes(orderNo, isTicket ? askTickets : askCodes);
