import { takeOpenedTickets } from '../../domain/tickets/openedTickets';
import { setTicketManners } from '../../domain/tickets/setTicketManners';
import { startTicketsPage } from './startTicketsPage';

setTicketManners(6000);
startTicketsPage(takeOpenedTickets());
