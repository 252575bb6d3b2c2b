import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { MyDialogOverlay } from './MyDialogOverlay';

/**
 * A white sheet that slides up from the bottom of the screen, or a card in the middle of it. What is long scrolls; what
 * stands in slot="head" and slot="foot", such as the button that ends it, stays in sight.
 */
@customElement('base-popup-window')
export class BasePopupWindow extends MyDialogOverlay {
  static override styles = [
    MyDialogOverlay.styles,
    css`
      .content {
        display: flex;
        flex-direction: column;
        overflow: hidden;
        padding-bottom: env(safe-area-inset-bottom);
        border-radius: calc(24 * var(--px)) calc(24 * var(--px)) 0 0;
        background: var(--card);
        pointer-events: auto;
      }
      :host([centercontent]) .content {
        width: calc(600 * var(--px));
        padding-bottom: 0;
        border-radius: calc(24 * var(--px));
      }
      .middle {
        flex: 0 1 auto;
        overflow: auto;
        overscroll-behavior: contain;
      }
      ::slotted([slot='foot']) {
        margin: calc(20 * var(--px)) calc(30 * var(--px));
      }
    `,
  ];

  protected override renderContent(): unknown {
    return html`
      <slot name="head"></slot>
      <div class="middle"><slot></slot></div>
      <slot name="foot"></slot>
    `;
  }
}
