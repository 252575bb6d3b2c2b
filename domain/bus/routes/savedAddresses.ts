import { readLocalList, writeLocal } from '../../../framework/runtime/store/localStore';
import { pageParameters } from '../pageAddress';
import { SAVED_ADDRESSES_KEY } from '../storeKeys';
import type { ChosenPlace } from './chosenPlace';
import type { SavedAddress } from './editedSavedAddress';
import { removeEntry, replaceEntry } from './entries';
import { readWay } from './Way';

const withoutPlace = (kind: string, text: string, icon: string): SavedAddress => ({
  name: '',
  address: kind,
  default: kind,
  text,
  icon: { left_className: icon, right_className: '' },
  GOTO_URL: `END_ADRESS=${kind}&END_LOACTION_LNG=&END_LOACTION_LAT`,
});

const home = withoutPlace('回家', '设置家的位置', 'icon-myhome');
const work = withoutPlace('上班', '设置公司的位置', 'icon-job');

/** What the user begins with who adds a place. */
export const newAddress = withoutPlace('', '', 'icon-shoucang1');

/** The user's places. Home and work are always among them, even before they have a place. */
export function savedAddresses(): SavedAddress[] {
  const stored = readLocalList(SAVED_ADDRESSES_KEY) as object[] as SavedAddress[];
  const lacks = (address: SavedAddress) => !stored.some((other) => other.default === address.default);
  const addresses = [...stored];
  if (lacks(home)) addresses.unshift(home);
  if (lacks(work)) addresses.splice(1, 0, work);
  if (addresses.length > stored.length) writeLocal(SAVED_ADDRESSES_KEY, JSON.stringify(addresses));
  return addresses;
}

export const hasPlace = (address: SavedAddress): boolean => address.address !== address.default;

export const placeOf = ({ GOTO_URL }: SavedAddress): ChosenPlace =>
  readWay(pageParameters(`?${GOTO_URL}`)).end;

/** Home and work stay, without a place. */
export function deleteAddress(address: SavedAddress): void {
  const { default: kind, icon } = address;
  if (kind) {
    replaceEntry(SAVED_ADDRESSES_KEY, address, {
      ...address,
      name: '',
      address: kind,
      icon: { ...icon, right_className: '' },
      GOTO_URL: `END_ADRESS=${kind}&END_STATION_ID=`,
    });
  } else {
    removeEntry(SAVED_ADDRESSES_KEY, address);
  }
}
