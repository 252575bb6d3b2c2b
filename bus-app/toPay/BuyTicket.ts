import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import type { Payment } from '../../framework/runtime/phone/payment';
import { shortYuanText } from '../../framework/runtime/texts/money';
import { partNote } from '../../framework/widgets/lists/partNote';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/NumUIEditor';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import '../../framework/widgets/lists/ListRow';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../domain/tickets/TicketPicture';
import './SelectPayMode';
import type { SelectPayMode } from './SelectPayMode';
import type { TicketKind } from './TicketKind';

/** What the user is about to buy. */
export interface TicketPurchase {
  kind: TicketKind;
  quantity: number;
  payment: Payment;
}

export interface BuyTicketActions {
  loadKinds(): Promise<void>;
  buy(purchase: TicketPurchase): Promise<void>;
}

/** The shorter rows leave fewer gaps behind the last kind. */
function columnsFor(count: number): number {
  const gap = (size: number) => (size - (count % size)) % size;
  return count > 3 && gap(4) <= gap(3) ? 4 : 3;
}

/** Sells tickets, above the list of those that the user has. */
@customElement('buy-ticket')
export class BuyTicket extends LitElement {
  static override styles = [
    citySkin,
    css`
      .banner {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        padding: calc(30 * var(--px));
        font-size: calc(34 * var(--px));
      }
      .banner .second {
        font-size: calc(26 * var(--px));
      }
      .kinds {
        padding: 0 calc(30 * var(--px)) calc(30 * var(--px));
        font-size: calc(30 * var(--px));
      }
      toggle-list {
        margin-top: calc(20 * var(--px));
      }
      .retry {
        display: flex;
        align-items: center;
        justify-content: center;
        min-height: calc(160 * var(--px));
      }
      .pay {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        margin-left: calc(30 * var(--px));
        padding: calc(24 * var(--px)) calc(30 * var(--px)) calc(24 * var(--px)) 0;
        border-top: var(--hairline) solid var(--line);
        font-size: calc(28 * var(--px));
      }
      .total {
        flex: 1;
        white-space: nowrap;
      }
      b {
        margin: 0 calc(6 * var(--px));
        font-size: calc(48 * var(--px));
        color: var(--dark-red);
      }
    `,
  ];

  actions!: BuyTicketActions;

  /** Undefined until the city has said what is on sale. */
  @property({ attribute: false }) kinds?: readonly TicketKind[];
  @property({ type: Boolean }) isLoading = true;
  /** How many tickets the user has; undefined while that is not known. */
  @property({ type: Number }) left?: number;

  @state() private chosenId = '';
  @state() private quantity = 1;

  @query('select-pay-mode') private readonly payMode!: SelectPayMode;

  private get kind(): TicketKind | undefined {
    return this.kinds?.find(({ id }) => id === this.chosenId) ?? this.kinds?.[0];
  }

  private readonly buy = async () => {
    const { kind, quantity } = this;
    if (kind) await this.actions.buy({ kind, quantity, payment: this.payMode.payment });
  };

  private renderKinds() {
    const { kinds = [], kind } = this;
    if (!kind) {
      return html`<div class="retry">
        ${partNote(this.isLoading, () => this.actions.loadKinds())}
      </div>`;
    }
    const isOnly = kinds.length === 1;
    return html`
      <div class="banner">
        <ticket-picture></ticket-picture>
        <div>
          公交电子票
          ${isOnly ? html`<div class="second">票价: ￥${shortYuanText(kind.price)}</div>` : nothing}
        </div>
      </div>
      ${isOnly ? nothing : this.renderChoice(kinds, kind)}
    `;
  }

  private renderChoice(kinds: readonly TicketKind[], kind: TicketKind) {
    return html`<div class="kinds">
      选择票价
      <toggle-list
        look="buttons"
        label="票价"
        style="--columns: ${columnsFor(kinds.length)}"
        @toggle-select=${({ detail }: ToggleSelectEvent<TicketKind>) => {
          this.chosenId = detail.item.value.id;
        }}
      >
        ${kinds.map((each) => this.renderKind(each, each === kind))}
      </toggle-list>
    </div>`;
  }

  private renderKind(each: TicketKind, isChosen: boolean) {
    const { price, salePrice } = each;
    return html`<toggle-item .value=${each} ?selected=${isChosen}>
      ${shortYuanText(price)}元
      ${salePrice === price ? nothing : html`<span class="third">售价${shortYuanText(salePrice)}元</span>`}
    </toggle-item>`;
  }

  override render() {
    const { kind, quantity, left } = this;
    return html`
      <section class="card">
        ${this.renderKinds()}
        <list-row label="购买数量">
          <num-ui-editor
            slot="end"
            label="购买数量"
            .value=${quantity}
            @value-change=${({ detail }: CustomEvent<number>) => {
              this.quantity = detail;
            }}
          ></num-ui-editor>
        </list-row>
        <select-pay-mode></select-pay-mode>
        <div class="pay">
          <span class="total">
            ${kind ? html`共<b>${shortYuanText(kind.salePrice * quantity)}</b>元` : nothing}
          </span>
          <x-tap-button ?disabled=${!kind} .act=${this.buy}>确认购买</x-tap-button>
        </div>
      </section>
      <h2>我的电子票${left === undefined ? nothing : ` 共${left}张`}</h2>
    `;
  }
}
