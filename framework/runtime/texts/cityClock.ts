import { utcOffsetGlobal } from '../globals';

type ClockFields = [year: number, month: number, day: number, hour: number, minute: number, second: number];

// A deployment that doesn't say how far its clocks are ahead of UTC lies where the phone is.

/** A moment as clocks in the city show it: read it with getUTCHours, getUTCDay and so on. */
export const cityClock = (time: Date): Date =>
  new Date(time.getTime() + (utcOffsetGlobal() ?? -time.getTimezoneOffset()) * 60_000);

/** The moment at which clocks in the city show this. Clocks that skipped midnight in some spring show one o'clock. */
export function cityMoment(...fields: ClockFields): Date {
  const offset = utcOffsetGlobal();
  return offset === undefined ? new Date(...fields) : new Date(Date.UTC(...fields) - offset * 60_000);
}
