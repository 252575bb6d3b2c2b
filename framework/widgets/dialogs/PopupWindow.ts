import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { BasePopupWindow } from './BasePopupWindow';
import '../buttons/KQCloseButton';

/** A popup with its label as title and a close button. */
@customElement('popup-window')
export class PopupWindow extends BasePopupWindow {
  static override styles = [
    ...BasePopupWindow.styles,
    css`
      header {
        display: flex;
        align-items: center;
        padding: calc(10 * var(--px));
      }
      h2 {
        flex: 1;
        margin: 0 0 0 calc(80 * var(--px));
        overflow: hidden;
        font-size: calc(32 * var(--px));
        font-weight: 500;
        text-align: center;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      kq-close-button {
        color: var(--text-second);
      }
    `,
  ];

  protected override renderContent() {
    return html`
      <header>
        <h2>${this.label}</h2>
        <kq-close-button @click=${this.hideOverlay}></kq-close-button>
      </header>
      ${super.renderContent()}
    `;
  }
}
