import { type Course, courses } from './courses';
import { metresBetween, type Point } from './places';

export interface Ride {
  course: Course;
  /** Which stops of the course. */
  from: number;
  to: number;
}

/** A way by bus, with the walks between its rides left to whoever tells it. */
export interface Plan {
  rides: Ride[];
  stops: number;
  seconds: number;
}

const WALK_TO_STOP = 1000;
const WALK_TO_CHANGE = 300;
/** For each minute between two buses: who comes by chance waits half the interval. */
const SECONDS_OF_WAIT = 30;

/** People walk a metre a second, corners and lights included. */
const walk = metresBetween;

/** Where people change: everywhere two lines stop near each other. */
const changes = courses.flatMap((first) =>
  courses
    .filter((second) => second.line !== first.line)
    .flatMap((second) =>
      first.stops.flatMap((stop, off) =>
        second.stops.flatMap((next, on) =>
          metresBetween(stop, next) <= WALK_TO_CHANGE ? [{ first, off, second, on }] : [],
        ),
      ),
    ),
);

const stopsNear = ({ stops }: Course, point: Point): number[] =>
  [...stops.keys()].filter((stop) => metresBetween(stops[stop]!, point) <= WALK_TO_STOP);

function timed(rides: Ride[], start: Point, end: Point): Plan {
  let seconds = 0;
  let at = start;
  for (const { course, from, to } of rides) {
    const [on, off] = [course.stops[from]!, course.stops[to]!];
    seconds += walk(at, on) + course.line.every * SECONDS_OF_WAIT + off.arrives - on.leaves;
    at = off;
  }
  const stops = rides.reduce((sum, { from, to }) => sum + to - from, 0);
  return { rides, stops, seconds: seconds + walk(at, end) };
}

/** The quickest plans first, without those that another one beats with the same lines or fewer. */
function worthwhile(plans: Plan[]): Plan[] {
  const kept: Plan[] = [];
  for (const plan of plans.sort((a, b) => a.seconds - b.seconds)) {
    const uses = (ride: Ride) => plan.rides.some((own) => own.course.line === ride.course.line);
    if (!kept.some((quicker) => quicker.rides.every(uses))) kept.push(plan);
  }
  return kept;
}

/** The sensible ways with at most one change on the courses that run, the quickest first. */
export function findPlans(start: Point, end: Point, runs: (course: Course) => boolean): Plan[] {
  const running = courses.filter(runs);
  const boarding = new Map(running.map((course) => [course, stopsNear(course, start)]));
  const leaving = new Map(running.map((course) => [course, stopsNear(course, end)]));
  const boardingBefore = (course: Course, off: number) =>
    (boarding.get(course) ?? [])
      .filter((from) => from < off)
      .map((from): Ride => ({ course, from, to: off }));
  const leavingAfter = (course: Course, on: number) =>
    (leaving.get(course) ?? []).filter((to) => to > on).map((to): Ride => ({ course, from: on, to }));

  const direct = running.flatMap((course) =>
    boarding.get(course)!.flatMap((from) => leavingAfter(course, from).map((ride) => [ride])),
  );
  const changing = changes.flatMap(({ first, off, second, on }) =>
    boardingBefore(first, off).flatMap((ride) => leavingAfter(second, on).map((next) => [ride, next])),
  );

  const plans = worthwhile([...direct, ...changing].map((rides) => timed(rides, start, end)));
  const longest = Math.min(walk(start, end), 2 * (plans[0]?.seconds ?? 0));
  return plans.filter(({ seconds }) => seconds <= longest);
}
