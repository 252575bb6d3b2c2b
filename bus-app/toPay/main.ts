import { spentTicketList, ticketRecordList } from '../../contract/tickets';
import { setTicketManners } from '../../domain/tickets/setTicketManners';
import { startSpentTicketsPage } from '../../domain/tickets/startSpentTicketsPage';
import { readSpentTicket, readTicketRecord } from '../../domain/tickets/TicketEntry';
import { postPage } from '../../framework/server/postPage';
import { startPurchasePage } from './startPurchasePage';
import { ticketShop } from './TicketShop';

setTicketManners(10_000);

const used = new URLSearchParams(location.search).getAll('usedstate');
if (String(used) === '1') startSpentTicketsPage({ call: spentTicketList, read: readSpentTicket });
else {
  startPurchasePage(ticketShop, (page, quiet) =>
    postPage(ticketRecordList, {}, page, readTicketRecord, undefined, quiet),
  );
}
