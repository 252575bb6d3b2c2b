import { css, html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { choosePayment } from '../../domain/pay/choosePayment';
import { payLooks } from '../../domain/pay/payLooks';
import { isInWechat } from '../../framework/runtime/phone/isInWechat';
import { getPaymentSupportList, type Payment } from '../../framework/runtime/phone/payment';
import '../../framework/widgets/icons/IconFont';
import '../../framework/widgets/lists/ListRow';
import { rowStyles } from '../../framework/widgets/lists/rowStyles';

/** Says how the user pays. Where the phone has several ways, a tap lets them choose. */
@customElement('select-pay-mode')
export class SelectPayMode extends LitElement {
  static override styles = [
    rowStyles,
    css`
      list-row {
        flex: 1;
      }
      /* The hairline lies above the row. */
      :host::before {
        z-index: 1;
      }
      icon-font {
        margin-right: calc(10 * var(--px));
        font-size: calc(36 * var(--px));
        vertical-align: -0.2em;
      }
    `,
  ];

  @property() payment: Payment = isInWechat ? 'WXJSPAY' : 'ALIPAY';

  @state() private channels: readonly Payment[] = [];

  override async firstUpdated() {
    this.channels = await getPaymentSupportList();
    // The phone names the best one last.
    this.payment = this.channels.slice(-1)[0] ?? this.payment;
  }

  private async choose(): Promise<void> {
    this.payment = (await choosePayment(this.channels, this.payment)) ?? this.payment;
  }

  override render() {
    const { name, icon, colour } = payLooks[this.payment];
    const hasChoice = this.channels.length > 1;
    return html`<list-row label="支付方式" ?arrow=${hasChoice} @click=${() => hasChoice && this.choose()}>
      <icon-font .icon=${icon} style="color: ${colour}"></icon-font>${name}
    </list-row>`;
  }
}
