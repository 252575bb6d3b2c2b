import { startCouponGetPage } from '../../domain/coupons/startCouponGetPage';

startCouponGetPage();
