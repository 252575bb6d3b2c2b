import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** Stays at the bottom of the screen, and keeps the end of the page from lying under it. */
@customElement('bottom-bar')
export class BottomBar extends LitElement {
  static override styles = css`
    :host {
      display: block;
      height: calc(130 * var(--px) + env(safe-area-inset-bottom, 0px));
    }
    div {
      box-sizing: border-box;
      position: fixed;
      z-index: 50;
      right: 0;
      bottom: 0;
      left: 0;
      display: flex;
      align-items: center;
      gap: calc(20 * var(--px));
      min-height: calc(130 * var(--px));
      padding: calc(20 * var(--px)) calc(30 * var(--px)) calc(20 * var(--px) + env(safe-area-inset-bottom, 0px));
      background: var(--card);
      border-top: var(--hairline) solid var(--line);
    }
    ::slotted(*) {
      flex: auto;
    }
    :host([equal]) ::slotted(*) {
      flex: 1;
    }
  `;

  /** Each button is as wide as the others. */
  @property({ type: Boolean, reflect: true }) equal = false;

  override render() {
    return html`<div><slot></slot></div>`;
  }
}
