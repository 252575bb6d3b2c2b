import { readLocalObject, removeLocal, writeLocal } from '../../../framework/runtime/localStore';
import { EDITED_ADDRESS_KEY, SAVED_ADDRESSES_KEY } from '../storeKeys';
import { replaceEntry } from './entries';

/** Home, work or another place that the user goes to often. The order of the keys is part of the record. */
export interface SavedAddress {
  /** What the user calls it; empty until it has a name. */
  name: string;
  /** The place's own name. */
  address: string;
  /** Tells home ("回家") and work ("上班") from the others, where it is empty. */
  default: string;
  /** Asks for a place as long as there is none. */
  text: string;
  /** The right one is empty as long as there is no place. */
  icon: { left_className: string; right_className: string };
  /** The place as the end of a way: a part of the route plans' address. */
  GOTO_URL: string;
}

/** Begins the editing of a saved address, or of a new one; another page ends it. */
export const editAddress = (address: SavedAddress): void =>
  writeLocal(EDITED_ADDRESS_KEY, JSON.stringify(address));

/** Ends the editing of a saved address with this change; does nothing when none is being edited. */
export function changeEditedAddress(change: (address: SavedAddress) => Partial<SavedAddress>): void {
  const edited = readLocalObject(EDITED_ADDRESS_KEY) as SavedAddress | undefined;
  if (!edited) return;
  replaceEntry(SAVED_ADDRESSES_KEY, edited, { ...edited, ...change(edited) });
  removeLocal(EDITED_ADDRESS_KEY);
}
