import { goToPlace } from '../../framework/page/moduleLoader';
import type { Place } from '../../framework/runtime/places/places';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { ExtractedPreOrderPlace, PreOrderPlace } from '../places/shopPlaces';

/** What the city said that an order would be and cost: the whole reply, as it came; of a trial only its BODY. */
export const settlementReply = textHandOver('temporderji111dkjaf', 'user');
/** "1" when the goods come from the cart, and leave it with the order. */
export const cleansCart = textHandOver('del432djflaj', 'user');

function open(place: Place, reply: string, isFromCart = false): void {
  settlementReply.leave(reply);
  cleansCart.leave(isFromCart ? '1' : '');
  goToPlace(place);
}

/** Opens the page where an order is confirmed; without an address for goods that are fetched in a shop. */
export const openPreOrder = (reply: string, isOffline = false) =>
  open(isOffline ? ExtractedPreOrderPlace : PreOrderPlace, reply);

export const openPreOrderFromCart = (reply: string) => open(PreOrderPlace, reply, true);
