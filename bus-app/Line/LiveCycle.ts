const PERIOD = 8000;
const RETRY_AFTER = 3000;

/** Asks again every 8 seconds while the page is seen, and never while it is not. */
export class LiveCycle {
  private timer?: ReturnType<typeof setTimeout>;
  private isSeen = true;

  constructor(private readonly ask: () => void) {}

  /** Asks now, and from now on. */
  restart(): void {
    this.wait(PERIOD);
    if (this.isSeen) this.ask();
  }

  /** Asks sooner than usual: someone at a stop looks at an empty screen until the network is back. */
  retry(): void {
    this.wait(RETRY_AFTER);
  }

  pause(): void {
    this.isSeen = false;
    clearTimeout(this.timer);
  }

  /** Begins again after one period: the phone has enough to do when it wakes up. */
  resume(): void {
    this.isSeen = true;
    this.wait(PERIOD);
  }

  private wait(duration: number): void {
    clearTimeout(this.timer);
    if (this.isSeen) this.timer = setTimeout(() => this.restart(), duration);
  }
}
