/** Someone at a stop looks at the screen until the network is back. */
const PATIENCE = 3000;

/** Asks again until there is an answer, as long as the page is seen. */
export class Retry {
  private timer?: ReturnType<typeof setTimeout>;
  private isSeen = true;
  private failed = false;

  constructor(private readonly ask: () => void) {}

  /** Hands the answer on; when it is undefined, there was none. */
  async watch<Answer>(asked: Answer | Promise<Answer>): Promise<Answer> {
    clearTimeout(this.timer);
    const answer = await asked;
    clearTimeout(this.timer);
    this.failed = answer === undefined;
    if (this.failed) this.timer = setTimeout(() => this.isSeen && this.ask(), PATIENCE);
    return answer;
  }

  pause(): void {
    this.isSeen = false;
  }

  /** Asks at once when an answer is missing, or when what was answered has grown old. */
  resume(isOld = false): void {
    this.isSeen = true;
    if (this.failed || isOld) this.ask();
  }
}
