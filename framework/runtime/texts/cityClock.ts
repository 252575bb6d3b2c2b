import { utcOffsetGlobal } from '../globals';

/** How far the city's clocks are ahead of UTC, in milliseconds. A deployment that doesn't say lies where the phone is. */
export const aheadOfUtc = (time: Date): number => (utcOffsetGlobal() ?? -time.getTimezoneOffset()) * 60_000;

/** A moment as clocks in the city show it: read it with getUTCHours, getUTCDay and so on. */
export const cityClock = (time: Date): Date => new Date(time.getTime() + aheadOfUtc(time));
