import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';

/** A title between two lines, where another part of the page begins. */
@customElement('title-divide-line')
export class TitleDivideLine extends LitElement {
  static override styles = css`
    :host {
      display: block;
      padding: calc(24 * var(--px)) calc(60 * var(--px));
    }
    h2 {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: calc(24 * var(--px));
      margin: 0;
      font-size: calc(28 * var(--px));
      font-weight: normal;
      color: var(--text-second);
    }
    h2::before,
    h2::after {
      content: '';
      width: calc(80 * var(--px));
      border-top: 1px solid var(--sign-off);
    }
  `;

  override render() {
    return html`<h2><slot></slot></h2>`;
  }
}
