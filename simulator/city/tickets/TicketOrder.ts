import { randomInt, randomUUID } from 'node:crypto';
import { TicketState } from '../../../contract/tickets';

const VALID_DAYS = 90;

export interface BusTicket {
  /** What people tell it by. */
  number: string;
  /** What a bus reader reads. */
  code: string;
  state: TicketState;
  usedAt?: Date;
}

/** What codes for goods say that they are for: the name and each property. */
export const codeGoods = ({ name, propsName }: { name: string; propsName: string }): string =>
  [name, ...propsName.split(' ')].filter(Boolean).join('-');

/** Tickets for the bus, or codes for goods, that were bought together. */
export class TicketOrder {
  readonly tickets: BusTicket[];
  readonly end: Date;

  constructor(
    readonly orderNo: string,
    /** Of one ticket, in fen. */
    readonly price: number,
    readonly time: Date,
    quantity: number,
    /** What they are for. */
    readonly goods = '公交电子票',
  ) {
    this.end = new Date(time.getTime() + VALID_DAYS * 24 * 3600_000);
    this.tickets = Array.from({ length: quantity }, () => ({
      number: String(randomInt(1e11, 1e12)),
      code: `HLP${randomUUID().replaceAll('-', '').toUpperCase()}`,
      state: TicketState.unused,
    }));
  }

  /** Tickets that nobody used expire by themselves. */
  stateOf({ state }: BusTicket, now: Date): TicketState {
    return state === TicketState.unused && now > this.end ? TicketState.expired : state;
  }

  usable(now: Date): BusTicket[] {
    return this.tickets.filter((ticket) => this.stateOf(ticket, now) === TicketState.unused);
  }
}
