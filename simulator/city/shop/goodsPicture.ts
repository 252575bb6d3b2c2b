import type { City } from '../answer';
import { type Drawing, picture } from '../picture';

/** A square picture of goods or of a store: its drawing, with the beginning of its name and what it shows of it. */
export const goodsPicture = (
  city: City,
  { name, drawing }: { name: string; drawing: Drawing },
  side: number,
  view = '',
): string => picture(city, `${name.split(' ')[0]!.slice(0, 10)}${view}`, side, side, drawing);
