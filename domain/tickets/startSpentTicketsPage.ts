import { html } from 'lit';
import type { ApiCall, ListBody, PageParameters } from '../../contract/ApiCall';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import type { Sent } from '../../framework/server/sent';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { appPlaces } from '../places/appPlaces';
import './ETicket';
import type { TicketEntry } from './TicketEntry';
import { ticketHost } from './ticketHost';

interface SpentTicketsOptions<Own extends object, Entry> {
  call: ApiCall<Own & PageParameters, ListBody<Entry>>;
  read: (entry: Sent<Entry>) => TicketEntry;
  own?: Own;
  pageSize?: number;
}

/** Starts a page with the tickets that no longer serve. */
export function startSpentTicketsPage<Own extends object, Entry>(
  options: SpentTicketsOptions<Own, Entry>,
): void {
  setTitle('失效电子票');
  startListPage({
    ...options,
    row: (entry: TicketEntry) => html`<e-ticket .entry=${entry}></e-ticket>`,
    look: 'cards',
    empty: '没有已失效的电子票',
    refreshOnResume: true,
    places: appPlaces,
    host: ticketHost,
  });
}
