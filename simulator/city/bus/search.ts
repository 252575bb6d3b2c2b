import type { BusSearchBody, StationFound } from '../../../contract/bus';
import { type PageAsked, pageOf } from '../pageOf';
import { lines } from './lines';
import { type MapPlace, places, positionOf } from './places';

/** A station as a place, whatever the side of the street. */
export const stationFound = (place: MapPlace): StationFound => ({
  NAME: place.name,
  ID: `${place.number}0`,
  ...positionOf(place),
});

/** What has the text in its name; names that begin with it come first, the shorter the sooner. */
function matches<Entry>(list: Entry[], text: string, nameOf: (entry: Entry) => string): Entry[] {
  const rank = (entry: Entry) => (nameOf(entry).startsWith(text) ? 0 : 100) + nameOf(entry).length;
  return list.filter((entry) => nameOf(entry).includes(text)).sort((a, b) => rank(a) - rank(b));
}

export function search(typed: string, asked: PageAsked): BusSearchBody {
  const text = typed.trim().toUpperCase();
  if (!text) return { BUS_COUNT: 0, STATION_COUNT: 0, BUS_LIST: [], STATION_LIST: [] };
  // Line 12 is found as "12路" too.
  const linesFound = matches(lines, text, ({ name }) => (/^\d+$/.test(name) ? `${name}路` : name));
  const placesFound = matches(places, text, ({ name }) => name);
  return {
    BUS_COUNT: linesFound.length,
    STATION_COUNT: placesFound.length,
    BUS_LIST: pageOf(linesFound, asked).map(({ name, id }) => ({ NAME: name, ID: id })),
    STATION_LIST: pageOf(placesFound, asked).map(stationFound),
  };
}
