/** What happens in the city by itself on later days. */
export class Agenda {
  private plans: { day: Date; act: () => void }[] = [];

  constructor(private readonly now: () => Date) {}

  add(days: number, act: () => void): void {
    const now = this.now();
    this.plans.push({ day: new Date(now.getFullYear(), now.getMonth(), now.getDate() + days), act });
  }

  /** Does what is due. */
  catchUp(): void {
    const now = this.now();
    const due = this.plans.filter(({ day }) => day <= now);
    this.plans = this.plans.filter(({ day }) => day > now);
    for (const { act } of due) act();
  }
}
