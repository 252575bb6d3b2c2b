import { html } from 'lit';
import { startTicketsPage } from '../../../bus-app/TicketDetails/startTicketsPage';
import '../../../domain/ads/AbsAD';
import { openedOlderTicket } from '../../../domain/tickets/olderTicket';
import { setOlderTicketManners } from '../../../domain/tickets/setOlderTicketManners';
import { textGlobal } from '../../../framework/runtime/globals';
import { text } from '../../../framework/server/sent';
import { olderTicketCalls } from './olderTicketCalls';
import { startInOlderDocument } from './startInOlderDocument';

startInOlderDocument(() => {
  setOlderTicketManners();
  const ORDER_NO = new URLSearchParams(location.search).get('ORDER_NO');
  const CNO = text(openedOlderTicket.openedFor()?.CNO);
  const single = CNO ? { CNO } : undefined;
  const ad = html`<abs-ad
    style="align-self: stretch; margin: 0 calc(30 * var(--px)) calc(40 * var(--px))"
    .slotId=${textGlobal('APP_BRTTICKET_BUY_SUCCESS')}></abs-ad>`;
  startTicketsPage(ORDER_NO ? { ORDER_NO } : single, olderTicketCalls, ad);
});
