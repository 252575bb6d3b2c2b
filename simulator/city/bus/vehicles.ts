import { StopsAway } from '../../../contract/bus';
import { type Course, METRES_A_SECOND } from './courses';
import { silentLines } from './lines';

interface BusOnTheWay {
  /** The stop where it is or that it left last. */
  reached: number;
  standing: boolean;
  /** From the first stop, along the line. */
  metres: number;
}

const DAY_MINUTES = 24 * 60;
const METRES_OF_ENTRY = 200;

const minutesOf = (clock: string) => Number(clock.slice(0, 2)) * 60 + Number(clock.slice(3));

/** Seconds since each departure of yesterday's and today's timetable; negative before it. */
function secondsSinceDepartures({ line, first, last }: Course, now: Date): number[] {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const start = minutesOf(first);
  const span = (minutesOf(last) - start + DAY_MINUTES) % DAY_MINUTES;
  const gaps = Math.round(span / line.every);
  return [start - DAY_MINUTES, start].flatMap((from) =>
    Array.from({ length: gaps + 1 }, (_, gap) => {
      const minutes = from + (span * gap) / gaps;
      return (now.getTime() - midnight) / 1000 - minutes * 60;
    }),
  );
}

/** Whether a bus sets out from the first stop within the next interval. */
export const isServed = (course: Course, now: Date): boolean =>
  secondsSinceDepartures(course, now).some((seconds) => seconds <= 0 && seconds > -course.line.every * 60);

/** The buses of a course, the one farthest ahead first. Where they are follows from the time alone. */
export function busesOnTheWay(course: Course, now: Date): BusOnTheWay[] {
  const { stops, line } = course;
  if (silentLines.includes(line.name)) return [];
  return secondsSinceDepartures(course, now)
    .filter((seconds) => seconds >= stops[0]!.arrives && seconds < stops.at(-1)!.leaves)
    .sort((a, b) => b - a)
    .map((seconds) => {
      const reached = stops.findLastIndex((stop) => stop.arrives <= seconds);
      const { metres, leaves } = stops[reached]!;
      const standing = seconds < leaves;
      return { reached, standing, metres: standing ? metres : metres + (seconds - leaves) * METRES_A_SECOND };
    });
}

/** The buses that still come to a stop, the nearest first, with the stations and metres that they have left. */
export function approaching(
  course: Course,
  stop: number,
  now: Date,
): { stopsAway: number; metres: number }[] {
  return busesOnTheWay(course, now)
    .filter(({ reached, standing }) => reached < stop || (reached === stop && standing))
    .map(({ reached, standing, metres }) => {
      const left = course.stops[stop]!.metres - metres;
      const enters = !standing && reached === stop - 1 && left < METRES_OF_ENTRY;
      const onTheWay = enters ? StopsAway.entering : stop - reached;
      return { stopsAway: reached === stop ? StopsAway.here : onTheWay, metres: left };
    });
}

/** Where the next bus is, as replies count it. */
export const nextBus = (course: Course, stop: number, now: Date): number =>
  approaching(course, stop, now)[0]?.stopsAway ?? StopsAway.unknown;
