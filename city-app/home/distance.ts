/** Degrees, as numbers or as texts. */
export interface Point {
  longitude: string | number;
  latitude: string | number;
}

const METRES_A_DEGREE = 111_320;

/** Within a city the earth is flat enough. */
export function metresBetween(a: Point, b: Point): number {
  const north = Number(a.latitude) - Number(b.latitude);
  const east = (Number(a.longitude) - Number(b.longitude)) * Math.cos((Number(a.latitude) * Math.PI) / 180);
  return Math.hypot(north, east) * METRES_A_DEGREE;
}

/** "120米", "1.2公里". */
export const distanceText = (metres: number): string =>
  metres < 995 ? `${Math.max(10, Math.round(metres / 10) * 10)}米` : `${(metres / 1000).toFixed(1)}公里`;
