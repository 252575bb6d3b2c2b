import { css } from 'lit';
import { customElement } from 'lit/decorators.js';
import { MyDialogOverlay } from './MyDialogOverlay';

/** A white sheet that slides up from the bottom of the screen, or a card in the middle of it. */
@customElement('base-popup-window')
export class BasePopupWindow extends MyDialogOverlay {
  static override styles = [
    MyDialogOverlay.styles,
    css`
      .content {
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
    `,
  ];
}
