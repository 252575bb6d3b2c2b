import type { CityUser } from '../answer';
import type { CityOrder } from '../orders/CityOrder';
import type { ShopSku } from '../shop/Shop';
import { sum } from '../sum';
import type { DrawPlan } from './drawPlans';

export interface CityDraw {
  id: string;
  plan: DrawPlan;
  sku: ShopSku;
  /** The last one is running, unless the draw is over. */
  issues: Issue[];
}

/** Somebody's tries in an issue. */
export interface Entry {
  /** Of people without an account only the name is known. */
  who: CityUser | string;
  time: Date;
  /** What a user has paid them with. */
  order?: CityOrder;
  tries: number;
  /** Tries that came too late. */
  refunded: number;
  /** How many tries there were before. */
  first: number;
}

const FIRST_NUMBER = 10_000_001;

/** An issue of a draw: so many tries, each with a number, and one of them wins. */
export class Issue {
  /** The oldest first. */
  readonly entries: Entry[] = [];

  constructor(
    readonly draw: CityDraw,
    readonly number: number,
  ) {}

  get tried(): number {
    return sum(this.entries.map(({ tries }) => tries));
  }

  get left(): number {
    return this.draw.plan.tries - this.tried;
  }

  /** Known once all tries are taken. The issue's own number chooses it, so that each story ends as it did before. */
  get winner(): { entry: Entry; number: string; time: Date } | undefined {
    if (this.left) return undefined;
    const index = (this.number * 37) % this.draw.plan.tries;
    const taken = this.entries.filter(({ tries }) => tries);
    const entry = taken.findLast(({ first }) => first <= index)!;
    return { entry, number: String(FIRST_NUMBER + index), time: taken.at(-1)!.time };
  }

  entriesOf(person: Entry['who'] | undefined): Entry[] {
    return this.entries.filter(({ who, tries }) => who === person && tries);
  }

  triesOf(person: Entry['who'] | undefined): number {
    return sum(this.entriesOf(person).map(({ tries }) => tries));
  }
}

export const numbersOf = ({ first, tries }: Entry): string[] =>
  Array.from({ length: tries }, (_, index) => String(FIRST_NUMBER + first + index));
