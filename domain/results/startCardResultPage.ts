import { goToPlace } from '../../framework/page/moduleLoader';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { ECardCenterPlace } from '../places/cardPlaces';
import type { Result } from './Result';
import { type ResultPageOptions, startResultPage } from './startResultPage';

/**
 * Starts the page at the end of an application for a card, or of the report of a lost one. The shell shows no way back:
 * the item in its title bar leads on.
 */
export function startCardResultPage(known: Result, more: Partial<ResultPageOptions> = {}): void {
  setRightItem({ id: 'done', text: '完成' });
  startResultPage({ known, onMenuSelect: () => goToPlace(ECardCenterPlace), ...more });
}
