import type { Address } from '../../contract/addresses';
import { goToPlace } from '../../framework/page/moduleLoader';
import { openFor } from '../../framework/page/openFor';
import { handOver, textHandOver } from '../../framework/runtime/store/handOver';
import type { Sent } from '../../framework/server/sent';
import { AddrChoosePlace, EditAddrPlace, NewAddrPlace } from '../places/cityPlaces';

// These pages close with "addrid=" and the id of the address that was chosen or saved.

/** The address in force, which the choice marks. */
export const markedAddress = textHandOver('addrid222dksjfal', 'user');

export const openAddrChoose = (id: string) => openFor(markedAddress, id, AddrChoosePlace);

/** The address that is edited, as the city sent it. */
export const editedAddress = handOver<Sent<Address>>('lpckkgcj445vcsopkn', 'user', (address) =>
  address.ADDR_ID ? address : undefined,
);

export const openEditAddr = (address: Sent<Address>) => openFor(editedAddress, address, EditAddrPlace);

export const openNewAddr = (): void => goToPlace(NewAddrPlace);
