import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { shortYuanText } from '../../framework/runtime/texts/money';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import { openTickets } from './openedTickets';
import type { TicketEntry } from './TicketEntry';

/** A row in a list of tickets, with the price on its stub. A tap shows the codes. */
@customElement('e-ticket')
export class ETicket extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
      }
      button {
        display: flex;
        align-items: center;
        width: 100%;
        min-height: calc(170 * var(--px));
        /* Two bites where the stub is torn off. */
        background:
          radial-gradient(circle at calc(200 * var(--px)) 0, var(--page) calc(12 * var(--px)), transparent 0),
          radial-gradient(circle at calc(200 * var(--px)) 100%, var(--page) calc(12 * var(--px)), var(--card) 0);
      }
      .price {
        flex: none;
        width: calc(200 * var(--px));
        text-align: center;
        font-size: calc(48 * var(--px));
        font-weight: 600;
        color: var(--dark-red);
      }
      small {
        font-size: calc(26 * var(--px));
      }
      .texts {
        flex: 1;
        min-width: 0;
        padding: calc(24 * var(--px)) calc(30 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .head {
        display: flex;
        justify-content: space-between;
        gap: calc(20 * var(--px));
        margin-bottom: calc(10 * var(--px));
        font-size: calc(32 * var(--px));
        color: var(--text);
      }
      .name {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      .state {
        flex: none;
        font-size: calc(28 * var(--px));
        color: var(--dark-blue);
      }
      .spent .price,
      .spent .name,
      .spent .state {
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) entry!: TicketEntry;

  private readonly open = () => {
    this.entry.beforeOpening?.();
    openTickets(this.entry.opens);
  };

  override render() {
    const { name, price, left, spent } = this.entry;
    return html`<button class=${spent ? 'spent' : ''} @click=${this.open}>
      <span class="price"><small>￥</small>${shortYuanText(price)}</span>
      <span class="texts">
        <span class="head">
          <span class="name">${name}</span><span class="state">${spent ?? `可用${left}张`}</span>
        </span>
        用于乘坐普通公交和快速公交
      </span>
    </button>`;
  }
}
