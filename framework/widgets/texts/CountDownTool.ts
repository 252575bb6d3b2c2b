import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { Poller } from '../../page/Poller';
import { readServerTime } from '../../runtime/texts/serverTime';

const SECOND = 1000;

/** "01:59:07"; there may be a hundred hours and more. */
function leftText(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / SECOND));
  const parts = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
  return parts.map((part) => String(Math.trunc(part)).padStart(2, '0')).join(':');
}

/**
 * The time that is left until a moment. "countdown-end" follows once it has come. Every second is read from the clock,
 * so that a pause, or a locked phone, costs none.
 */
@customElement('count-down-tool')
export class CountDownTool extends LitElement {
  static override styles = css`
    :host {
      display: inline-block;
      white-space: nowrap;
      font-variant-numeric: tabular-nums;
    }
  `;

  /** A server's time, such as "2018-03-09 14:05:00". */
  @property() to = '';

  private readonly ticker = new Poller(async () => this.tick(), { everyMs: SECOND });

  override connectedCallback(): void {
    super.connectedCallback();
    if (this.hasUpdated) this.ticker.restart();
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.ticker.stop();
  }

  override updated(changed: PropertyValues<this>): void {
    if (changed.has('to')) this.ticker.restart();
  }

  private get left(): number {
    return (readServerTime(this.to)?.getTime() ?? 0) - Date.now();
  }

  /** Gives when the next second begins. */
  private tick(): number {
    const { left } = this;
    this.requestUpdate();
    if (left <= 0) {
      this.ticker.stop();
      this.dispatchEvent(new Event('countdown-end', { bubbles: true, composed: true }));
    }
    return (left % SECOND) + 1;
  }

  override render() {
    return html`<span role="timer">${leftText(this.left)}</span>`;
  }
}
