import { userTicketList } from '../../contract/tickets';
import { startSpentTicketsPage } from '../../domain/tickets/startSpentTicketsPage';
import { readSpentTicket } from '../../domain/tickets/TicketEntry';

startSpentTicketsPage({
  call: userTicketList,
  own: { STATE: '2' as const },
  read: ({ CNO, PRICE, STATE }) => readSpentTicket({ CNO, TICKET_PRICE: PRICE, TICKET_STATE: STATE }),
  pageSize: 16,
});
