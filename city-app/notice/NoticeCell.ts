import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Notice } from './Notice';

/** A notice in one row. */
@customElement('notice-cell')
export class NoticeCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      button {
        display: grid;
        grid-template-columns: auto minmax(0, 1fr) auto;
        column-gap: calc(20 * var(--px));
        align-items: center;
        width: 100%;
        height: calc(140 * var(--px));
        padding: 0 calc(30 * var(--px));
        background: var(--card);
      }
      cache-image {
        grid-row: span 2;
        width: calc(84 * var(--px));
        height: calc(84 * var(--px));
        border-radius: 50%;
      }
      span {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      .title,
      .date {
        align-self: flex-end;
        line-height: calc(44 * var(--px));
      }
      .title {
        font-size: calc(30 * var(--px));
      }
      .unread::before {
        content: '';
        display: inline-block;
        width: calc(14 * var(--px));
        height: calc(14 * var(--px));
        margin-right: calc(10 * var(--px));
        border-radius: 50%;
        vertical-align: middle;
        background: var(--red);
      }
      .date {
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
      .content {
        grid-column: 2 / span 2;
        align-self: flex-start;
        margin-top: calc(6 * var(--px));
        font-size: calc(26 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) notice!: Notice;
  @property({ type: Boolean }) unread = false;

  override render() {
    const { title, time, content, picture } = this.notice;
    return html`<button aria-label=${this.unread ? `未读 ${title}` : nothing}>
      <cache-image src=${picture}></cache-image>
      <span class="title ${this.unread ? 'unread' : ''}">${title}</span>
      <span class="date">${serverTimeText(time, 'yyyy-MM-dd')}</span>
      <span class="content">${content}</span>
    </button>`;
  }
}
