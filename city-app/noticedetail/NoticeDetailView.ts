import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/citySkin';
import '../../framework/widgets/NoData';
import type { NoticeText } from '../openedNotice';

/** A notice in full. */
@customElement('notice-detail-view')
export class NoticeDetailView extends LitElement {
  static override styles = [
    citySkin,
    css`
      h1 {
        margin: 0;
        font-size: calc(34 * var(--px));
        font-weight: 600;
      }
      time {
        display: block;
        margin: calc(12 * var(--px)) 0 calc(30 * var(--px));
      }
      .content {
        font-size: calc(30 * var(--px));
        line-height: 1.7;
        white-space: pre-line;
        overflow-wrap: anywhere;
      }
    `,
  ];

  @property({ attribute: false }) notice?: NoticeText;

  override render() {
    if (!this.notice) return html`<no-data text="暂无内容"></no-data>`;
    const { title, time, content } = this.notice;
    return html`<article class="card inside">
      <h1>${title}</h1>
      <time class="third">${time}</time>
      <p class="content">${content}</p>
    </article>`;
  }
}
