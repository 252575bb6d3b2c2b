import { css, html, LitElement } from 'lit';
import { customElement } from 'lit/decorators.js';

/** Scrolls what is wider or higher than itself under the finger; the page behind stays where it is. */
@customElement('j-roll-panel')
export class JRollPanel extends LitElement {
  static override styles = css`
    :host {
      display: block;
      overflow: auto;
      overscroll-behavior: contain;
      scrollbar-width: none;
    }
    :host::-webkit-scrollbar {
      display: none;
    }
  `;

  override render() {
    return html`<slot></slot>`;
  }
}
