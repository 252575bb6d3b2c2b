/** How things stand between the phones and the city. "/desk/scene" takes changes, "/desk/events" tells them. */
export interface CityScene {
  /** Whether phones have a network. */
  online: boolean;
  /** How far the city's clock is ahead. */
  minutesAhead: number;
  /** Whether everything in the city has a name of 30 characters. */
  longNames: boolean;
  /** How long each answer is on its way, in milliseconds. */
  answersAfter: number;
  /** How long after its user has paid the city hears of it, in milliseconds. */
  paymentsAfter: number;
  /** How many minutes its clocks are ahead of UTC. */
  utcOffset?: number;
}

export const calmScene: Readonly<CityScene> = {
  online: true,
  minutesAhead: 0,
  longNames: false,
  answersAfter: 0,
  paymentsAfter: 0,
};
