import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { BeanRecord } from './BeanRecord';

/** Beans that came or went, in one row. */
@customElement('one-record-module')
export class OneRecordModule extends LitElement {
  static override styles = css`
    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: calc(6 * var(--px)) calc(20 * var(--px));
      padding: calc(24 * var(--px)) calc(30 * var(--px));
    }
    .title {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      font-size: calc(30 * var(--px));
    }
    .points {
      font-size: calc(34 * var(--px));
    }
    .earned {
      color: var(--dark-blue);
    }
    .time {
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  @property({ attribute: false }) record!: BeanRecord;

  override render() {
    const { title, points, isEarned, time } = this.record;
    return html`<div>
      <span class="title">${title}</span>
      <span class="points ${isEarned ? 'earned' : ''}">${points}</span>
      <span class="time">${time}</span>
    </div>`;
  }
}
