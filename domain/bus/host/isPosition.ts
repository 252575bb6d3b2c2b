import { number } from '../../../framework/server/sent';

/** Whether both are numbers of degrees. Phones that have not found themselves yet answer with two zeros. */
export function isPosition({ longitude, latitude }: Record<'longitude' | 'latitude', unknown>): boolean {
  const degrees = [longitude, latitude].map((value) => number(value, Number.NaN));
  return !degrees.some(Number.isNaN) && degrees.some(Boolean);
}
