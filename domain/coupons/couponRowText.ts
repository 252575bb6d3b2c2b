export const NO_COUPON = '不使用优惠券';

/** What an order says of its coupons: how many there are, and the name of the one in force. */
export const couponRowText = (count: number, inForce?: string): string =>
  count ? inForce || NO_COUPON : '暂无可用优惠券';
