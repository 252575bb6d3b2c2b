import { css, html } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { PopupWindow } from './PopupWindow';

/** Congratulates on a completed task and shows what it was worth. */
@customElement('task-dialog-module')
export class TaskDialogModule extends PopupWindow {
  static override styles = [
    PopupWindow.styles,
    css`
      .middlepanel {
        display: flex;
        align-items: center;
        justify-content: center;
        gap: calc(16 * var(--px));
        font-size: calc(56 * var(--px));
        font-weight: 600;
        color: #f59a00;
      }
      svg {
        width: calc(122 * var(--px));
        height: calc(120 * var(--px));
      }
      .desc {
        margin: calc(20 * var(--px)) calc(50 * var(--px)) calc(60 * var(--px));
        text-align: center;
        font-size: calc(30 * var(--px));
      }
    `,
  ];

  override centerContent = true;
  @property({ type: Number }) points = 0;
  @property() text = '';

  protected override renderContent() {
    return html`
      ${super.renderContent()}
      <div class="middlepanel">
        <svg viewBox="0 0 61 60" aria-hidden="true">
          <circle cx="30.5" cy="30" r="29" fill="#fdbd39" />
          <circle cx="30.5" cy="30" r="23" fill="#ffd774" />
          <path
            d="M20 36c-4-9 4-20 14-19 9 1 11 11 5 13-5 2-4 5-5 9-2 6-11 5-14-3z"
            fill="#f59a00"
          />
          <path d="M25 31c0-5 4-9 9-9" fill="none" stroke="#ffe9b3" stroke-width="2.5" stroke-linecap="round" />
        </svg>
        x <span>${this.points}</span>
      </div>
      <p class="desc">${this.text}</p>
    `;
  }
}
