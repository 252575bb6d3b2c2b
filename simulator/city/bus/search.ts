import type { BusSearchBody, StationFound } from '../../../contract/bus';
import { lines } from './lines';
import { type Place, places, positionOf } from './places';

/** One page of a list, counted from 1. Phones send the numbers as numbers or as texts. */
export function pageOf<Entry>(list: Entry[], index: string | number, capacity: string | number): Entry[] {
  const end = Number(index) * Number(capacity);
  return list.slice(end - Number(capacity), end);
}

/** A station as a place, whatever the side of the street. */
export const stationFound = (place: Place): StationFound => ({
  NAME: place.name,
  ID: `${place.number}0`,
  ...positionOf(place),
});

/** What has the text in its name; names that begin with it come first, the shorter the sooner. */
function matches<Entry>(list: Entry[], text: string, nameOf: (entry: Entry) => string): Entry[] {
  const rank = (entry: Entry) => (nameOf(entry).startsWith(text) ? 0 : 100) + nameOf(entry).length;
  return list.filter((entry) => nameOf(entry).includes(text)).sort((a, b) => rank(a) - rank(b));
}

export function search(typed: string, index: string | number, capacity: string | number): BusSearchBody {
  const text = typed.trim().toUpperCase();
  if (!text) return { BUS_COUNT: 0, STATION_COUNT: 0, BUS_LIST: [], STATION_LIST: [] };
  // Line 12 is found as "12路" too.
  const linesFound = matches(lines, text, ({ name }) => (/^\d+$/.test(name) ? `${name}路` : name));
  const placesFound = matches(places, text, ({ name }) => name);
  return {
    BUS_COUNT: linesFound.length,
    STATION_COUNT: placesFound.length,
    BUS_LIST: pageOf(linesFound, index, capacity).map(({ name, id }) => ({ NAME: name, ID: id })),
    STATION_LIST: pageOf(placesFound, index, capacity).map(stationFound),
  };
}
