import { goToPlace } from '../../framework/page/moduleLoader';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { StaffStorePlace } from '../places/shopPlaces';

/** The store whose page is shown. */
export const shownStore = textHandOver('staffstoreid', 'phone');

export function openStaffStore(id: string): void {
  shownStore.leave(id);
  goToPlace(StaffStorePlace);
}
