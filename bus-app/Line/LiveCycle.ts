const PERIOD = 8000;

/** Asks again every 8 seconds while the page is seen, and never while it is not. */
export class LiveCycle {
  private timer?: ReturnType<typeof setTimeout>;
  private isSeen = !document.hidden;

  constructor(private readonly ask: () => void) {}

  /** Asks now, and from now on. */
  restart(): void {
    clearTimeout(this.timer);
    if (!this.isSeen) return;
    this.timer = setTimeout(() => this.restart(), PERIOD);
    this.ask();
  }

  pause(): void {
    this.isSeen = false;
    clearTimeout(this.timer);
  }

  /** Begins again after one period: the phone has enough to do when it wakes up. */
  resume(): void {
    this.isSeen = true;
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.restart(), PERIOD);
  }
}
