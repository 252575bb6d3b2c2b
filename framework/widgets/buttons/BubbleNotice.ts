import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** A red count at the upper right corner of what holds it; it needs a positioned parent. Nothing shows for 0. */
@customElement('bubble-notice')
export class BubbleNotice extends LitElement {
  static override styles = css`
    span {
      position: absolute;
      top: calc(4 * var(--px));
      left: 56%;
      box-sizing: border-box;
      min-width: calc(32 * var(--px));
      padding: 0 calc(8 * var(--px));
      border: calc(2 * var(--px)) solid var(--card);
      border-radius: 100px;
      text-align: center;
      font-size: calc(20 * var(--px));
      line-height: 1.4;
      color: #fff;
      background: var(--dark-red);
    }
  `;

  @property({ type: Number }) count = 0;

  override render() {
    return this.count > 0 ? html`<span>${this.count}</span>` : '';
  }
}
