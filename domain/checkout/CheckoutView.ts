import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, queryAll } from 'lit/decorators.js';
import { keyed } from 'lit/directives/keyed.js';
import type { KQPayType } from '../../contract/payTypes';
import { loadLater } from '../../framework/page/loadLater';
import { goToPlace } from '../../framework/page/moduleLoader';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/InputRow';
import type { InputRow } from '../../framework/widgets/forms/InputRow';
import { uncheckedIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { couponRowText } from '../coupons/couponRowText';
import { boughtGoodsRow } from '../goods/boughtGoodsRow';
import '../pay/CityPayChooseModule';
import type { CityPayChooseModule } from '../pay/CityPayChooseModule';
import type { OrderOutcome } from '../pay/orderAndPay';
import { OrderListPlace } from '../places/shopPlaces';
import type { Result } from '../results/Result';
import '../results/ResultView';
import type { Checkout, CheckoutCoupons, CheckoutStore } from './Checkout';
import type { Memos } from './CheckoutKind';
import './HasDefaultAddrInfoDisplay';
import './NoDefaultAddrInfoDisplay';
import type { PreOrderEvent } from './PreOrderEvent';
import './StoreListModule';

const loadPointDialog = loadLater(() => import('./TryPointDialog'));

async function showPoints(): Promise<void> {
  const loaded = await loadPointDialog();
  if (loaded) new loaded.TryPointDialog().showOverlay();
}

export interface CheckoutActions {
  changeAddress(): void;
  addAddress(): void;
  changeCoupon(): void;
  confirm(payment: KQPayType): Promise<void>;
  /** Looks whether there is an order of which nobody has told. */
  findOrder(): Promise<void>;
}

/** From the choice to the outcome. "pricing": the city is asked what another choice costs. */
type CheckoutStage = 'choosing' | 'pricing' | 'ordering' | OrderOutcome;

/** It may be paid elsewhere before somebody comes back here. */
const ordered: Result = {
  state: 'success',
  title: '订单已提交',
  note: '付款情况请到我的订单查看，以免重复付款',
};

/** What the page says once there is an order, or may be one. */
const ends: Partial<Record<CheckoutStage, Result>> = {
  paid: { state: 'success', title: '订单已支付' },
  'not paid': ordered,
  unknown: ordered,
  lost: { state: 'unknown', title: '暂时无法确认订单是否提交', note: '请先查看我的订单，以免重复下单' },
};

const ordersButton = { text: '我的订单', act: () => goToPlace(OrderListPlace) };

/** An order before it is one: where it goes, what it is, what it costs, and how it is paid. */
@customElement('checkout-view')
export class CheckoutView extends LitElement {
  static override styles = [
    citySkin,
    css`
      .in-force {
        color: var(--text);
      }
      .pay {
        flex: 1;
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      .pay b {
        font-size: calc(40 * var(--px));
        font-weight: 600;
      }
      bottom-bar x-tap-button {
        flex: none;
      }
    `,
  ];

  actions!: CheckoutActions;
  isSent = false;
  /** What stands in the remarks at first. */
  firstMemos: Memos = {};

  @property({ attribute: false }) checkout!: Checkout;
  @property() stage: CheckoutStage = 'choosing';

  @query('city-pay-choose-module') private payments!: CityPayChooseModule;
  @queryAll('.remark') private remarks!: Iterable<InputRow>;

  get memos(): Memos {
    const remarks = [...this.remarks];
    return remarks.length ? Object.fromEntries(remarks.map(({ id, text }) => [id, text])) : this.firstMemos;
  }

  /** The choice may come back after what takes its place. */
  override willUpdate(): void {
    if (ends[this.stage]) this.firstMemos = this.memos;
  }

  showAddress(): void {
    this.renderRoot.querySelector('section')?.scrollIntoView({ block: 'center', behavior: 'smooth' });
  }

  private readonly confirm = () => {
    if (!this.payments.isRight()) {
      this.payments.scrollIntoView({ block: 'center', behavior: 'smooth' });
      return undefined;
    }
    return this.actions.confirm(this.payments.selected!);
  };

  private readonly tapBlock = ({ kind }: PreOrderEvent) => {
    if (kind === 'CHANGE_ADDR') this.actions.changeAddress();
    if (kind === 'ADD_ADDR') this.actions.addAddress();
  };

  private renderAddress() {
    const { address } = this.checkout;
    return html`<section class="card">
      ${
        address
          ? html`<has-default-addr-info-display .address=${address}></has-default-addr-info-display>`
          : html`<no-default-addr-info-display></no-default-addr-info-display>`
      }
    </section>`;
  }

  private renderStore({ id, name, logo, goods, takesNoRemark }: CheckoutStore) {
    return html`<store-list-module class="card" storeId=${id} name=${name} logo=${logo}>
      ${goods.map((one) => boughtGoodsRow(one))}
      ${
        takesNoRemark
          ? nothing
          : html`<input-row
              class="remark"
              id=${id}
              lines="2"
              label="留言："
              placeholder="选填，写给商家的话"
              value=${this.firstMemos[id] ?? ''}
            ></input-row>`
      }
    </store-list-module>`;
  }

  private renderPrice() {
    const { rows, coupons } = this.checkout;
    return html`<section class="card">
      ${rows.map(({ label, value }) => html`<list-row label=${label} value=${value}></list-row>`)}
      ${coupons ? [this.renderCoupons(coupons), this.renderBeans()] : nothing}
    </section>`;
  }

  /** Nobody sees this row: no order takes beans. It stands last, else the row below it would begin with a line. */
  private renderBeans() {
    return html`<div hidden>
      <list-row
        arrow
        label="试豆抵价"
        value="没有可用的试豆"
        .icon=${uncheckedIcon}
        @click=${showPoints}
      ></list-row>
    </div>`;
  }

  private renderCoupons({ offered, inForce }: CheckoutCoupons) {
    const text = couponRowText(offered.length, inForce?.name);
    return html`<list-row
      label="优惠券"
      ?arrow=${offered.length > 0}
      @click=${() => offered.length && this.actions.changeCoupon()}
      ><span class=${inForce ? 'in-force' : ''}>${text}</span></list-row
    >`;
  }

  private renderPayments() {
    const { ownPayments, ownPaymentsOnly } = this.checkout;
    // Other ways to pay want another choice.
    return keyed(
      String(ownPayments),
      html`<section class="card">
        <city-pay-choose-module .own=${ownPayments} ?ownOnly=${ownPaymentsOnly}></city-pay-choose-module>
      </section>`,
    );
  }

  private renderBottom() {
    return html`<bottom-bar>
      <span class="pay">实付：<b class="price">${this.checkout.price}</b></span>
      <x-tap-button ?disabled=${this.stage === 'pricing'} .act=${this.confirm}>确认支付</x-tap-button>
    </bottom-bar>`;
  }

  override render() {
    const end = ends[this.stage];
    if (end) {
      return html`<result-view
        .result=${{ ...end, buttons: [ordersButton] }}
        .askAgain=${this.stage === 'lost' ? this.actions.findOrder : undefined}
      ></result-view>`;
    }
    return html`
      <div @pre-order=${this.tapBlock}>
        ${this.isSent ? this.renderAddress() : nothing}
        ${this.checkout.stores.map((store) => this.renderStore(store))}
      </div>
      ${this.renderPrice()}
      <h2>支付方式</h2>
      ${this.renderPayments()}
      ${this.renderBottom()}
    `;
  }
}
