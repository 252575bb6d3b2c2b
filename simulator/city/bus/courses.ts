import type { LineDirection } from '../../../contract/bus';
import { type Line, lines, oneWayLines } from './lines';
import { type MapPlace, metresBetween, type Point, placeNamed } from './places';

/** A platform as one line and direction meets it. */
interface Stop extends Point {
  stationId: string;
  name: string;
  serial: number;
  /** From the first stop, along the line. */
  metres: number;
  /** Seconds after the departure from the first stop. */
  arrives: number;
  leaves: number;
}

/** A line in one direction. */
export interface Course {
  line: Line;
  type: LineDirection;
  segment: number;
  /** First and last departure. */
  first: string;
  last: string;
  stops: Stop[];
}

export const METRES_A_SECOND = 7;
const SECONDS_AT_STOP = 20;
const SECONDS_BEFORE_DEPARTURE = 120;
const METRES_TO_KERB = 12;

/** The platform on the right-hand side of a bus that goes from one place to another. */
function platform(place: MapPlace, from: MapPlace, to: MapPlace) {
  const [east, north] = [to.x - from.x, to.y - from.y];
  const alongEast = Math.abs(east) >= Math.abs(north);
  const forward = (alongEast ? east : north) > 0;
  const side = (alongEast ? 1 : 3) + (forward ? 0 : 1);
  const kerb = forward === alongEast ? -METRES_TO_KERB : METRES_TO_KERB;
  return {
    stationId: `${place.number}${side}`,
    x: place.x + (alongEast ? 0 : kerb),
    y: place.y + (alongEast ? kerb : 0),
  };
}

function stopsOf(places: MapPlace[], segment: number): Stop[] {
  const stops: Stop[] = [];
  for (const [index, place] of places.entries()) {
    const before = places[index - 1];
    const last = stops.at(-1);
    const way = before ? metresBetween(before, place) : 0;
    const arrives = last ? last.leaves + way / METRES_A_SECOND : -SECONDS_BEFORE_DEPARTURE;
    stops.push({
      ...platform(place, before ?? place, places[index + 1] ?? place),
      name: place.name,
      serial: segment * 100 + index + 1,
      metres: (last?.metres ?? 0) + way,
      arrives,
      leaves: last ? arrives + SECONDS_AT_STOP : 0,
    });
  }
  return stops;
}

function courseOf(line: Line, type: LineDirection): Course {
  const [first = '', last = ''] = (line.hours[type - 1] ?? '').split('-');
  const places = line.stations.map(placeNamed);
  const segment = line.id * 10 + type;
  return {
    line,
    type,
    segment,
    first,
    last,
    stops: stopsOf(type === 1 ? places : places.reverse(), segment),
  };
}

const isLoop = ({ name, hours }: Line) => hours.length === 1 && !(name in oneWayLines);

export const courses: Course[] = lines.flatMap((line) =>
  line.hours.map((_, index) => courseOf(line, index === 0 ? 1 : 2)),
);

/** A line in the direction asked for; most loops answer for both. */
export const courseFor = (lineId: number, type: number): Course | undefined =>
  courses.find(({ line, type: own }) => line.id === lineId && (own === type || isLoop(line)));

/** Which stop of a course is nearest to a point. */
export function nearestStop({ stops }: Course, point: Point): number {
  const ways = stops.map((stop) => metresBetween(stop, point));
  return ways.indexOf(Math.min(...ways));
}
