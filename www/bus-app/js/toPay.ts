import { startPurchasePage } from '../../../bus-app/toPay/startPurchasePage';
import { userTicketList } from '../../../contract/olderTickets';
import { readOlderTicket } from '../../../domain/tickets/olderTicket';
import { setOlderTicketManners } from '../../../domain/tickets/setOlderTicketManners';
import { postPage } from '../../../framework/server/postPage';
import { olderTicketShop } from './olderTicketShop';
import { startInOlderDocument } from './startInOlderDocument';

const usable: { STATE: 1 | '2' } = { STATE: 1 };

startInOlderDocument(() => {
  setOlderTicketManners();
  startPurchasePage(
    olderTicketShop,
    (page, quiet) => postPage(userTicketList, usable, page, readOlderTicket, undefined, quiet),
    // Each ticket is an entry of its own, also those that have not come yet.
    (_, total) => total,
  );
});
