import type { City } from '../answer';
import { dayText } from '../times';
import { CityTrial } from './CityTrial';
import { programmes } from './programmes';

const DAY = 24 * 3600_000;

/** Gives the trials of a day, counted from today. They are made when they are first asked for. */
export function trialCalendar(city: City) {
  const firstDay = Date.parse(dayText(city.now()));
  const days = new Map<string, CityTrial[]>();

  const planDay = (date: Date, day: string): CityTrial[] => {
    const isOdd = ((Date.parse(day) - firstDay) / DAY) % 2;
    const at = (hour: number) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), hour);
    return programmes[isOdd ? 1 : 0].map((plan, index) => {
      const [start, end] = plan.hours.map(at);
      const id = day.replaceAll('-', '') + String(index + 1);
      return new CityTrial(id, plan, city.shop.goodsCalled(plan.goods).skus[0]!, start!, end!);
    });
  };

  return {
    on(daysFromToday: number): CityTrial[] {
      const now = city.now();
      const date = new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysFromToday);
      const day = dayText(date);
      const trials = days.get(day) ?? planDay(date, day);
      days.set(day, trials);
      return trials;
    },
    with: (id: string): CityTrial | undefined => [...days.values()].flat().find((one) => one.id === id),
  };
}
