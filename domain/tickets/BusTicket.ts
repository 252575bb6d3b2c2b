import { type Ticket, TicketState } from '../../contract/tickets';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text, whole } from '../../framework/server/sent';

/** A ticket for the bus. */
export interface BusTicket {
  /** What people tell it by. */
  number: string;
  /** What a reader reads. */
  code: string;
  state: number;
  /** The day on which it was used, or else the one on which it came. */
  day: string;
  /** Whether it served when it came on the screen: what has become of it since happened before the user's eyes. */
  hasServed: boolean;
}

/** Empty where the city does not say when. */
const dayText = (label: string, time: unknown) =>
  text(time) && label + serverTimeText(text(time), 'yyyy-MM-dd');
const usedText = (time: unknown) => dayText('使用时间：', time);

export function readBusTicket(sent: Sent<Ticket>): BusTicket {
  const state = whole(sent.TICKET_STATE);
  return {
    number: text(sent.CNO),
    code: text(sent.QRCODE_CNO),
    state,
    day: usedText(sent.USE_TIME) || dayText('领取时间：', sent.GET_TIME),
    hasServed: state === TicketState.unused,
  };
}

/** The ticket on the screen with what the city says of it by now. One that was spent never serves again. */
export function renewTicket(shown: BusTicket, { TICKET_STATE, USE_TIME }: Sent<Ticket>): BusTicket {
  if (shown.state !== TicketState.unused) return shown;
  const state = whole(TICKET_STATE, TicketState.unused);
  return { ...shown, state, day: usedText(USE_TIME) || shown.day };
}
