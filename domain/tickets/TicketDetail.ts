import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { TicketState } from '../../contract/tickets';
import { assignUrl } from '../../framework/runtime/places/routers';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { successIcon } from '../../framework/widgets/icons/icons';
import type { BusTicket } from './BusTicket';
import './TicketCode';
import './TicketPicture';
import { ticketWord } from './ticketStates';

/** How shells know the home from the pages with tickets. */
const HOME = 'kqapp://home/city-app/index.html';

/** A ticket for the bus with its code. Once a reader has taken it, it says so and leads on. */
@customElement('ticket-detail')
export class TicketDetail extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    header {
      display: grid;
      grid-template-columns: auto 1fr auto;
      align-items: center;
      gap: calc(6 * var(--px)) calc(20 * var(--px));
      padding: calc(30 * var(--px));
      font-size: calc(28 * var(--px));
    }
    h1 {
      margin: 0;
      font-size: calc(34 * var(--px));
      font-weight: 600;
      line-height: 1.2;
    }
    ticket-picture {
      grid-row: span 2;
    }
    .day {
      grid-column: 2 / -1;
      font-size: calc(26 * var(--px));
      color: var(--text-second);
    }
    /* As high as a code with its number, so that the card keeps its size. */
    .content {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      min-height: calc(660 * var(--px));
      /* Two bites at the line where it is torn off. */
      background:
        radial-gradient(circle at 0 0, var(--page) calc(14 * var(--px)), transparent 0),
        radial-gradient(circle at 100% 0, var(--page) calc(14 * var(--px)), transparent 0),
        linear-gradient(90deg, var(--line) 50%, transparent 0) 0 0 / calc(16 * var(--px)) 1px repeat-x;
    }
    .state {
      font-size: calc(48 * var(--px));
      color: var(--text-second);
    }
    icon-font {
      font-size: calc(180 * var(--px));
      color: var(--green);
    }
    h2 {
      margin: calc(20 * var(--px)) 0 calc(70 * var(--px));
      font-size: calc(48 * var(--px));
    }
    x-tap-button {
      width: calc(420 * var(--px));
    }
  `;

  @property({ attribute: false }) ticket!: BusTicket;
  /** How many of the tickets that were bought together still serve. */
  @property({ type: Number }) left = 0;
  /** What stands below a ticket that was taken just now, such as an ad. */
  @property({ attribute: false }) afterRide: unknown = nothing;
  /** Brings up the next ticket. */
  @property({ attribute: false }) next?: () => unknown;

  override render() {
    const { state, day, hasServed } = this.ticket;
    const count = this.left > 1 ? `可用${this.left}张` : '';
    const word = state === TicketState.unused || state === TicketState.used ? count : ticketWord(state);
    return html`
      <header>
        <ticket-picture></ticket-picture>
        <h1>公交电子票</h1>
        <span>${hasServed ? word : nothing}</span>
        <span class="day">${day}</span>
      </header>
      <div class="content">${hasServed ? this.renderCode() : html`<span class="state">${ticketWord(state)}</span>`}</div>
    `;
  }

  private renderCode() {
    const { state, code, number } = this.ticket;
    if (state === TicketState.unused)
      return html`<ticket-code .code=${code} .number=${number}></ticket-code>`;
    return state === TicketState.used ? this.renderTaken() : nothing;
  }

  private renderTaken() {
    return html`
      <icon-font .icon=${successIcon}></icon-font>
      <h2 role="status">扫码成功</h2>
      ${this.afterRide}
      ${
        this.left > 0
          ? html`<x-tap-button .act=${this.next}>下一张票</x-tap-button>`
          : html`<x-tap-button @click=${() => assignUrl(HOME)}>返回首页</x-tap-button>`
      }
    `;
  }
}
