/** How things stand between the phones and the city, as "/desk/scene" tells it. */
export interface CityScene {
  /** Whether phones have a network. */
  online: boolean;
  /** How far the city's clock is ahead. */
  minutesAhead: number;
}
