import { listen } from '../runtime/eventBus';
import { PagePauseEvent } from '../runtime/events';
import { Superseded } from './failures';
import { onSeenAgain, visit } from './visit';

interface PollerOptions {
  /** From the begin of one look to the next. */
  everyMs: number;
  /** How long the first look waits when the page is seen again. */
  afterResumeMs?: number;
}

/**
 * Looks again and again while the page is seen, with one question under way at a time. A look may say after how many
 * milliseconds the next one is wanted, if not as usual; Infinity ends the looking until somebody restarts it.
 */
export class Poller {
  private timer?: ReturnType<typeof setTimeout>;
  private question?: AbortController;
  /** Ends what the poller hears of the page; missing while it does not run. */
  private stopListening?: () => void;

  constructor(
    private readonly look: (signal: AbortSignal) => Promise<unknown>,
    private readonly options: PollerOptions,
  ) {}

  /** Looks now or after a while, and from then on. The look takes the place of one that is under way. */
  async restart(afterMs = 0): Promise<void> {
    this.stopListening ??= this.listen();
    this.rest();
    if (afterMs) this.wait(afterMs);
    else if (visit.isSeen) await this.lookNow();
  }

  stop(): void {
    this.rest();
    this.stopListening?.();
    this.stopListening = undefined;
  }

  private listen(): () => void {
    const stops = [
      listen(PagePauseEvent, () => this.rest()),
      onSeenAgain(() => this.question || this.restart(this.options.afterResumeMs)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  private async lookNow(): Promise<void> {
    const question = new AbortController();
    this.question = question;
    const begin = Date.now();
    let next = this.options.everyMs;
    try {
      const wanted = await this.look(question.signal);
      if (typeof wanted === 'number') next = wanted;
    } catch (error) {
      if (!(error instanceof Superseded)) throw error;
    } finally {
      if (question === this.question) {
        this.question = undefined;
        this.wait(Math.max(0, next + begin - Date.now()));
      }
    }
  }

  private rest(): void {
    clearTimeout(this.timer);
    this.question?.abort();
    this.question = undefined;
  }

  private wait(ms: number): void {
    if (visit.isSeen && ms < Number.POSITIVE_INFINITY) this.timer = setTimeout(() => this.restart(), ms);
  }
}
