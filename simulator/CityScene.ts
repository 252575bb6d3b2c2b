/** How things stand between the phones and the city. "/desk/scene" takes changes, "/desk/events" tells them. */
export interface CityScene {
  /** Whether phones have a network. */
  online: boolean;
  /** How far the city's clock is ahead. */
  minutesAhead: number;
  /** Whether everything in the city has a name of 30 characters. */
  longNames: boolean;
}
