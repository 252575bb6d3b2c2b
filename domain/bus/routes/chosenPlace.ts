import {
  readLocal,
  readLocalObject,
  removeLocal,
  writeLocal,
} from '../../../framework/runtime/store/localStore';
import { text } from '../../../framework/server/sent';

/** A point of a way: a place search hands it to the page below. */
export interface ChosenPlace {
  name: string;
  /** Degrees as texts. */
  longitude: string;
  latitude: string;
}

/** A place has one store key for its name and one for its location. */
interface PlaceKeys {
  name: string;
  location: string;
}

/** What stands under the keys, in the store as in an address. */
export const placeValues = (keys: PlaceKeys, { name, longitude, latitude }: ChosenPlace) => ({
  [keys.name]: name,
  [keys.location]: JSON.stringify({ lng: longitude, lat: latitude }),
});

export function storePlace(keys: PlaceKeys, place: ChosenPlace): void {
  for (const [key, value] of Object.entries(placeValues(keys, place))) writeLocal(key, value);
}

export function forgetPlace(keys: PlaceKeys): void {
  removeLocal(keys.name);
  removeLocal(keys.location);
}

/** Gives the place that was chosen, if one was, and forgets it. */
export function takePlace(keys: PlaceKeys): ChosenPlace | undefined {
  const name = readLocal(keys.name);
  const location = readLocalObject(keys.location);
  forgetPlace(keys);
  return name && location ? { name, longitude: text(location.lng), latitude: text(location.lat) } : undefined;
}
