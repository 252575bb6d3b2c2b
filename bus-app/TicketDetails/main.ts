import { takeOpenedTickets } from '../../domain/tickets/openedTickets';
import { startTicketsPage } from './startTicketsPage';

startTicketsPage(takeOpenedTickets());
