import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** The more stand beside each other, the smaller they are. In design pixels. */
const SIZES = [44, 34, 28, 24];

/** The numbers that somebody's tries have. A single one is big. */
@customElement('lucky-numbers')
export class LuckyNumbers extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    ul {
      --gap: calc(20 * var(--px));
      display: grid;
      gap: var(--gap);
      margin: 0;
      padding: 0;
      list-style: none;
      text-align: center;
      font-variant-numeric: tabular-nums;
    }
  `;

  @property({ attribute: false }) numbers: readonly string[] = [];
  /** How many stand beside each other at most. Long ones take more room: none is cut. */
  @property({ type: Number }) columns = 3;

  override render() {
    const columns = Math.max(1, Math.min(this.numbers.length, this.columns));
    const longest = Math.max(0, ...this.numbers.map(({ length }) => length));
    const least = `max(${longest}ch, 100% / ${columns} - var(--gap))`;
    const style = `grid-template-columns: repeat(auto-fill, minmax(${least}, 1fr)); font-size: calc(${SIZES[columns - 1]} * var(--px))`;
    return html`<ul style=${style}>${this.numbers.map((number) => html`<li>${number}</li>`)}</ul>`;
  }
}
