import { readLocalList } from '../../../framework/runtime/store/localStore';
import { ROUTE_HISTORY_KEY } from '../storeKeys';
import type { ChosenPlace } from './chosenPlace';
import { putEntryFirst } from './entries';
import { isOwnPosition, OWN_POSITION, readWay, type Way, wayValues } from './Way';

const isNamed = ({ start, end }: Way): boolean =>
  [start.name, end.name].every((name) => name && name !== 'null');

/** The ways that were planned, the newest first. */
export const waysPlanned = (): Way[] => readLocalList(ROUTE_HISTORY_KEY).map(readWay).filter(isNamed);

/** Next time the user may be elsewhere. */
const unplaced = (place: ChosenPlace): ChosenPlace => (isOwnPosition(place) ? OWN_POSITION : place);

export function rememberWay(way: Way): void {
  if (!isNamed(way)) return;
  const values = Object.entries(wayValues({ start: unplaced(way.start), end: unplaced(way.end) }));
  putEntryFirst(ROUTE_HISTORY_KEY, Object.fromEntries(values.filter(([, value]) => value)));
}
