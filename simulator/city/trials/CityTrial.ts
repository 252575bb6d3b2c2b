import type { CityUser } from '../answer';
import type { ShopSku } from '../shop/Shop';
import type { TrialPlan } from './programmes';

export type TrialState = 'running' | 'waiting' | 'sold out' | 'closed';

/** Goods that can be tried on one day, between two hours. */
export class CityTrial {
  /** Who has ordered it: everybody may once. */
  readonly participants = new Set<CityUser>();

  constructor(
    readonly id: string,
    readonly plan: TrialPlan,
    readonly sku: ShopSku,
    readonly start: Date,
    readonly end: Date,
  ) {}

  /** How many pieces are left. Others take some as time goes on, and the shop may sell what lies there. */
  remaining(now: Date): number {
    const { pieces, minutes } = this.plan;
    const passed = Math.max(0, now.getTime() - this.start.getTime()) / 60_000;
    const left = pieces - Math.floor((pieces * passed) / minutes) - this.participants.size;
    return Math.max(0, Math.min(left, this.sku.stock));
  }

  state(now: Date): TrialState {
    if (now < this.start) return 'waiting';
    if (now >= this.end) return 'closed';
    return this.remaining(now) ? 'running' : 'sold out';
  }
}
