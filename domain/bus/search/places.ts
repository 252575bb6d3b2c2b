import { searchBus } from '../../../contract/bus';
import { ask } from '../../../framework/server/post';
import { list, number, text } from '../../../framework/server/sent';
import { placeIcon } from '../../../framework/widgets/icons/icons';
import type { FetchedPage } from '../../../framework/widgets/lists/PagedRows';
import { readHistory } from './history';
import type { SearchRow } from './SearchView';

/** A place as the histories keep it. */
export interface MapPlace {
  NAME: string;
  IMGURL: string;
  LOCATION: { lng: string | number; lat: string | number };
}

export interface PlaceRow extends SearchRow {
  place: MapPlace;
}

const rowOf = (place: MapPlace, heading: string): PlaceRow => ({
  name: place.NAME,
  icon: placeIcon,
  heading,
  place,
});

export const placeHistory = (key: string): PlaceRow[] =>
  readHistory<MapPlace>(key)
    .filter(({ LOCATION }) => LOCATION)
    .map((place) => rowOf(place, '搜索历史'));

/**
 * The stations whose names contain the text: 16 at first, then 8 at a time. Some pages send the page's number
 * and size as texts.
 */
export async function findStations(
  name: string,
  pageIndex: number,
  sent: (value: number) => string | number,
  quiet: boolean,
): Promise<FetchedPage<PlaceRow> | undefined> {
  const [page, size] = pageIndex === 1 ? [1, 16] : [pageIndex + 1, 8];
  const reply = await ask(
    searchBus,
    { IMPORT: name, PAGE_INDEX: sent(page), PAGE_CAPACITY: sent(size) },
    { cancelPrevious: true, quiet },
  );
  if (!reply) return undefined;
  const places = list(reply.body.STATION_LIST).map((station) => ({
    NAME: text(station.NAME),
    IMGURL: 'icon-station',
    LOCATION: { lng: number(station.LONGITUDE), lat: number(station.LATITUDE) },
  }));
  return { items: places.map((place) => rowOf(place, '车站')), total: number(reply.body.STATION_COUNT) };
}
