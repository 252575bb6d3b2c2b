import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Voucher } from './Voucher';

/** A voucher as a ticket. What belongs to it, such as its code, is the content. */
@customElement('voucher-module')
export class VoucherModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
      }
      button {
        width: 100%;
      }
      .goods {
        display: flex;
        gap: calc(20 * var(--px));
        padding: calc(30 * var(--px));
      }
      cache-image {
        width: calc(150 * var(--px));
        height: calc(100 * var(--px));
        border-radius: calc(8 * var(--px));
      }
      .names {
        flex: 1;
        min-width: 0;
      }
      .name {
        display: -webkit-box;
        overflow: hidden;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: var(--lines, none);
        font-size: calc(34 * var(--px));
        font-weight: 500;
        line-height: 1.3;
      }
      .second {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .state {
        flex: none;
        font-size: calc(28 * var(--px));
      }
      .spent .name,
      .spent .state {
        color: var(--text-second);
      }
      .spent cache-image {
        filter: grayscale(1);
        opacity: 0.6;
      }
      .terms {
        padding: calc(20 * var(--px)) calc(30 * var(--px));
      }
      /* Two bites at the line where it is torn off. */
      .goods,
      .terms {
        --bite: var(--page) calc(12 * var(--px)), transparent 0;
        background: radial-gradient(circle at 0 var(--edge), var(--bite)),
          radial-gradient(circle at 100% var(--edge), var(--bite));
      }
      .goods {
        --edge: 100%;
      }
      .terms {
        --edge: 0%;
      }
      .terms::before {
        content: '';
        display: block;
        margin: calc(-20 * var(--px)) 0 calc(20 * var(--px));
        border-top: 1px dashed var(--line);
      }
    `,
  ];

  @property({ attribute: false }) voucher!: Voucher;
  /** What a tap does, where there is more to see. */
  @property({ attribute: false }) act?: () => unknown;

  override render() {
    return html`
      ${this.act ? html`<button @click=${this.act}>${this.renderTicket()}</button>` : this.renderTicket()}
      <slot></slot>
    `;
  }

  private renderTicket() {
    const { name, kind, picture, count, spent, terms } = this.voucher;
    return html`
      <div class="goods ${spent && 'spent'}">
        <cache-image src=${picture}></cache-image>
        <div class="names">
          <div class="name">${name}</div>
          <div class="second">${kind}</div>
        </div>
        <div class="state">${[count, spent].filter(Boolean).join(' ')}</div>
      </div>
      <div class="terms second">
        ${terms.map((term) => html`<div>${term}</div>`)}
      </div>
    `;
  }
}
