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

const DAY = 24 * 60;
const NOON = DAY / 2;
const NO_BUS = '暂无车辆信息';

/** Minutes from midnight to "6:05", more than a day's for "24:30"; NaN for "--". */
function minutesOf(clock = ''): number {
  const [hours = Number.NaN, minutes = Number.NaN] = clock.split(':').map(Number);
  return 60 * hours + minutes;
}

/** Why no bus comes, from the line's hours. */
function reasonForNone({ firstBus, lastBus }: BusLine, clock: string): string | undefined {
  const [first, last, now] = [minutesOf(firstBus), minutesOf(lastBus), minutesOf(clock)];
  // Past midnight the line still runs by the hours of the day before.
  const end = last < first ? last + DAY : last;
  if ([now, now + DAY].some((time) => !(time < first) && time <= end)) return undefined;
  // In the morning nobody waits for a line that starts in the afternoon, nor is it over in the evening.
  const isLate = first >= NOON;
  if (now < first && (!isLate || now > NOON)) return '首班车未发出';
  return !(last >= now) && (!isLate || now < NOON) ? NO_BUS : undefined;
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
