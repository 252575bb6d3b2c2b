import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { factStyles } from '../../framework/widgets/lists/factStyles';
import type { ConsumeRecordDetail } from './ConsumeRecordDetail';

/** All that is known of a trade, under what it was and how much it moved. */
@customElement('consume-record-detail-view')
export class ConsumeRecordDetailView extends LitElement {
  static override styles = [
    factStyles,
    css`
      header {
        padding: calc(50 * var(--px)) calc(30 * var(--px)) calc(30 * var(--px));
        text-align: center;
      }
      icon-font {
        font-size: calc(84 * var(--px));
        color: var(--blue);
      }
      h1 {
        margin: calc(16 * var(--px)) 0 0;
        font-size: calc(30 * var(--px));
        font-weight: normal;
        overflow-wrap: anywhere;
      }
      .amount {
        font-size: calc(72 * var(--px));
        font-weight: 600;
      }
      .state {
        color: var(--text-second);
      }
      .failed {
        color: var(--dark-red);
      }
      dl {
        border-top: var(--hairline) solid var(--line);
      }
    `,
  ];

  @property({ attribute: false }) detail!: ConsumeRecordDetail;

  override render() {
    const { icon, title, amount, state, hasFailed, facts } = this.detail;
    return html`
      <header>
        <icon-font .icon=${icon}></icon-font>
        <h1>${title}</h1>
        <div class="amount">${amount}</div>
        <div class=${hasFailed ? 'failed' : 'state'}>${state}</div>
      </header>
      <dl>${facts.map(([label, value]) => html`<dt>${label}</dt><dd>${value}</dd>`)}</dl>
    `;
  }
}
