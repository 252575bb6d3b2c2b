import type { CityPart } from './answer';

/** Every part of the city. */
export const parts: CityPart[] = [];
