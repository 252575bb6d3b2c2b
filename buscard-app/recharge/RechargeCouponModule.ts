import { css, html, LitElement } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import type { Coupon } from '../../domain/coupons/Coupon';
import '../../domain/coupons/CouponCell';
import '../../domain/coupons/CouponChooseCell';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/dialogs/PopupWindow';
import type { PopupWindow } from '../../framework/widgets/dialogs/PopupWindow';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';

/** A coupon that the chosen amount can be paid with. */
export interface RechargeCoupon {
  id: string;
  name: string;
  /** What is left to pay, in yuan. */
  price: string;
}

/** Carries the coupon that the user has put in force, or null for none. */
export type CouponSelectEvent = CustomEvent<RechargeCoupon | null>;

/** Lets the user choose a coupon, or none. Only "确定" puts the choice in force and fires "coupon-select". */
@customElement('recharge-coupon-module')
export class RechargeCouponModule extends LitElement {
  static override styles = css`
    toggle-list {
      padding: calc(4 * var(--px)) calc(30 * var(--px));
      background: var(--page);
    }
    coupon-choose-cell {
      margin: calc(20 * var(--px)) 0;
    }
  `;

  @property({ attribute: false }) coupons: readonly RechargeCoupon[] = [];
  @state() private marked?: RechargeCoupon;

  @query('popup-window') private popup!: PopupWindow;

  /** Shows the coupons, with the one in force marked. */
  show(inForce?: RechargeCoupon): void {
    this.marked = inForce;
    this.popup.showOverlay();
  }

  private readonly mark = ({ detail }: ToggleSelectEvent<RechargeCoupon | undefined>) => {
    this.marked = detail.item.value;
  };

  private readonly confirm = () => {
    const detail = this.marked ?? null;
    this.dispatchEvent(new CustomEvent('coupon-select', { detail }) satisfies CouponSelectEvent);
    this.popup.hideOverlay();
  };

  private readonly renderCoupon = (coupon: RechargeCoupon) => html`<coupon-choose-cell
    .value=${coupon}
    .selected=${coupon === this.marked}
  >
    <coupon-cell
      .coupon=${{ scope: 'store', value: coupon.price, condition: '券后价', name: coupon.name } satisfies Coupon}
    ></coupon-cell>
  </coupon-choose-cell>`;

  override render() {
    return html`<popup-window label="店铺优惠券" maskTapHides>
      <toggle-list label="优惠券" @toggle-select=${this.mark}>
        ${this.coupons.map(this.renderCoupon)}
        <coupon-choose-cell .selected=${!this.marked}></coupon-choose-cell>
      </toggle-list>
      <x-tap-button slot="foot" @click=${this.confirm}>确定</x-tap-button>
    </popup-window>`;
  }
}
