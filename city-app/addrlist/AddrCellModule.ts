import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { addressStyles } from '../../domain/address/addressStyles';
import type { DeliveryAddress } from '../../domain/address/readAddress';
import '../../framework/widgets/icons/IconFont';
import { editIcon, successIcon } from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

/** An address of the user. A tap fires "take", one on the pencil "edit". */
@customElement('addr-cell-module')
export class AddrCellModule extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    addressStyles,
    css`
      div {
        display: flex;
        align-items: center;
      }
      .address {
        flex: 1;
        min-width: 0;
        padding: calc(30 * var(--px));
      }
      .where {
        display: block;
        margin-top: calc(10 * var(--px));
        overflow-wrap: anywhere;
      }
      .mark {
        margin-left: calc(30 * var(--px));
        font-size: calc(40 * var(--px));
        color: var(--blue);
        visibility: hidden;
      }
      .chosen {
        visibility: visible;
      }
    `,
  ];

  @property({ attribute: false }) address!: DeliveryAddress;
  /** Undefined where there is nothing to choose. */
  @property({ attribute: false }) chosen?: boolean;

  override render() {
    const { receiver, phone, address, isDefault } = this.address;
    const canChoose = this.chosen !== undefined;
    return html`<div>
      ${canChoose ? html`<icon-font class="mark ${this.chosen ? 'chosen' : ''}" solid .icon=${successIcon}></icon-font>` : nothing}
      <button class="address" aria-current=${this.chosen ?? nothing} @click=${() => this.dispatchEvent(new Event('take'))}>
        <span class="who">
          <span class="cut">${receiver}</span>${phone}
          ${isDefault ? html`<span class="default">默认</span>` : nothing}
        </span>
        <span class="where second">${address}</span>
      </button>
      <icon-font label="编辑" .icon=${editIcon} @click=${() => this.dispatchEvent(new Event('edit'))}></icon-font>
    </div>`;
  }
}
