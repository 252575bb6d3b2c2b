import { startCouponGetPage } from '../../domain/coupons/startCouponGetPage';
import { startCouponChoosePage } from './startCouponChoosePage';

// One document, two pages: places name the second one in the address.
if (location.href.includes('couponget')) startCouponGetPage();
else startCouponChoosePage();
