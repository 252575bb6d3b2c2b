import { readLocal, readLocalObject, removeLocal, writeLocal } from '../../framework/runtime/localStore';
import { text } from '../../framework/server/sent';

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

export function storePlace(keys: PlaceKeys, { name, longitude, latitude }: ChosenPlace): void {
  writeLocal(keys.name, name);
  writeLocal(keys.location, JSON.stringify({ lng: longitude, lat: latitude }));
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
