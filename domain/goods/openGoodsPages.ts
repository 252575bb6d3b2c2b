import { textHandOver } from '../../framework/runtime/handOver';
import type { Place } from '../../framework/runtime/places';
import { goToPlace } from '../../framework/server/moduleLoader';
import { ExtractedSkuPlace, SKUPlace, StaffStorePlace } from '../places/shopPlaces';

// Pages of the shop that are opened for something: each entry says for what, and the page reads it there.

/** The goods whose page is shown, and the values that are chosen there at the start, "12:34;13:57". */
export const shownGoods = textHandOver('daefho3yfefenfea893', 'phone');
export const chosenValues = textHandOver('23daeff3aefsvfe4af893', 'phone');

function openGoods(place: Place, id: string, values = ''): void {
  shownGoods.leave(id);
  // Also without any: those of the goods before must not stay.
  chosenValues.leave(values);
  goToPlace(place);
}

export const openSkuDetail = (id: string, values?: string) => openGoods(SKUPlace, id, values);
/** For goods that are fetched in a shop. */
export const openExtractedSkuDetail = (id: string, values?: string) =>
  openGoods(ExtractedSkuPlace, id, values);

/** The store whose page is shown. */
export const shownStore = textHandOver('staffstoreid', 'phone');

export function openStore(id: string): void {
  shownStore.leave(id);
  goToPlace(StaffStorePlace);
}
