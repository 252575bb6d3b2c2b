import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { yuanText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { cartIcon, mealIcon, walletIcon } from '../../framework/widgets/icons/icons';
import { OFFLINE } from '../../framework/widgets/lists/offlineText';
import '../../framework/widgets/pictures/QrBlock';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { CARD_NAMES } from './cardTitle';
import type { ShownCode } from './RideCode';
import type { SmartCard } from './SmartCard';

export interface SmartCardModuleActions {
  refreshCode(card: SmartCard): void;
  openRecharge(card: SmartCard): void;
  openBookMeal(): void;
  openStaffMall(): void;
}

/** What stands in the place of a code that cannot be had. */
const TROUBLES = {
  offline: `暂无可用的消费码\n${OFFLINE}`,
  refused: '暂无可用的消费码\n点击重试',
};

const inFours = (number: string) => number.replace(/\d{4}(?=\d)/g, '$& ');

/** A card that rides, or one that is frozen. */
@customElement('smart-card-module')
export class SmartCardModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      header {
        box-sizing: border-box;
        display: flex;
        gap: calc(20 * var(--px));
        min-height: calc(164 * var(--px));
        padding: calc(24 * var(--px)) calc(30 * var(--px));
        color: #fff;
        background: var(--dark-blue);
      }
      .zdk_staffcard {
        background: var(--text);
      }
      .frozen {
        background: var(--text-second);
      }
      .names {
        flex: 1;
        min-width: 0;
        font-size: calc(24 * var(--px));
      }
      h2 {
        margin: 0;
        font-size: calc(34 * var(--px));
        color: inherit;
      }
      .balance {
        font-size: calc(24 * var(--px));
        text-align: right;
        white-space: nowrap;
      }
      .balance b {
        display: block;
        font-size: calc(56 * var(--px));
        font-weight: 500;
        line-height: 1.2;
      }
      .balance small {
        font-size: calc(30 * var(--px));
      }
      .code {
        display: flex;
        flex-direction: column;
        align-items: center;
        gap: calc(16 * var(--px));
        padding: calc(30 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .halt {
        padding: calc(120 * var(--px)) calc(30 * var(--px));
        font-size: calc(34 * var(--px));
        text-align: center;
      }
      .buttons {
        display: flex;
        gap: calc(20 * var(--px));
        margin: 0 calc(30 * var(--px));
      }
      .buttons > * {
        flex: 1;
      }
      icon-font {
        margin-right: calc(12 * var(--px));
        font-size: calc(36 * var(--px));
      }
    `,
  ];

  actions!: SmartCardModuleActions;

  @property({ attribute: false }) card!: SmartCard;
  /** False while the balance may have changed since the city told it. */
  @property({ attribute: false }) isCurrent = false;
  /** The ride code; undefined until it is asked for. */
  @property({ attribute: false }) code?: ShownCode;

  override render() {
    const { card } = this;
    return html`
      <article class="card">
        <header class="${card.kind} ${card.look}">
          <div class="names">
            <h2>${CARD_NAMES[card.kind]}</h2>
            <p>${card.number && `NO. ${inFours(card.number)}`}</p>
            <p class="cut">${card.caption}</p>
          </div>
          <div class="balance">
            ${card.number && !Number.isNaN(card.balance) ? this.renderBalance() : ''}
          </div>
        </header>
        ${card.look === 'frozen' ? html`<p class="halt">此卡已冻结，暂时不能乘车</p>` : this.renderCode()}
      </article>
      ${card.look === 'opened' && card.number ? this.renderButtons() : ''}
    `;
  }

  /** Only money is missing for the next ride. */
  private get isEmpty(): boolean {
    return this.card.look === 'opened' && this.card.balance <= 0;
  }

  private renderBalance() {
    return html`${this.isCurrent ? '余额' : '上次余额'}<b><small>￥</small>${yuanText(this.card.balance)}</b>
      ${this.isEmpty ? '余额不足，请先充值' : ''}`;
  }

  private renderCode() {
    const { code = '', trouble } = this.code ?? {};
    return html`<div class="code">
      <qr-block
        label="消费码"
        .code=${code}
        .instead=${trouble ? TROUBLES[trouble] : ''}
        .act=${() => this.actions.refreshCode(this.card)}
      ></qr-block>
      消费码，每分钟自动刷新，限当面使用
    </div>`;
  }

  private renderButtons() {
    const { card, actions } = this;
    const isStaff = card.kind === 'zdk_staffcard';
    if (isStaff && !card.hasServices) return '';
    const button = (icon: typeof cartIcon, text: string, act: () => void, isNext = false) =>
      html`<x-tap-button kind=${isNext ? 'main' : 'outline'} .act=${act}><icon-font .icon=${icon}></icon-font>${text}</x-tap-button>`;
    return html`<div class="buttons">
      ${button(walletIcon, '充值', () => actions.openRecharge(card), this.isEmpty)}
      ${isStaff ? [button(mealIcon, '订餐', actions.openBookMeal), button(cartIcon, '商城', actions.openStaffMall)] : ''}
    </div>`;
  }
}
