import { spentTicketList } from '../../contract/tickets';
import { setTicketManners } from '../../domain/tickets/setTicketManners';
import { startSpentTicketsPage } from '../../domain/tickets/startSpentTicketsPage';
import { readSpentTicket } from '../../domain/tickets/TicketEntry';
import { startPurchasePage } from './startPurchasePage';

setTicketManners(10_000);

const used = new URLSearchParams(location.search).getAll('usedstate');
if (String(used) === '1') startSpentTicketsPage({ call: spentTicketList, read: readSpentTicket });
else startPurchasePage();
