import type { CityUser } from '../Residents';

/** Levels by the grams of carbon dioxide that a user's rides have saved. */
export const levels = [
  { code: 'G1', name: '绿芽会员', from: 0 },
  { code: 'G2', name: '青叶会员', from: 3_000 },
  { code: 'G3', name: '绿荫会员', from: 10_000 },
  { code: 'G4', name: '林海会员', from: 30_000 },
  { code: 'G5', name: '青山会员', from: 100_000 },
] as const;

const GRAMS_A_RIDE = 380;

/** What the rides before a moment have saved. */
export const savedBy = ({ cards }: CityUser, end: Date): number =>
  GRAMS_A_RIDE *
  cards.flatMap(({ movements }) => movements.filter(({ ride, time }) => ride && time < end)).length;

/** A user's level, counted from 1. It changes on the first day of a month only. */
export function levelOf(user: CityUser, now: Date): number {
  const saved = savedBy(user, new Date(now.getFullYear(), now.getMonth()));
  return levels.filter(({ from }) => from <= saved).length;
}
