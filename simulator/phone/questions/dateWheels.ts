/*
 * Turns a range and a chosen date into wheel columns. The date is first brought into the range,
 * then each wheel is cut to it.
 */
import type { Wheels } from './WheelPicker';

const UNITS = ['年', '月', '日'];
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Wheels for the dates from start to end, written "yyyy-MM-dd" or, without days, "yyyy-MM". */
export function dateWheels(start: string, end: string): (chosen: string[]) => Wheels {
  return (chosen) => {
    const date = within(start, end, chosen);
    const columns = date.map((_, level) => {
      // A bound limits a wheel only while all units before it equal the bound's. For years the
      // prefix is empty, so both bounds apply.
      const before = date.slice(0, level).join('-');
      const first = start.startsWith(before) ? Number(start.split('-')[level]) : 1;
      const last = end.startsWith(before) ? Number(end.split('-')[level]) : lastOf(level, date);
      return Array.from({ length: last - first + 1 }, (_, index) => {
        const value = twoDigits(first + index);
        return { value, label: value + UNITS[level] };
      });
    });
    return { columns, chosen: date };
  };
}

/**
 * Day 0 of the following month is the last of this one: month "02" of 2020 gives 29.
 */
const lastOf = (level: number, [year, month]: string[]) =>
  level === 1 ? 12 : new Date(Number(year), Number(month), 0).getDate();

/** The nearest date that exists between the two. */
function within(start: string, end: string, [year, month, day]: string[]): string[] {
  const parts = [year!, month!];
  if (day) parts.push(twoDigits(Math.min(Number(day), lastOf(2, parts))));
  const date = parts.join('-');
  // Comparing as text works because the parts are zero-padded and run from year to day.
  return (date < start ? start : date > end ? end : date).split('-');
}
