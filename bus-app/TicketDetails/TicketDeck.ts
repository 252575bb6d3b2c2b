import { TicketState } from '../../contract/tickets';
import { type BusTicket, readBusTicket, renewTicket } from '../../domain/tickets/BusTicket';
import type { OpenedTickets } from '../../domain/tickets/openedTickets';
import { Poller, type Question } from '../../framework/page/Poller';
import { appSession, userBean } from '../../framework/runtime/store/session';
import { isLoginRefusal } from '../../framework/server/failures';
import type { CallOptions } from '../../framework/server/post';
import { list, number, text } from '../../framework/server/sent';
import { PAGE_SIZE, type TicketCalls, ticketCalls } from './ticketCalls';

/** As many as lie in sight: then it is time for more. */
const FEW = 3;

const serves = ({ state }: BusTicket): boolean => state === TicketState.unused;

/** Those that serve come first. */
const inOrder = (tickets: readonly BusTicket[]): BusTicket[] => [
  ...tickets.filter(serves),
  ...tickets.filter((ticket) => !serves(ticket)),
];

/** The tickets on the screen. Knows which lies on top, and hears when a reader has taken it. */
export class TicketDeck {
  /** The one on top comes first. */
  tickets: readonly BusTicket[] = [];
  /** How many still serve, on this phone or not. */
  left = 0;
  /** Markup. */
  usage = '';

  /** The numbers of all that ever lay here. What was put away stays away, whatever a late answer says. */
  private readonly known = new Set<string>();
  private owner = '';
  private loading?: Promise<boolean>;
  private readonly watch: Poller;

  constructor(
    private readonly opened: OpenedTickets | undefined,
    /** Hears of every change. */
    private readonly show: () => void,
    private readonly calls: TicketCalls = ticketCalls,
  ) {
    this.watch = new Poller((question) => this.look(question), {
      everyMs: calls.everyMs,
      // Who stands at a reader needs the code, and no word about a weak network.
      onFailure: (failure) => !isLoginRefusal(failure),
    });
  }

  /** Gives itself when there is something to show, null when not, and undefined without an answer. */
  async load(): Promise<this | null | undefined> {
    const { opened } = this;
    if (!opened) return null;
    // Whoever is asked to log in anew keeps the tickets that are here. They are nobody else's.
    if (this.tickets.length && ['', this.owner].includes(userBean.USER_ID)) return this;
    this.forget();
    const hasAnswer = await ('CNO' in opened ? this.loadOne(opened.CNO) : this.loadMore());
    if (!hasAnswer) return undefined;
    this.watch.restart(this.calls.everyMs);
    return this.tickets.length ? this : null;
  }

  /** Takes the top ticket away: one that was taken here for good, another to the end. */
  putAway({ number }: BusTicket): void {
    const thrown = this.tickets.find((ticket) => ticket.number === number);
    const others = this.tickets.filter((ticket) => ticket !== thrown);
    const isTaken = !thrown || (thrown.hasServed && !serves(thrown));
    this.tickets = isTaken ? inOrder(others) : [...others, thrown];
    this.show();
    this.watch.restart();
    if (this.tickets.length < Math.min(FEW, this.left)) this.loadMore({ quiet: true });
  }

  /** Fetches tickets that are not here yet, if the city has more. Gives whether it has answered. */
  loadMore(options?: CallOptions): Promise<boolean> {
    this.loading ??= this.fetchMore(options).finally(() => {
      this.loading = undefined;
    });
    return this.loading;
  }

  private async fetchMore(options?: CallOptions): Promise<boolean> {
    if (!this.opened || !('ORDER_NO' in this.opened)) return true;
    // The city's list gets shorter as tickets are used: new ones may have moved up to a page that was seen. No more
    // pages than that can be full of known ones.
    for (let page = 1; page <= this.known.size / PAGE_SIZE + 1; page++) {
      const body = await this.calls.ofOrder(this.opened.ORDER_NO, page, options);
      if (!body) return false;
      const sent = list(body.LIST).map(readBusTicket);
      const news = sent.filter(
        (ticket) => !this.known.has(ticket.number) && (serves(ticket) || this.calls.showsSpent),
      );
      for (const { number } of sent) this.known.add(number);
      this.tickets = [...this.tickets, ...inOrder(news)];
      this.left = number(body.AVAILABLE_COUNT);
      this.usage ||= text(body.USEAGE);
      if (!this.tickets.length && number(body.RECORD_STATE) === TicketState.refunding) {
        const { GET_TIME, USE_TIME } = body;
        this.tickets = [readBusTicket({ TICKET_STATE: TicketState.refunding, GET_TIME, USE_TIME })];
      }
      this.show();
      if (news.length || sent.length < PAGE_SIZE) break;
    }
    return true;
  }

  private async loadOne(CNO: string): Promise<boolean> {
    const body = await this.calls.single(CNO);
    if (!body) return false;
    this.tickets = [readBusTicket(body)];
    this.usage = text(body.USEAGE);
    return true;
  }

  private forget(): void {
    this.owner = userBean.USER_ID;
    this.tickets = [];
    this.known.clear();
  }

  /** Asks what has become of the ticket on top. */
  private async look(question: Question): Promise<number | undefined> {
    const [top] = this.tickets;
    // Nobody hears anything without a session. The next look comes after the login.
    if (top?.state !== TicketState.unused || !appSession.id) return Number.POSITIVE_INFINITY;
    const now = await this.calls.state(top.number, question);
    if (!now) return undefined;
    this.tickets = this.tickets.map((ticket) =>
      ticket.number === top.number ? renewTicket(ticket, now) : ticket,
    );
    // A single ticket has none behind it.
    if ('ORDER_NO' in this.opened!) this.left = number(now.AVAILABLE_COUNT, this.left);
    this.show();
    return undefined;
  }
}
