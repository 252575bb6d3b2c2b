import { type Arrival, arrival, lineArrival } from '../../domain/bus/lines/arrival';
import type { BusLine } from '../../domain/bus/lines/BusLine';
import { timeText } from '../../framework/runtime/texts/serverTime';
import type { LiveInfo } from './LineInfo';

/** What stands in one of the three panels. */
export interface NextBus extends Arrival {
  /** Metres from the reference station; missing when unknown. */
  metres?: number;
  /** No bus is named, only why there is none. */
  isWaiting?: true;
}

const NOON = '12:00';
const NO_BUS = '暂无车辆信息';

/** Why no bus comes, from the line's hours. Times are compared as texts, "06:05". */
function reasonForNone({ firstBus = '--', lastBus = '--' }: BusLine, now: string): string | undefined {
  // A line that starts in the afternoon runs past midnight.
  const runsByDay = firstBus < NOON;
  if (lastBus < now && (runsByDay || now < NOON)) return NO_BUS;
  if (firstBus > now && (runsByDay || now > NOON)) return '首班车未发出';
  return undefined;
}

/** The next buses at the reference station, three at most. */
export function nextBuses(live: LiveInfo, line: BusLine, hasMarkers: boolean, now: Date): NextBus[] {
  if (!live.coming.length) {
    const clock = timeText(now, 'HH:mm');
    const text = reasonForNone(line, clock) ?? (hasMarkers ? '等待发车' : NO_BUS);
    return [{ text, isWaiting: true }];
  }
  const buses: NextBus[] = live.coming.slice(0, 3).map(({ stationsAway, metres }) => {
    const words = arrival(stationsAway, lineArrival);
    return words.stations !== undefined && metres ? { ...words, metres } : words;
  });
  return hasMarkers ? buses : [{ text: NO_BUS, isWaiting: true }, ...buses.slice(1)];
}
