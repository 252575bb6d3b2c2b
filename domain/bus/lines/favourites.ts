import { fire } from '../../../framework/runtime/eventBus';
import { RecordEvent } from '../../../framework/runtime/events';
import { readLocalList, writeLocal } from '../../../framework/runtime/store/localStore';
import { toast } from '../../../framework/runtime/toast';
import { number, text } from '../../../framework/server/sent';
import { claimBusDataVersion } from '../busData';
import { FAVOURITE_LINES_KEY } from '../storeKeys';
import { type BusLine, lineAddress, lineKey } from './BusLine';

type FavouriteRecord = Record<string, unknown>;

/** The stored form; the order of the keys is part of it. */
function recordOf(line: BusLine, stored: FavouriteRecord = {}): FavouriteRecord {
  // A page that doesn't know the times or the fare leaves those of another page.
  return {
    SUBROUTE_ID: line.id,
    SUBROUTE_NAME: line.name,
    BUS_START_STATION: line.from,
    BUS_END_STATION: line.to,
    START_TIME: (line.firstBus ?? stored.START_TIME) || '--',
    END_TIME: (line.lastBus ?? stored.END_TIME) || '--',
    PRICE: line.fare ?? stored.PRICE ?? '',
    TYPE: line.direction,
    GOTO_URL: stored.GOTO_URL ?? lineAddress(line),
  };
}

const lineOf = (record: FavouriteRecord): BusLine => ({
  id: number(record.SUBROUTE_ID),
  name: text(record.SUBROUTE_NAME),
  direction: number(record.TYPE),
  from: text(record.BUS_START_STATION),
  to: text(record.BUS_END_STATION),
  firstBus: text(record.START_TIME),
  lastBus: text(record.END_TIME),
  fare: text(record.PRICE),
});

const keyOf = (record: FavouriteRecord): string => lineKey(lineOf(record));

/** A line that older versions have stored under two names counts once. */
const stored = () => [
  ...new Map(readLocalList(FAVOURITE_LINES_KEY).map((record) => [keyOf(record), record])).values(),
];
const store = (records: FavouriteRecord[]) => writeLocal(FAVOURITE_LINES_KEY, JSON.stringify(records));
const recordLine = (eventId: string, { id }: BusLine) => fire(new RecordEvent(eventId, { LINE: String(id) }));

/** The favourite lines, the oldest first. */
export const favouriteLines = (): BusLine[] =>
  stored()
    .map(lineOf)
    .filter(({ id }) => id);

/** The keys of the favourite lines: whoever shows stars asks once for all of them. */
export const favouriteKeys = (): Set<string> => new Set(stored().map(keyOf));

/** Brings the stored records of those of the lines that are favourites up to date. */
export function refreshFavourites(lines: BusLine[]): void {
  const byKey = new Map(lines.map((line) => [lineKey(line), line]));
  const before = stored();
  const after = before.map((record) => {
    const line = byKey.get(keyOf(record));
    return line ? recordOf(line, record) : record;
  });
  if (JSON.stringify(after) !== JSON.stringify(before)) store(after);
}

/** Stars the line, or takes its star away, and says so. Gives whether it is a favourite now. */
export function toggleFavourite(line: BusLine): boolean {
  const key = lineKey(line);
  const before = stored();
  const others = before.filter((record) => keyOf(record) !== key);
  const isNew = others.length === before.length;
  store(isNew ? [...before, recordOf(line)] : others);
  if (isNew) claimBusDataVersion();
  recordLine(isNew ? 'bus_line_fav' : 'bus_line_unfav', line);
  toast(isNew ? '收藏成功' : '取消收藏');
  return isNew;
}
