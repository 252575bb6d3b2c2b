import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/KQRightArrowButton';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import { addressStyles } from '../address/addressStyles';
import type { DeliveryAddress } from '../address/readAddress';
import { PreOrderEvent } from './PreOrderEvent';

/** Where an order goes. A tap asks for another address, as long as there is a choice. */
@customElement('has-default-addr-info-display')
export class HasDefaultAddrInfoDisplay extends LitElement {
  static override styles = [
    tapStyles,
    addressStyles,
    css`
      :host {
        display: block;
        /* The edge of an airmail letter. */
        background:
          repeating-linear-gradient(
              -45deg,
              #ff9a90 0 calc(20 * var(--px)),
              #fff 0 calc(32 * var(--px)),
              #7fcbff 0 calc(52 * var(--px)),
              #fff 0 calc(64 * var(--px))
            )
            bottom / 100% calc(6 * var(--px)) no-repeat,
          var(--card);
      }
      button {
        display: block;
        width: 100%;
      }
      .block {
        display: flex;
        align-items: center;
        padding: calc(30 * var(--px));
      }
      .texts {
        flex: 1;
        min-width: 0;
        overflow-wrap: anywhere;
      }
      .phone {
        flex: none;
        margin-left: auto;
        font-size: calc(30 * var(--px));
      }
      .address {
        display: block;
        margin-top: calc(10 * var(--px));
        font-size: calc(26 * var(--px));
        color: var(--text-second);
      }
      kq-right-arrow-button {
        margin: 0 calc(-10 * var(--px)) 0 calc(10 * var(--px));
        font-size: calc(36 * var(--px));
        color: var(--sign-off);
      }
    `,
  ];

  @property({ attribute: false }) address!: DeliveryAddress;
  /** The order is placed. */
  @property({ type: Boolean }) fixed = false;

  private readonly change = () => this.dispatchEvent(new PreOrderEvent('CHANGE_ADDR', this.address));

  override render() {
    const { receiver, phone, address, isDefault } = this.address;
    const block = html`<span class="block">
      <span class="texts">
        <span class="who">
          <span>${receiver}</span>
          ${isDefault && !this.fixed ? html`<span class="default">默认</span>` : ''}
          <span class="phone">${phone}</span>
        </span>
        <span class="address">${address}</span>
      </span>
      ${this.fixed ? '' : html`<kq-right-arrow-button></kq-right-arrow-button>`}
    </span>`;
    return this.fixed ? block : html`<button @click=${this.change}>${block}</button>`;
  }
}
