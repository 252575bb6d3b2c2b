import { busesFromPosition, busesFromStation, type LineDirection, queryLine } from '../../contract/bus';
import { textGlobal } from '../../framework/runtime/globals';
import { Ajax } from '../Ajax';
import type { HostPosition } from '../host/Native';

/** A line in one direction, as calls name it. */
export interface AskedLine {
  id: number;
  direction: number;
}

export const askLine = ({ id, direction }: AskedLine, quiet: boolean) =>
  Ajax(
    queryLine,
    { SUB_ROUTEID: String(id), BUS_DIRECTION: String(direction), CITY_CODE: textGlobal('citycode') },
    { question: 'line', quiet },
  );

/** Where the buses are, seen from a station or from the station nearest to the user. */
export function askBuses({ id, direction }: AskedLine, from: string | HostPosition, quiet: boolean) {
  const line = { SUBROUTE_ID: id, TYPE: direction as LineDirection };
  if (typeof from === 'string') return Ajax(busesFromStation, { ...line, SAME_ID: from }, { quiet });
  return Ajax(busesFromPosition, { ...line, LONGITUDE: from.longitude, LATITUDE: from.latitude }, { quiet });
}
