import { randomInt } from 'node:crypto';
import { dayText } from './times';

/** A new number for an order of a day: "202403150123456789". */
export const orderNo = (date: Date): string =>
  dayText(date).replaceAll('-', '') + String(randomInt(1e10)).padStart(10, '0');
