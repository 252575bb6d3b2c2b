import { readShownItem, TICKET } from '../../domain/wallet/openWalletPages';
import { askCodes, askTickets } from './HeldCode';
import { showCodes } from './showCodes';
import { showCoupon } from './showCoupon';

const { couponNo, orderNo = '', type } = readShownItem();

if (couponNo) showCoupon(couponNo);
else showCodes(orderNo, type === TICKET ? askTickets : askCodes, Boolean(type));
