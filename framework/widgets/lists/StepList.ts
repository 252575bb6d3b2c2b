import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { readServerTime, timeText } from '../../runtime/texts/serverTime';

export interface Step {
  text: string;
  /** As the server writes it. */
  time: string;
  note?: string;
}

/** How something has gone on, step by step, each with its time. The newest is the first and stands out. */
@customElement('step-list')
export class StepList extends LitElement {
  static override styles = css`
    :host {
      display: block;
      padding: calc(30 * var(--px));
    }
    ol {
      margin: 0;
      padding: 0;
      list-style: none;
    }
    li {
      position: relative;
      display: flex;
      gap: calc(60 * var(--px));
      padding-bottom: calc(36 * var(--px));
      color: var(--text-second);
    }
    li:last-child {
      padding-bottom: 0;
    }
    li:first-child {
      color: var(--text);
    }
    time {
      flex: none;
      width: calc(130 * var(--px));
      text-align: right;
      font-size: calc(22 * var(--px));
      line-height: calc(32 * var(--px));
    }
    b {
      display: block;
      font-size: calc(34 * var(--px));
      font-weight: normal;
      line-height: calc(40 * var(--px));
    }
    li:first-child :is(b, .text) {
      color: var(--dark-blue);
    }
    /* The dot of the step, and the line to the one before it. */
    li::before,
    li:not(:last-child)::after {
      content: '';
      position: absolute;
      left: calc(160 * var(--px));
    }
    li::before {
      z-index: 1;
      top: calc(12 * var(--px));
      width: calc(16 * var(--px));
      height: calc(16 * var(--px));
      margin-left: calc(-8 * var(--px));
      border-radius: 50%;
      background: var(--sign-off);
    }
    li:first-child::before {
      background: var(--blue);
      box-shadow: 0 0 0 calc(6 * var(--px)) var(--pale-blue);
    }
    li::after {
      top: calc(20 * var(--px));
      bottom: calc(-20 * var(--px));
      border-left: 1px solid var(--line);
    }
    div {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
      line-height: calc(40 * var(--px));
    }
    .note {
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  @property({ attribute: false }) steps: readonly Step[] = [];

  private renderTime(text: string) {
    const time = readServerTime(text);
    return html`<time>${time ? html`<b>${timeText(time, 'HH:mm')}</b>${timeText(time, 'yyyy-MM-dd')}` : text}</time>`;
  }

  override render() {
    return html`<ol>
      ${this.steps.map(
        ({ text, time, note }) => html`<li>
          ${this.renderTime(time)}
          <div><span class="text">${text}</span>${note ? html`<br /><span class="note">${note}</span>` : nothing}</div>
        </li>`,
      )}
    </ol>`;
  }
}
