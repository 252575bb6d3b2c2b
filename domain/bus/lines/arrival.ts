import { StopsAway } from '../../../contract/bus';

/** After so long without news a bus is elsewhere. */
export const BUS_NEWS_LASTS = 60_000;

/** Nobody must run for a bus that was there ten minutes ago. */
export function forgetBuses(buses: readonly { stationsAway: number }[]): void {
  for (const bus of buses) bus.stationsAway = StopsAway.unknown;
}

/** What a page says instead of a number of stations, by the number that the server sends. */
export interface ArrivalWords {
  [stationsAway: number]: string | undefined;
  /** For all other numbers below 0. */
  negative?: string;
}

export const homeArrival: ArrivalWords = {
  [StopsAway.here]: '已到站',
  [StopsAway.entering]: '即将到站',
  [StopsAway.unknown]: '',
};
export const stationArrival: ArrivalWords = {
  [StopsAway.here]: '已经到站',
  [StopsAway.entering]: '即将到站',
  negative: '暂无车辆信息',
};
export const lineArrival: ArrivalWords = { ...stationArrival, [StopsAway.entering]: '即将进站' };

export interface Arrival {
  /** Stations until the bus is there; missing when words say it. */
  stations?: number;
  text: string;
}

/** Where the next bus is, in the words of a page. */
export function arrival(stationsAway: number, words: ArrivalWords): Arrival {
  const known = words[stationsAway] ?? (stationsAway < 0 ? words.negative : undefined);
  return known === undefined ? { stations: stationsAway, text: '站' } : { text: known };
}
