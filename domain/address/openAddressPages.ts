import { textHandOver } from '../../framework/runtime/handOver';
import { goToPlace } from '../../framework/server/moduleLoader';
import { AddrChoosePlace, NewAddrPlace } from '../places/cityPlaces';

// Both pages close with "addrid=" and the id of the address that was chosen or added.

/** The address in force, which the choice marks. */
export const markedAddress = textHandOver('addrid222dksjfal', 'user');

export function openAddrChoose(id: string): void {
  markedAddress.leave(id);
  goToPlace(AddrChoosePlace);
}

export const openNewAddr = (): void => goToPlace(NewAddrPlace);
