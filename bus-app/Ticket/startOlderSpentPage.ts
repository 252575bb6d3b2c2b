import { userTicketList } from '../../contract/olderTickets';
import { readOlderTicket } from '../../domain/tickets/olderTicket';
import { setOlderTicketManners } from '../../domain/tickets/setOlderTicketManners';
import { startSpentTicketsPage } from '../../domain/tickets/startSpentTicketsPage';

/** Starts the page with tickets that no longer serve, for who comes from an older page. */
export function startOlderSpentPage(): void {
  setOlderTicketManners();
  startSpentTicketsPage({ call: userTicketList, own: { STATE: '2' }, read: readOlderTicket, pageSize: 16 });
}
