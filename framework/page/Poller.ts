import { listen } from '../runtime/eventBus';
import { PagePauseEvent } from '../runtime/events';
import { stopwatch } from '../runtime/stopwatch';
import { onSeenAgain, visit } from '../runtime/visit';
import { type CallFailure, isOffline, KQException, Superseded } from '../server/failures';
import type { CallOptions } from '../server/post';

/** With bad reception an answer takes its time. Given up and asked for again, it would never come. */
const PATIENCE = 10_000;
/** Without reception: somebody is standing at the door of a bus. */
const OFFLINE_PERIOD = 3000;
/** A question that has been silent for so long may have died with the network of before. */
const SILENT_FOR = 3000;

/** What a look gives its calls to take along. */
export type Question = Required<Pick<CallOptions, 'signal' | 'atLeastMs' | 'onFailure'>>;

interface PollerOptions {
  /** From the begin of one look to the next. */
  everyMs: number;
  /** How long the first look waits when the page is seen again. */
  afterResumeMs?: number;
  /** Deals with a failure in the page's own way; false leaves it to the usual report. */
  onFailure?: (failure: CallFailure) => boolean;
}

/** Troubles with one name need one word. */
const nameOf = (failure: CallFailure): string | number =>
  failure instanceof KQException ? failure.code : Math.max(0, failure.status);

/**
 * Looks again and again while the page is seen, by itself with one question under way at a time. A look may say after how
 * many milliseconds the next one is wanted, if not as usual; with Infinity it waits until the page is seen again. Without
 * reception it goes on until there is some. The user hears of a trouble once, not with every look.
 */
export class Poller {
  private timer?: ReturnType<typeof setTimeout>;
  private readonly questions = new Set<AbortController>();
  /** Ends with the latest look. */
  private looking?: Promise<void>;
  /** How long that has been under way. */
  private age = stopwatch();
  /** The first look is over, or has a time of its own. */
  private hasWaited = false;
  /** What a look has met with last. */
  private trouble?: string | number;
  /** Ends what the poller hears of the page; missing while it does not run. */
  private stopListening?: () => void;

  constructor(
    private readonly look: (question: Question) => Promise<unknown>,
    private readonly options: PollerOptions,
  ) {}

  /**
   * Looks now, and from then on. A look that is under way is as good: its answer may be near. Beside one that is silent for
   * long another one begins, and the first answer counts.
   */
  async start(): Promise<void> {
    if (!this.questions.size) await this.begin();
    else if (this.age() < SILENT_FOR) await this.looking;
    else await this.lookNow();
  }

  /** Looks for something else now or after a while, and from then on. A look that is under way is given up. */
  async restart(afterMs = 0): Promise<void> {
    this.trouble = undefined;
    await this.begin(afterMs);
  }

  stop(): void {
    this.rest();
    this.stopListening?.();
    this.stopListening = undefined;
  }

  private listen(): () => void {
    const stops = [
      listen(PagePauseEvent, () => this.rest()),
      onSeenAgain(() => this.questions.size || this.begin(this.hasWaited ? this.options.afterResumeMs : 0)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  private async begin(afterMs = 0): Promise<void> {
    this.stopListening ??= this.listen();
    this.rest();
    if (afterMs) this.wait(afterMs);
    else if (visit.isSeen) await this.lookNow();
  }

  private lookNow(): Promise<void> {
    this.looking = this.ask();
    return this.looking;
  }

  private async ask(): Promise<void> {
    const question = new AbortController();
    this.questions.add(question);
    const age = stopwatch();
    this.age = age;
    let next = this.options.everyMs;
    let latest = Number.POSITIVE_INFINITY;
    let isAnswered = true;
    let trouble: string | number | undefined;
    const onFailure = (failure: CallFailure): boolean => {
      const isKnown = this.trouble === nameOf(failure);
      this.trouble = trouble = nameOf(failure);
      if (isOffline(failure)) {
        latest = OFFLINE_PERIOD;
        isAnswered = false;
      }
      return this.options.onFailure?.(failure) || isKnown;
    };
    try {
      const wanted = await this.look({ signal: question.signal, atLeastMs: PATIENCE, onFailure });
      if (typeof wanted === 'number') next = wanted;
    } catch (error) {
      isAnswered = false;
      if (!(error instanceof Superseded)) throw error;
    } finally {
      if (this.questions.delete(question)) {
        this.trouble = trouble;
        // The one beside it may still be answered.
        if (isAnswered || !this.questions.size) {
          this.rest();
          this.wait(Math.max(0, Math.min(next, latest) - age()));
        }
      }
    }
  }

  private rest(): void {
    clearTimeout(this.timer);
    for (const question of this.questions) question.abort();
    this.questions.clear();
  }

  private wait(ms: number): void {
    this.hasWaited = true;
    if (visit.isSeen && ms < Number.POSITIVE_INFINITY) this.timer = setTimeout(() => this.begin(), ms);
  }
}
