import { GoodsType } from '../../contract/goods';
import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { ExtractedSkuPlace, SKUPlace } from '../places/shopPlaces';

/** The goods whose page is shown, and the values that are chosen there at the start, "12:34;13:57". */
export const shownGoods = textHandOver('daefho3yfefenfea893', 'phone');
export const chosenValues = textHandOver('23daeff3aefsvfe4af893', 'phone');

/** What this page was opened for. Who comes from a chat comes without a page before: the address names the goods. */
export function openedGoods(): { id: string; values: string } {
  const id = new URLSearchParams(location.search).get('spuid');
  return id
    ? { id, values: '' }
    : { id: shownGoods.openedFor() ?? '', values: chosenValues.openedFor() ?? '' };
}

/** Opens the page of goods. */
export function openGoods(id: string, values = '', type = 0): void {
  shownGoods.leave(id);
  // Also without any: those of the goods before must not stay.
  chosenValues.leave(values);
  goToPlace(type === GoodsType.offline ? ExtractedSkuPlace : SKUPlace);
}
