import type { BusLine } from '../../domain/bus/lines/BusLine';
import { readServerTime } from '../../framework/runtime/texts/serverTime';
import type { LineStop, Vehicle } from './LineInfo';

/** The buses at one place of the line. */
export interface BusMarker {
  /** Stays with the buses while they move, so that the marker moves too. */
  key: number;
  /** Twice the station's index; one more for the way to the next station. */
  place: number;
  count: number;
  isLastBus: boolean;
}

const HALF_AN_HOUR = 30 * 60_000;

const timeOf = (text: string): number => Number(readServerTime(text) ?? Number.NaN);

/** A bus that reports half an hour after the last departure, or later, is the last one. */
function isLastBus({ time }: Vehicle, { firstBus, lastBus }: BusLine): boolean {
  const since = (departure = '') => timeOf(time) - timeOf(`${time.split(' ')[0]} ${departure}`);
  // A last departure past midnight comes before the first one: a bus that is nearer to that has only begun.
  return since(lastBus) >= HALF_AN_HOUR && !(since(lastBus) > Math.abs(since(firstBus)));
}

/** Where buses are on the line. Those that have left the last station are not on it any more. */
function placesOf(vehicles: Vehicle[], stops: LineStop[]): Map<number, Vehicle[]> {
  const places = new Map<number, Vehicle[]>();
  const indexes = new Map(stops.map(({ serial }, index) => [serial, index]));
  for (const vehicle of vehicles) {
    const index = indexes.get(vehicle.serial);
    if (index === undefined || (index === stops.length - 1 && !vehicle.isAtStation)) continue;
    const place = 2 * index + (vehicle.isAtStation ? 0 : 1);
    places.set(place, [...(places.get(place) ?? []), vehicle]);
  }
  return places;
}

/** Further than this no bus gets between two looks: it is another one. */
const FARTHEST = 8;
let lastKey = 0;

/** The markers for these vehicles, the foremost first. Those that were there before keep their keys. */
export function busMarkers(
  vehicles: Vehicle[],
  stops: LineStop[],
  line: BusLine,
  previous: readonly BusMarker[] = [],
): BusMarker[] {
  const waiting = [...previous];
  const places = [...placesOf(vehicles, stops)].sort(([a], [b]) => b - a);
  return places.map(([place, buses]) => {
    const index = waiting.findIndex((marker) => marker.place <= place && place - marker.place <= FARTHEST);
    const before = waiting[index];
    // Buses keep their order: those ahead of this one have ended their way.
    if (before) waiting.splice(0, index + 1);
    return {
      key: before?.key ?? ++lastKey,
      place,
      count: buses.length,
      isLastBus: buses.some((bus) => isLastBus(bus, line)),
    };
  });
}
