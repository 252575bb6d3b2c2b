import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { cache } from 'lit/directives/cache.js';
import type { KQPayType } from '../../contract/payTypes';
import '../../domain/ads/AbsAD';
import { couponRowText } from '../../domain/coupons/couponRowText';
import type { GoodsSku } from '../../domain/goods/Specifications';
import '../../domain/pay/CityPayChooseModule';
import type { CityPayChooseModule } from '../../domain/pay/CityPayChooseModule';
import { loadLater } from '../../framework/page/loadLater';
import { textGlobal } from '../../framework/runtime/globals';
import { fenOf, priceText } from '../../framework/runtime/texts/money';
import { partNote } from '../../framework/widgets/lists/partNote';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import '../../framework/widgets/bars/BigBottomButton';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { Holder } from './Holder';
import './HolderModule';
import type { PhoneCheckEvent } from './HolderModule';
import type { CouponSelectEvent, RechargeCoupon, RechargeCouponModule } from './RechargeCouponModule';
import './RechargeModule';
import type { RechargeEvent } from './RechargeModule';

const loadChooser = loadLater(() => import('./RechargeCouponModule'));

/** What the user is about to pay. */
export interface Recharge {
  amount: GoodsSku;
  coupon?: RechargeCoupon;
  payment: KQPayType;
  /** Of another holder whom the city knows; undefined for the user's own card. */
  phone?: string;
}

export interface RechargeActions {
  loadAmounts(): void;
  chooseAmount(amount: GoodsSku): void;
  loadCoupons(): void;
  /** Hears of every change of the number. */
  checkRechargePhone(phone: string): void;
  pay(recharge: Recharge): Promise<void>;
}

/** Lets the user choose how much goes on which card, and how it is paid. */
@customElement('recharge-view')
export class RechargeView extends LitElement {
  static override styles = [
    citySkin,
    css`
      abs-ad {
        border-radius: 0;
      }
      /* As high as most cities' amounts. */
      .no-amounts {
        display: grid;
        place-items: center;
        min-height: calc(260 * var(--px));
      }
    `,
  ];

  actions!: RechargeActions;
  /** The staff's card takes money from its owner only, and no coupons. */
  isStaff = false;

  @property({ attribute: false }) amounts: readonly GoodsSku[] = [];
  @property({ type: Boolean }) isLoading = true;
  @property({ attribute: false }) amount?: GoodsSku;
  @property({ attribute: false }) coupons: readonly RechargeCoupon[] | 'asked' | 'unknown' = [];
  @property({ attribute: false }) coupon?: RechargeCoupon;
  /** Of the user's own card; empty as long as it is not known. */
  @property() cardNo = '';
  @property({ attribute: false }) holder?: Holder;

  @state() private isForOther = false;

  @query('city-pay-choose-module') private payments!: CityPayChooseModule;
  @query('recharge-coupon-module') private chooser!: RechargeCouponModule;

  private readonly pay = () => {
    const { amount, coupon, payments, holder, isForOther } = this;
    if (!amount || !this.isReady || !payments.isRight()) return undefined;
    const payment = payments.selected!;
    return this.actions.pay({ amount, coupon, payment, phone: isForOther ? holder?.phone : undefined });
  };

  private readonly showTab = ({ detail }: MyTabBarSelectEvent) => {
    this.isForOther = detail === 1;
    scrollTo(0, 0);
  };

  private get isReady(): boolean {
    return Boolean(
      this.amount && this.coupons !== 'asked' && (!this.isForOther || this.holder?.state === 'open'),
    );
  }

  private renderAmounts() {
    const { amounts, actions } = this;
    if (amounts.length) {
      return html`<recharge-module
        .amounts=${amounts}
        .selected=${this.amount}
        @recharge=${({ detail }: RechargeEvent) => actions.chooseAmount(detail)}
      ></recharge-module>`;
    }
    return html`<div class="no-amounts">
      ${partNote(this.isLoading, () => actions.loadAmounts())}
    </div>`;
  }

  private async chooseCoupon(): Promise<void> {
    if (await loadChooser()) this.chooser.show(this.coupon);
  }

  private renderCoupons() {
    const { coupons, coupon } = this;
    if (coupons === 'asked' || !this.amount) return html`<list-row label="选择优惠券"></list-row>`;
    if (coupons === 'unknown') {
      return html`<list-row label="选择优惠券" value="加载失败">
        <x-tap-button slot="end" small kind="outline" @click=${() => this.actions.loadCoupons()}>
          重试
        </x-tap-button>
      </list-row>`;
    }
    return html`<list-row
      label="选择优惠券"
      value=${couponRowText(coupons.length, coupon?.name)}
      ?arrow=${coupons.length > 0}
      @click=${() => coupons.length && this.chooseCoupon()}
    ></list-row>`;
  }

  private renderForCity() {
    return html`
      <my-tab-bar
        .tabs=${['为自己充值', '为他人充值']}
        @tab-select=${this.showTab}
      ></my-tab-bar>
      ${cache(
        this.isForOther
          ? html`<holder-module
              class="card"
              .holder=${this.holder}
              @phone-check=${({ detail }: PhoneCheckEvent) => this.actions.checkRechargePhone(detail)}
            ></holder-module>`
          : nothing,
      )}
    `;
  }

  override render() {
    const { isStaff, amount, coupon, coupons } = this;
    const price = coupon?.price ?? amount?.price;
    return html`
      <abs-ad
        slotId=${textGlobal(isStaff ? 'APP_VIRTUAL_STAFF_RECHARGE' : 'APP_VIRTUAL_RECHARGE')}
        .adHeight=${320}
      ></abs-ad>
      ${isStaff ? nothing : this.renderForCity()}
      ${
        this.isForOther
          ? nothing
          : html`<section class="card"><list-row label="充值卡号" value=${this.cardNo}></list-row></section>`
      }
      <h2>充值金额</h2>
      <section class="card inside">${this.renderAmounts()}</section>
      ${isStaff ? nothing : html`<section class="card">${this.renderCoupons()}</section>`}
      <h2>支付方式</h2>
      <section class="card">
        <city-pay-choose-module></city-pay-choose-module>
      </section>
      <big-bottom-button ?disabled=${!this.isReady} .act=${this.pay}>
        ${price ? `支付 ${priceText(fenOf(Number(price)))}` : '立即充值'}
      </big-bottom-button>
      ${
        Array.isArray(coupons) && coupons.length
          ? html`<recharge-coupon-module
              .coupons=${coupons}
              @coupon-select=${({ detail }: CouponSelectEvent) => {
                this.coupon = detail ?? undefined;
              }}
            ></recharge-coupon-module>`
          : nothing
      }
    `;
  }
}
