import { nothing } from 'lit';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { goToPlace } from '../../framework/server/moduleLoader';
import { ECardCenterPlace } from '../places/cardPlaces';
import { startResultPage } from './startResultPage';

/**
 * Starts the page at the end of an application for a card, or of the report of a lost one. The shell shows no way back:
 * the item in its title bar leads on.
 */
export function startCardResultPage(title: string, note: string): void {
  setRightItem({ id: 'done', text: '完成' });
  startResultPage({
    known: { state: 'success', title, note, buttons: nothing },
    onMenuSelect: () => goToPlace(ECardCenterPlace),
  });
}
