import { ads } from './ads';
import type { CityPart } from './answer';
import { points } from './points';
import { system } from './system';

/** Every part of the city. */
export const parts: CityPart[] = [ads, points, system];
