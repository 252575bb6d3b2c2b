import { html } from 'lit';
import { TicketState } from '../../contract/tickets';
import type { BusTicket } from '../../domain/tickets/BusTicket';
import '../../domain/tickets/ETicket';
import '../../domain/tickets/TicketDetail';
import type { TicketEntry } from '../../domain/tickets/TicketEntry';
import '../../framework/widgets/lists/CardStack';
import type { CardStack } from '../../framework/widgets/lists/CardStack';
import type { Section } from './Section';

const ticket = (number: string, state: TicketState = TicketState.unused): BusTicket => ({
  number,
  code: `HLP${number}`,
  state,
  day: '领取时间：2024-06-05',
  hasServed: true,
});
const tickets = [ticket('822404298853'), ticket('822404298854'), ticket('822404298855')];

const entry: TicketEntry = { name: '公交电子票', price: 2_00, left: 3, opens: { CNO: '822404298853' } };

/** The card that was thrown comes to the end. */
function throwCard({ target }: Event): void {
  const stack = target as CardStack<BusTicket>;
  const [thrown, ...others] = stack.items;
  stack.items = [...others, thrown!];
}

export const busTickets: Section = {
  title: '电子票',
  content: html`
    <style>
      card-stack {
        margin: calc(20 * var(--px)) calc(30 * var(--px)) calc(60 * var(--px));
      }
    </style>
    <h3>card-stack</h3>
    <card-stack
      .items=${tickets}
      .card=${(each: BusTicket) => html`<ticket-detail .ticket=${each} .left=${3}></ticket-detail>`}
      @card-throw=${throwCard}
    ></card-stack>
    <h3>ticket-detail</h3>
    <div class="card"><ticket-detail .ticket=${ticket('822404298856', TicketState.used)} .left=${2}></ticket-detail></div>
    <div class="card">
      <ticket-detail .ticket=${{ ...ticket('', TicketState.frozen), hasServed: false }}></ticket-detail>
    </div>
    <h3>e-ticket</h3>
    <div class="card"><e-ticket .entry=${entry}></e-ticket></div>
    <div class="card"><e-ticket .entry=${{ ...entry, spent: '已过期' }}></e-ticket></div>
  `,
};
