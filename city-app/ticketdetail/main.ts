import { readShownItem } from '../../domain/wallet/openWalletPages';
import { showCodes } from './showCodes';
import { showCoupon } from './showCoupon';

// Another page may leave another item before this one is seen again.
const { couponNo, orderNo = '' } = readShownItem();

if (couponNo) showCoupon(couponNo);
else showCodes(orderNo);
