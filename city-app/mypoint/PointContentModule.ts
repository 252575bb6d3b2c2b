import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { beansText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/buttons/KQRightArrowButton';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Task } from './PointTaskGroup';

/** A task in one row. It is a button when it leads to where the task is done. */
@customElement('point-content-module')
export class PointContentModule extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button,
      div {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        box-sizing: border-box;
        width: 100%;
        min-height: calc(120 * var(--px));
        padding: calc(20 * var(--px)) calc(30 * var(--px));
      }
      button:active {
        opacity: 1;
        background: var(--page);
      }
      cache-image {
        width: calc(64 * var(--px));
        height: calc(64 * var(--px));
        border-radius: 50%;
      }
      .title {
        flex: 1;
        min-width: 0;
        font-size: calc(30 * var(--px));
        overflow-wrap: anywhere;
      }
      .note {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .reward {
        flex: none;
        color: var(--dark-blue);
      }
      .done {
        color: var(--text-second);
      }
      kq-right-arrow-button {
        margin: 0 calc(-10 * var(--px)) 0 calc(-14 * var(--px));
        font-size: calc(36 * var(--px));
        color: var(--sign-off);
      }
    `,
  ];

  @property({ attribute: false }) task!: Task;

  override render() {
    const { title, note, picture, link, isNovice, isDone, points } = this.task;
    const content = html`
      <cache-image src=${picture}></cache-image>
      <span class="title">${title}${note && html`<span class="note">(${note})</span>`}</span>
      <span class="reward ${isDone ? 'done' : ''}">${isDone ? '已完成' : beansText(points)}</span>
      ${isNovice ? html`<kq-right-arrow-button></kq-right-arrow-button>` : nothing}
    `;
    return link ? html`<button>${content}</button>` : html`<div>${content}</div>`;
  }
}
