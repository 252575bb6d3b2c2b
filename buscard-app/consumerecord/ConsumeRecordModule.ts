import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { ConsumeRecord } from './ConsumeRecord';

/** A trade in one row. */
@customElement('consume-record-module')
export class ConsumeRecordModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button {
        display: grid;
        grid-template-columns: auto minmax(0, 1fr) auto;
        gap: calc(6 * var(--px)) calc(24 * var(--px));
        align-items: center;
        width: 100%;
        padding: calc(22 * var(--px)) calc(30 * var(--px));
      }
      button:active {
        opacity: 1;
        background: var(--page);
      }
      icon-font {
        grid-row: span 2;
        font-size: calc(48 * var(--px));
        color: var(--blue);
      }
      .title {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
        font-size: calc(30 * var(--px));
      }
      .amount,
      .state {
        grid-row: span 2;
      }
      .amount {
        font-size: calc(34 * var(--px));
        font-variant-numeric: tabular-nums;
      }
      .arrived {
        color: var(--dark-blue);
      }
      .state {
        color: var(--text-second);
      }
      .time {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) record!: ConsumeRecord;

  override render() {
    const { kind, time, amount, state } = this.record;
    return html`<button>
      <icon-font .icon=${kind.icon}></icon-font>
      <span class="title">${kind.title}</span>
      ${
        amount
          ? html`<span class="amount ${kind.arrives ? 'arrived' : ''}">${amount}</span>`
          : html`<span class="state">${state}</span>`
      }
      <span class="time">${time}</span>
    </button>`;
  }
}
