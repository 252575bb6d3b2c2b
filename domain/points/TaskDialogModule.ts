import { css, html } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { BasePopupWindow } from '../../framework/widgets/dialogs/BasePopupWindow';
import '../../framework/widgets/buttons/KQCloseButton';

/** Congratulates with its label on a completed task, and shows what that was worth. */
@customElement('task-dialog-module')
export class TaskDialogModule extends BasePopupWindow {
  static override styles = [
    ...BasePopupWindow.styles,
    css`
      .closebtn {
        display: block;
        width: max-content;
        margin: calc(10 * var(--px)) calc(10 * var(--px)) 0 auto;
        color: var(--text-second);
      }
      .middlepanel {
        display: flex;
        align-items: center;
        justify-content: center;
        gap: calc(16 * var(--px));
        font-size: calc(56 * var(--px));
        font-weight: 600;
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
  override maskTapHides = true;
  @property({ type: Number }) points = 0;

  protected override renderContent() {
    return html`
      <kq-close-button class="closebtn" @click=${this.hideOverlay}></kq-close-button>
      <div class="middlepanel">
        <svg viewBox="0 0 61 60" aria-hidden="true">
          <circle cx="30.5" cy="30" r="29" fill="#fdbd39" />
          <circle cx="30.5" cy="30" r="23" fill="#ffd774" />
          <g transform="rotate(38 30.5 30)">
            <ellipse cx="30.5" cy="30" rx="10" ry="15" fill="#f59a00" />
            <path
              d="M30.5 15.5c-5 7 5 11 .5 15s-3 9-.5 14"
              fill="none"
              stroke="#ffd774"
              stroke-width="2.6"
              stroke-linecap="round"
            />
          </g>
        </svg>
        x <span>${this.points}</span>
      </div>
      <p class="desc middle">${this.label}</p>
    `;
  }
}
