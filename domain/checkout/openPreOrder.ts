import { goToPlace } from '../../framework/page/moduleLoader';
import { isRecord } from '../../framework/runtime/isRecord';
import type { Place } from '../../framework/runtime/places/places';
import { handOver, textHandOver } from '../../framework/runtime/store/handOver';
import { parseObject } from '../../framework/runtime/store/localStore';
import { ExtractedPreOrderPlace, PreOrderPlace } from '../places/shopPlaces';

/** What the city has settled. Some pages leave its whole reply. */
export const settledBody = (left: Readonly<Record<string, unknown>>): object =>
  isRecord(left.BODY) ? left.BODY : left;

/** What the city said that an order would be and cost. */
export const settledOrder = handOver('temporderji111dkjaf', 'user', settledBody);
/** "1" when the goods come from the cart, and leave it with the order. */
export const cleansCart = textHandOver('del432djflaj', 'user');

function open(place: Place, reply: string, isFromCart = false): void {
  settledOrder.leave(parseObject(reply) ?? {});
  cleansCart.leave(isFromCart ? '1' : '');
  goToPlace(place);
}

/** Opens the page where an order is confirmed; without an address for goods that are fetched in a shop. */
export const openPreOrder = (reply: string, isOffline = false) =>
  open(isOffline ? ExtractedPreOrderPlace : PreOrderPlace, reply);

export const openPreOrderFromCart = (reply: string) => open(PreOrderPlace, reply, true);
