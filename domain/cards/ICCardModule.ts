import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { ICCard } from './ICCard';

/** A card of plastic: its kind, what is on it, and its number. */
@customElement('ic-card-module')
export class ICCardModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    div {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      align-items: baseline;
      gap: calc(36 * var(--px)) calc(20 * var(--px));
      padding: calc(36 * var(--px)) calc(30 * var(--px));
      font-size: calc(28 * var(--px));
      background: radial-gradient(circle at 88% 150%, rgb(0 0 0 / 8%) 55%, transparent 55.5%);
      font-variant-numeric: tabular-nums;
    }
    .name {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      font-size: calc(34 * var(--px));
      font-weight: 500;
    }
    b {
      font-size: calc(48 * var(--px));
      font-weight: 500;
      line-height: 1;
    }
    .number {
      grid-column: span 2;
    }
  `;

  @property({ attribute: false }) card!: ICCard;

  override render() {
    const { kind, number, balance } = this.card;
    return html`<div style="color: ${kind.ink}; background-color: ${kind.colour}">
      <span class="name">${kind.name}</span>
      <span>余额：<b>${balance}</b></span>
      <span class="number">NO.${number}</span>
    </div>`;
  }
}
