import { readShownItem, TICKET } from '../../domain/wallet/openWalletPages';
import { askCodes, askTickets } from './HeldCode';
import { showCodes } from './showCodes';
import { showCoupon } from './showCoupon';

// Another page may leave another item before this one is seen again.
const { couponNo, orderNo = '', type } = readShownItem();

if (couponNo) showCoupon(couponNo);
else showCodes(orderNo, type === TICKET ? askTickets : askCodes, Boolean(type));
