import { handOver } from '../../../framework/runtime/store/handOver';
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

/** The address that is being changed. Left by the route start page; taken by the place search or the rename page. */
export const editedSavedAddress = handOver(
  EDITED_ADDRESS_KEY,
  'phone',
  (address) => address as object as SavedAddress,
);

/** Ends the editing of a saved address with this change; does nothing when none is being edited. */
export function changeSavedAddress(change: (address: SavedAddress) => Partial<SavedAddress>): void {
  const edited = editedSavedAddress.take();
  if (edited) replaceEntry(SAVED_ADDRESSES_KEY, edited, { ...edited, ...change(edited) });
}
