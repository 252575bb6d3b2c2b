/** What happens in the city by itself, later. */
export class Agenda {
  private plans: { time: Date; act: () => void }[] = [];

  constructor(private readonly now: () => Date) {}

  /** Plans something for the beginning of a day. */
  add(days: number, act: () => void): void {
    const now = this.now();
    this.addAt(new Date(now.getFullYear(), now.getMonth(), now.getDate() + days), act);
  }

  addAt(time: Date, act: () => void): void {
    this.plans.push({ time, act });
  }

  /** Does what is due. */
  catchUp(): void {
    const now = this.now();
    const due = this.plans.filter(({ time }) => time <= now);
    this.plans = this.plans.filter(({ time }) => time > now);
    for (const { act } of due) act();
  }
}
