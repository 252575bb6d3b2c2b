import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { type Holder, holderText } from './Holder';
import './KQRechargeTextBox';
import type { KQRechargeTextBox } from './KQRechargeTextBox';

/** Carries the digits so far. */
export type PhoneCheckEvent = CustomEvent<string>;

/** Takes another holder's number and says whose it is. Every change of it, and "重试", fires "phone-check". */
@customElement('holder-module')
export class HolderModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      .holder {
        display: flex;
        align-items: center;
        min-height: calc(80 * var(--px));
        margin: 0 calc(30 * var(--px));
        border-top: var(--hairline) solid var(--line);
      }
      .cut {
        flex: 1;
      }
    `,
  ];

  @property({ attribute: false }) holder?: Holder;

  private check(phone: string): void {
    this.dispatchEvent(new CustomEvent('phone-check', { detail: phone }) satisfies PhoneCheckEvent);
  }

  override render() {
    const { holder } = this;
    return html`
      <kq-recharge-text-box
        @input=${({ currentTarget }: Event) => this.check((currentTarget as KQRechargeTextBox).phone)}
      ></kq-recharge-text-box>
      <div class="holder">
        <span class="third cut" role="status">${holder ? holderText(holder) : '输入后核对持卡人，以免充错'}</span>
        ${
          holder?.state === 'unknown'
            ? html`<x-tap-button small kind="outline" @click=${() => this.check(holder.phone)}>重试</x-tap-button>`
            : nothing
        }
      </div>
    `;
  }
}
