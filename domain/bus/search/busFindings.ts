import { type BusSearchBody, searchBus } from '../../../contract/bus';
import { ask } from '../../../framework/server/post';
import { list, number, type Sent, text } from '../../../framework/server/sent';
import { busIcon, placeIcon } from '../../../framework/widgets/icons/icons';
import { lineAddress, stationAddress } from '../lines/BusLine';
import { lineName } from '../lines/lineName';
import { SEARCH_HISTORY_KEY } from '../storeKeys';
import { addToHistory, readHistory } from './history';
import type { SearchRow } from './SearchView';

/** A line or a station as the search history keeps it. */
interface BusFinding {
  /** The page that shows it, as the host opens it. */
  url: string;
  name: string;
  img_class: 'icon-bus' | 'icon-station';
}

export interface BusRow extends SearchRow {
  finding: BusFinding;
}

export type BusKind = 'Bus' | 'Station';

/** One page of the lines or of the stations that were found, and how many there are in all. */
export interface BusFindings {
  rows: BusRow[];
  total: number;
}

const rowOf = (finding: BusFinding, heading: string): BusRow => ({
  name: finding.name,
  icon: finding.img_class === 'icon-bus' ? busIcon : placeIcon,
  heading,
  finding,
});

function linesOf(body: Sent<BusSearchBody>): BusFindings {
  const rows = list(body.BUS_LIST).map(({ NAME, ID }) => {
    const name = lineName(text(NAME));
    const url = lineAddress({ id: number(ID), name, direction: 2 });
    return rowOf({ url, name, img_class: 'icon-bus' }, '线路');
  });
  return { rows, total: number(body.BUS_COUNT) };
}

function stationsOf(body: Sent<BusSearchBody>): BusFindings {
  const rows = list(body.STATION_LIST).map(({ NAME, ID, LONGITUDE, LATITUDE }) => {
    const name = text(NAME);
    const url = stationAddress({
      id: text(ID),
      name,
      longitude: text(LONGITUDE),
      latitude: text(LATITUDE),
    });
    return rowOf({ url, name, img_class: 'icon-station' }, '车站');
  });
  return { rows, total: number(body.STATION_COUNT) };
}

/** Lines and stations with the text in their names; undefined when no answer came. */
export async function findBuses(
  name: string,
  pageIndex: number,
  pageSize: number,
  quiet: boolean,
): Promise<Record<BusKind, BusFindings> | undefined> {
  const reply = await ask(
    searchBus,
    { IMPORT: name, PAGE_INDEX: String(pageIndex), PAGE_CAPACITY: String(pageSize) },
    { cancelPrevious: true, quiet },
  );
  return reply && { Bus: linesOf(reply.body), Station: stationsOf(reply.body) };
}

export const busHistory = (): BusRow[] =>
  readHistory<BusFinding>(SEARCH_HISTORY_KEY).map((finding) => rowOf(finding, '搜索历史'));

export const rememberFinding = ({ finding }: BusRow): void => addToHistory(SEARCH_HISTORY_KEY, finding);
