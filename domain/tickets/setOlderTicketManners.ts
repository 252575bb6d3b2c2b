import { setServerManners } from '../../framework/server/serverManners';
import { busManners } from '../bus/busManners';
import { setTicketManners } from './setTicketManners';

/** Older ticket servers are asked as by bus pages. What goes wrong is told as on the pages with tickets. */
export function setOlderTicketManners(): void {
  const manners = busManners();
  setTicketManners(manners.timeoutMs);
  setServerManners({ ...manners, namesNoSession: false });
}
