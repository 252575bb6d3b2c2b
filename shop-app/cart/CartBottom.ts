import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/checkout/DefaultBottomRight';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/XTapButton';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

export interface BottomActions {
  tickAll(isTicked: boolean): void;
  pay(): Promise<void>;
  keepAsFavourites(): Promise<void>;
  delete(): Promise<void>;
}

/** Ticks the whole cart, and does something with what is ticked: buys it, or takes it out of the cart. */
@customElement('cart-bottom')
export class CartBottom extends LitElement {
  static override styles = [
    tapStyles,
    css`
      .all {
        flex: none;
        display: flex;
        align-items: center;
        min-height: calc(80 * var(--px));
        /* Below the boxes of the goods. */
        margin-left: calc(30 * var(--px));
      }
      kq-check-box {
        margin-right: calc(12 * var(--px));
      }
      .edit {
        display: flex;
        justify-content: flex-end;
        gap: calc(20 * var(--px));
      }
    `,
  ];

  actions!: BottomActions;
  @property({ type: Boolean }) ticked = false;
  /** Numbers are being changed. */
  @property({ type: Boolean }) open = false;
  /** Of what is ticked, in fen. */
  @property({ type: Number }) total = 0;

  private renderRight() {
    const { actions, total } = this;
    if (!this.open) {
      return html`<default-bottom-right .total=${total} .act=${actions.pay}>结算</default-bottom-right>`;
    }
    return html`<div class="edit">
      <x-tap-button kind="outline" .act=${actions.keepAsFavourites}>移入收藏</x-tap-button>
      <x-tap-button kind="strong" .act=${actions.delete}>删除</x-tap-button>
    </div>`;
  }

  override render() {
    const { ticked } = this;
    return html`<bottom-bar>
      <button
        class="all"
        role="checkbox"
        aria-checked=${ticked}
        @click=${() => this.actions.tickAll(!ticked)}
      >
        <kq-check-box ?checked=${ticked}></kq-check-box>全选
      </button>
      ${this.renderRight()}
    </bottom-bar>`;
  }
}
