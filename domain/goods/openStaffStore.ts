import { openFor } from '../../framework/page/openFor';
import { textHandOver } from '../../framework/runtime/store/handOver';
import { StaffStorePlace } from '../places/shopPlaces';

/** The store whose page is shown. */
export const shownStore = textHandOver('staffstoreid', 'phone');

export const openStaffStore = (id: string) => openFor(shownStore, id, StaffStorePlace);
