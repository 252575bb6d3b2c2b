import type { NearbyLine, NearbyStation, StationLine } from '../../../contract/bus';
import { type Course, courses } from './courses';
import { fareText } from './lineReplies';
import { lines } from './lines';
import { type MapPlace, metresBetween, type Point, places } from './places';
import { stationFound } from './search';
import { nextBus } from './vehicles';

const NEARBY_METRES = 2000;
const NEARBY_STATIONS = 8;

/** Each line at a place as a reply tells it, in direction 1 and, unless it is a loop, in direction 2. */
function linesAt<Told>(place: MapPlace, now: Date, tell: (course: Course, stopsAway: number) => Told) {
  const told = (course: Course) => {
    const stop = course.stops.findIndex(({ name }) => name === place.name);
    return tell(course, nextBus(course, stop, now));
  };
  return lines
    .filter(({ stations }) => stations.includes(place.name))
    .map((line) => courses.filter((course) => course.line === line).map(told));
}

const stationLine = ({ line, type, first, last, stops }: Course, stopsAway: number): StationLine => ({
  SUB_ROUTEID: line.id,
  BUS_NAME: line.name,
  TYPE: type,
  BUS_START_STATION: stops[0]!.name,
  BUS_END_STATION: stops.at(-1)!.name,
  NOWBUS_STOP: stopsAway,
  STARTTIME: first,
  ENDTIME: last,
  PRICE_NOTE: fareText(line),
});

const nearbyLine = ({ line, type, stops }: Course, stopsAway: number): NearbyLine => ({
  SUBROUTE_ID: line.id,
  SUBROUTE_NAME: line.name,
  TYPE: type,
  STOP_NBR: stopsAway,
  BUS_START_STATION: stops[0]!.name,
  BUS_END_STATION: stops.at(-1)!.name,
});

export const stationLines = (place: MapPlace, now: Date) =>
  linesAt(place, now, stationLine).map(([up = {}, down = {}]) => ({ UPBUSESINFO: up, DOWNBUSESINFO: down }));

export const stationsAround = (point: Point, now: Date): NearbyStation[] =>
  places
    .map((place) => ({ place, metres: metresBetween(place, point) }))
    .filter(({ metres }) => metres <= NEARBY_METRES)
    .sort((a, b) => a.metres - b.metres)
    .slice(0, NEARBY_STATIONS)
    .map(({ place }) => ({
      ...stationFound(place),
      LINES: linesAt(place, now, nearbyLine).map(([up, down]) => ({ BUSES_UP: up, BUSES_DOWN: down })),
    }));
