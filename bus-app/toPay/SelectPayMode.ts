import { css, html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { payLooks } from '../../domain/pay/payLooks';
import { showOptionPicker } from '../../framework/runtime/phone/dialogs';
import { getKnownPayments, type Payment } from '../../framework/runtime/phone/payment';
import '../../framework/widgets/icons/IconFont';
import '../../framework/widgets/lists/ListRow';
import { rowStyles } from '../../framework/widgets/lists/rowStyles';

/** The names that the phone has for its pictures. */
const pictures: Record<Payment, string> = { ALIPAY: 'pay_ali', WXPAY: 'pay_wx', WXJSPAY: 'pay_wx' };

const isInWeChat = /MicroMessenger/i.test(navigator.userAgent);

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

  @property() payment: Payment = isInWeChat ? 'WXJSPAY' : 'ALIPAY';

  @state() private channels: readonly Payment[] = isInWeChat ? ['WXJSPAY'] : [];

  override async firstUpdated() {
    this.channels = [...this.channels, ...(await getKnownPayments())];
    // The phone names the best one last.
    this.payment = this.channels.at(-1) ?? this.payment;
  }

  private async choose(): Promise<void> {
    const options = this.channels.map((payment) => ({
      id: payment.toLowerCase(),
      payment,
      name: payLooks[payment].name,
      image: pictures[payment],
      selected: payment === this.payment,
    }));
    const chosen = await showOptionPicker('选择支付方式', '', options);
    if (chosen) this.payment = chosen.payment;
  }

  override render() {
    const { name, icon, colour } = payLooks[this.payment];
    const hasChoice = this.channels.length > 1;
    return html`<list-row label="支付方式" ?arrow=${hasChoice} @click=${() => hasChoice && this.choose()}>
      <icon-font .icon=${icon} style="color: ${colour}"></icon-font>${name}
    </list-row>`;
  }
}
