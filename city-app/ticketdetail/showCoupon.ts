import { html, nothing } from 'lit';
import { CouponType, couponDetail } from '../../contract/wallet';
import '../../domain/coupons/CouponCell';
import { appPlaces } from '../../domain/places/appPlaces';
import '../../domain/tickets/TicketUsage';
import { spentWord } from '../../domain/wallet/spentWord';
import { useOfCoupon } from '../../domain/wallet/useCoupon';
import { readWalletCoupon } from '../../domain/wallet/WalletCoupon';
import { post } from '../../framework/server/post';
import { isYes, text, whole } from '../../framework/server/sent';
import '../../framework/widgets/bars/BigBottomButton';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';

/** Shows a coupon, how it is used, and the way to where it serves. */
export function showCoupon(couponNo: string): void {
  startDetailPage({
    async load() {
      const body = await post(couponDetail, { CNO: couponNo });
      if (!body) return undefined;
      const coupon = readWalletCoupon(body, Boolean(spentWord(body.STATE)));
      if (whole(body.COUPON_TYPE) === CouponType.reduction) coupon.condition ||= '可直接使用';
      return {
        coupon,
        use: isYes(body.SHOW_USE) ? useOfCoupon(coupon) : undefined,
        usage: text(body.USEAGE),
      };
    },
    show: ({ coupon, usage }) => html`
      <coupon-cell whole .coupon=${coupon}></coupon-cell>
      ${usage ? html`<ticket-usage .markup=${usage}></ticket-usage>` : nothing}
    `,
    below: ([shown]) =>
      shown?.use ? html`<big-bottom-button @click=${shown.use}>使用</big-bottom-button>` : nothing,
    places: appPlaces,
  });
}
