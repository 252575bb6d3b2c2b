/*
 * Builds the replies about a single line: its timetable with fare, notice and stops, and its live
 * buses seen from one stop. Both start from a course, which courseAsked finds or refuses, and both
 * give a stop the same serial, so live buses can be matched to the listed stops.
 */
import type { LineBody, LiveBody } from '../../../contract/bus';
import { Refusal } from '../answer';
import { timeText } from '../times';
import { type Course, courseFor } from './courses';
import { type Line, notices, oneWayLines, unpricedLines } from './lines';
import { positionOf } from './places';
import { approaching, busesOnTheWay } from './vehicles';

const THREE_DAYS = 3 * 24 * 3600_000;

/** The course that a call names. */
export function courseAsked(lineId: string | number, type: string | number): Course {
  // Ids come as text or as numbers; text that is no number becomes NaN, and no line has that id.
  const course = courseFor(Number(lineId), Number(type));
  if (!course) throw new Refusal('BUS100001', '没有找到这条线路');
  return course;
}

/**
 * Fares are kept in hundredths of a yuan: 150 reads 全程1.5元.
 */
export const fareText = ({ fare }: Line) => `全程${fare / 100}元`;

const priceOf = (line: Line): Partial<LineBody> =>
  unpricedLines.includes(line.name) ? {} : { PRICE: line.fare, PRICE_NOTE: fareText(line) };

function noticeOf({ id, name }: Line, now: Date): Partial<LineBody> {
  const notice = notices[name];
  // A notice disappears at the hour in until; without one the limit is 24, which getHours never
  // reaches.
  if (!notice || now.getHours() >= (notice.until ?? 24)) return {};
  // setHours returns a timestamp, not a Date, hence the new Date below. On 20 May at 9:30 this
  // gives 17 May, 9:00.
  const morning = new Date(now.getTime() - THREE_DAYS).setHours(9, 0, 0, 0);
  return {
    NOTICE_ID: id,
    NOTICE_TITLE: notice.title,
    NOTICE_CONTENT: notice.content,
    NOTICE_TIME: timeText(new Date(morning)),
  };
}

const lineBody = ({ line, segment, first, last, stops }: Course, now: Date): LineBody => ({
  SEGMENT_ID: segment,
  BUS_NAME: line.name,
  ...priceOf(line),
  BUS_START_TIME: first,
  BUS_END_TIME: last,
  BUS_START_STATION: stops[0]!.name,
  BUS_END_STATION: stops.at(-1)!.name,
  ...noticeOf(line, now),
  BUS_STATIONS: stops.map((stop) => ({
    STATION_ID: stop.stationId,
    STATION_NAME: stop.name,
    ...positionOf(stop),
    DUALSERIAL_ID: stop.serial,
  })),
});

export function lineReply(lineId: string, type: string, now: Date): LineBody {
  const there = courseAsked(lineId, 1);
  // Such a line has no course for the way back, so it answers with its outward data and no stops;
  // the other one-way lines are refused below.
  if (type === '2' && oneWayLines[there.line.name] === 'empty') {
    return { ...lineBody(there, now), BUS_STATIONS: [] };
  }
  return lineBody(courseAsked(lineId, type), now);
}

/** The buses of a course, seen from one of its stops. */
export const liveBody = (course: Course, stop: number, now: Date): LiveBody => ({
  BUS_NOWAPIS: busesOnTheWay(course, now).map(({ reached, standing }) => ({
    ID: course.stops[reached]!.serial,
    ISARRLFT: standing ? 1 : 0,
    TIME: timeText(now),
  })),
  SIMPLE_DISTANCES: approaching(course, stop, now).map(({ stopsAway, metres }) => ({
    STOP_NBR: stopsAway,
    DISTANCE: metres,
  })),
  STAITON_ID: course.stops[stop]!.stationId,
});
