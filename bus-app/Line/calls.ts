import { busesFromPosition, busesFromStation, type LineDirection, queryLine } from '../../contract/bus';
import type { HostPosition } from '../../domain/bus/host/Native';
import { textGlobal } from '../../framework/runtime/globals';
import { toast } from '../../framework/runtime/toast';
import { KQException } from '../../framework/server/failures';
import { ask, type CallOptions } from '../../framework/server/post';
import { list } from '../../framework/server/sent';
import type { AskedLine } from './LineInfo';

/** Some servers say yes and send nothing when a line does not run in a direction, which is a no. */
export async function askLine({ id, direction }: AskedLine, options: CallOptions) {
  const reply = await ask(
    queryLine,
    { SUB_ROUTEID: String(id), BUS_DIRECTION: String(direction), CITY_CODE: textGlobal('citycode') },
    options,
  );
  if (!reply?.ok || list(reply.body.BUS_STATIONS).length) return reply;
  const failure = new KQException(queryLine.path, reply.code, '');
  if (!options.quiet && !options.onFailure?.(failure)) toast('没有找到这个方向的线路');
  return { ...reply, ok: false };
}

/** Where the buses are, seen from a station or from the station nearest to the user. */
export function askBuses({ id, direction }: AskedLine, from: string | HostPosition, options: CallOptions) {
  const line = { SUBROUTE_ID: id, TYPE: direction as LineDirection };
  if (typeof from === 'string') return ask(busesFromStation, { ...line, SAME_ID: from }, options);
  return ask(busesFromPosition, { ...line, LONGITUDE: from.longitude, LATITUDE: from.latitude }, options);
}
