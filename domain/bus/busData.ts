import { readLocal, removeLocal, writeLocal } from '../../framework/runtime/store/localStore';
import { BUS_DATA_KEYS, BUS_DATA_VERSION_KEY } from './storeKeys';

/** Raise it when stored bus data can no longer be read: everybody then starts without. */
const VERSION = '1.0';

/** Removes bus data of another version. Runs before a bus page reads anything. */
export function dropOutdatedBusData(): void {
  if (readLocal(BUS_DATA_VERSION_KEY) === VERSION) return;
  BUS_DATA_KEYS.forEach(removeLocal);
  writeLocal(BUS_DATA_VERSION_KEY, VERSION);
}

/** Lets data that is written before the first bus page opens outlive its check. */
export function claimBusDataVersion(): void {
  if (!readLocal(BUS_DATA_VERSION_KEY)) writeLocal(BUS_DATA_VERSION_KEY, VERSION);
}
