import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import type { BusTicket } from '../../domain/tickets/BusTicket';
import '../../domain/tickets/TicketDetail';
import '../../domain/tickets/TicketUsage';
import '../../framework/widgets/lists/CardStack';
import type { CardStack } from '../../framework/widgets/lists/CardStack';

interface TicketDetailsActions {
  /** Takes the ticket away that the user has thrown. */
  putAway(ticket: BusTicket): void;
  loadMore(): Promise<unknown>;
}

const numberOf = ({ number }: BusTicket) => number;

/** Tickets in a pile, and how they are used. */
@customElement('ticket-details-view')
export class TicketDetailsView extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    card-stack {
      margin-bottom: calc(60 * var(--px));
    }
    ticket-usage {
      border-radius: calc(12 * var(--px));
      background: var(--card);
    }
  `;

  @property({ attribute: false }) actions!: TicketDetailsActions;
  /** The one on top comes first. */
  @property({ attribute: false }) tickets: readonly BusTicket[] = [];
  @property({ type: Number }) left = 0;
  @property() usage = '';
  /** What stands below a ticket that was taken just now. */
  @property({ attribute: false }) afterRide?: unknown;

  @query('card-stack') private readonly stack!: CardStack<BusTicket>;

  private readonly next = async () => {
    // The others may not have come yet.
    if (this.tickets.length < 2) await this.actions.loadMore();
    await this.updateComplete;
    await this.stack.throwTop();
  };

  private readonly renderTicket = (ticket: BusTicket) =>
    html`<ticket-detail .ticket=${ticket} .left=${this.left} .next=${this.next} .afterRide=${this.afterRide}></ticket-detail>`;

  override render() {
    return html`
      <card-stack
        .items=${this.tickets}
        .key=${numberOf}
        .card=${this.renderTicket}
        @card-throw=${({ detail }: CustomEvent<BusTicket>) => this.actions.putAway(detail)}
      ></card-stack>
      ${this.usage ? html`<ticket-usage .markup=${this.usage}></ticket-usage>` : nothing}
    `;
  }
}
