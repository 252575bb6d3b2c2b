import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';
import type { Coupon } from '../../domain/coupons/Coupon';
import '../../domain/coupons/CouponCell';
import '../../domain/coupons/CouponChooseCell';
import { NO_COUPON } from '../../domain/coupons/couponRowText';
import { NONE } from '../../domain/coupons/openCouponChoose';
import '../../framework/widgets/bars/BigBottomButton';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';

export interface UsableCoupon {
  id: string;
  coupon: Coupon;
  /** The order uses it now. */
  isInForce: boolean;
}

/** The coupons that an order can use. A tap on one chooses it. */
@customElement('coupon-choose-view')
export class CouponChooseView extends LitElement {
  static override styles = css`
    coupon-choose-cell {
      margin: calc(20 * var(--px)) calc(30 * var(--px));
    }
  `;

  coupons: readonly UsableCoupon[] = [];
  choose!: (id: string) => void;

  override render() {
    return html`
      <toggle-list
        label="优惠券"
        @toggle-select=${({ detail }: ToggleSelectEvent<string>) => this.choose(detail.item.value)}
      >
        ${this.coupons.map(
          ({ id, coupon, isInForce }) => html`<coupon-choose-cell .value=${id} .selected=${isInForce}>
            <coupon-cell .coupon=${coupon}></coupon-cell>
          </coupon-choose-cell>`,
        )}
      </toggle-list>
      <big-bottom-button kind="plain" .act=${() => this.choose(NONE)}>${NO_COUPON}</big-bottom-button>
    `;
  }
}
