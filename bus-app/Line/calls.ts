import { busesFromPosition, busesFromStation, type LineDirection, queryLine } from '../../contract/bus';
import { Ajax } from '../../domain/bus/host/Ajax';
import type { HostPosition } from '../../domain/bus/host/Native';
import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { list } from '../../framework/server/sent';
import type { AskedLine } from './LineInfo';

/** Some servers say yes and send nothing when a line does not run in a direction, which is a no. */
export async function askLine({ id, direction }: AskedLine, quiet: boolean) {
  const reply = await Ajax(
    queryLine,
    { SUB_ROUTEID: String(id), BUS_DIRECTION: String(direction), CITY_CODE: textGlobal('citycode') },
    { question: 'line', quiet },
  );
  if (!reply?.ok || list(reply.body.BUS_STATIONS).length) return reply;
  if (!quiet) fire(new ToastEvent('没有找到这个方向的线路'));
  return { ...reply, ok: false };
}

/** Where the buses are, seen from a station or from the station nearest to the user. */
export function askBuses({ id, direction }: AskedLine, from: string | HostPosition, quiet: boolean) {
  const line = { SUBROUTE_ID: id, TYPE: direction as LineDirection };
  if (typeof from === 'string') return Ajax(busesFromStation, { ...line, SAME_ID: from }, { quiet });
  return Ajax(busesFromPosition, { ...line, LONGITUDE: from.longitude, LATITUDE: from.latitude }, { quiet });
}
