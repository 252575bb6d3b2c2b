/*
 * Turns the plans found between two points into the replies that a phone shows, step by step.
 * Plans come from the courses in service, or from all courses if those give none, and are then
 * sorted by the effort asked for. Walks are worked out here from the gaps between the rides.
 */
import { type RoutePlan, type RouteStep, StepType } from '../../../contract/bus';
import { metresBetween, type Point } from './places';
import { findPlans, type Plan, type Ride } from './plans';
import { isServed, nextBus } from './vehicles';

/** Shorter ways, such as the one across a street, are no step of their own. */
const SHORTEST_WALK = 60;

/**
 * The stops of a course fit this shape too, so walks can join them to the two unnamed end points.
 */
interface Spot extends Point {
  name: string;
}

function walkStep(from: Spot, to: Spot): RouteStep[] {
  const metres = metresBetween(from, to);
  // An empty array lets the caller spread the result without a check. Longer ways are rounded to
  // ten metres: 128 reads 130.
  if (metres < SHORTEST_WALK) return [];
  return [
    {
      STEP_TYPE: StepType.walk,
      STEP_START_NAME: from.name,
      STEP_END_NAME: to.name,
      BUS_NAMES: `步行${Math.round(metres / 10) * 10}米`,
      BUS_STOP_NUM: 0,
    },
  ];
}

/**
 * From stop 2 to stop 5 counts as 3 stops but lists 4 stations, hence the to + 1 in the slice.
 */
const rideStep = ({ course, from, to }: Ride): RouteStep => ({
  STEP_TYPE: StepType.ride,
  STEP_START_NAME: course.stops[from]!.name,
  STEP_END_NAME: course.stops[to]!.name,
  BUS_NAMES: course.line.name,
  BUS_STOP_NUM: to - from,
  SUB_ROUTE_ID: course.line.id,
  SUB_TYPE: course.type,
  STATIONS: course.stops
    .slice(from, to + 1)
    .map((stop) => ({ STATION_ID: stop.stationId, STATION_NAME: stop.name })),
  start_time: course.first,
  end_time: course.last,
});

function stepsOf(rides: Ride[], start: Point, end: Point): RouteStep[] {
  const steps: RouteStep[] = [];
  let at: Spot = { ...start, name: '起点' };
  for (const ride of rides) {
    const { stops } = ride.course;
    steps.push(...walkStep(at, stops[ride.from]!), rideStep(ride));
    // The next walk starts where this ride ends, be it to another platform or to the destination.
    at = stops[ride.to]!;
  }
  return [...steps, ...walkStep(at, { ...end, name: '终点' })];
}

/** The best plans between two points: those with few changes first, or those with few stops. */
export function routePlans(start: Point, end: Point, order: 'changes' | 'stops', now: Date): RoutePlan[] {
  const effort = ({ rides, stops }: Plan) => (order === 'changes' ? rides.length : stops);
  // In the small hours people plan the next day.
  const running = findPlans(start, end, (course) => isServed(course, now));
  // This also happens by day, when the lines in service offer no way.
  const plans = running.length ? running : findPlans(start, end, () => true);
  // Equal effort is settled by the shorter time. Every plan has at least one ride, which the
  // reading of rides[0] relies on, and each ride adds its full fare.
  return plans
    .sort((a, b) => effort(a) - effort(b) || a.seconds - b.seconds)
    .map(({ rides, stops }) => ({
      BUSNAMES: rides.map(({ course }) => course.line.name),
      STATION_COUNT: nextBus(rides[0]!.course, rides[0]!.from, now),
      ALL_STOP_NUMBER: stops,
      LINE_PRICE: rides.reduce((sum, { course }) => sum + course.line.fare, 0),
      STEPS: stepsOf(rides, start, end),
    }));
}
