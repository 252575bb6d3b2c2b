import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { cardIcon } from '../../framework/widgets/icons/icons';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { CardRecord } from './CardRecord';

/** What became of an application for a card, or of a lost card. */
@customElement('card-record-cell')
export class CardRecordCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button,
      div {
        box-sizing: border-box;
        display: grid;
        grid-template-columns: auto minmax(0, 1fr) auto;
        gap: calc(10 * var(--px)) calc(20 * var(--px));
        align-items: center;
        width: 100%;
        padding: calc(26 * var(--px)) calc(30 * var(--px));
      }
      button:active {
        opacity: 1;
        background: var(--page);
      }
      icon-font {
        font-size: calc(48 * var(--px));
      }
      .name {
        font-size: calc(32 * var(--px));
      }
      .line {
        grid-column: 2 / span 2;
        color: var(--text-second);
        overflow-wrap: anywhere;
      }
    `,
  ];

  @property({ attribute: false }) record!: CardRecord;

  override render() {
    const { id, kind, state, lines } = this.record;
    const content = html`
      <icon-font .icon=${cardIcon} style="color: ${kind.colour}"></icon-font>
      <span class="name">${kind.name || '公交卡'}</span>
      <span style="color: ${state?.colour}">${state?.word}</span>
      ${lines.filter(Boolean).map((line) => html`<span class="line">${line}</span>`)}
    `;
    return id ? html`<button>${content}</button>` : html`<div>${content}</div>`;
  }
}
