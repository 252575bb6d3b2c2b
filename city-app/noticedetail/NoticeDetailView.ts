import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/lists/NoData';
import type { NoticeText } from '../../domain/notices/openedNotice';
import { noticeStyles } from '../../framework/widgets/texts/noticeStyles';

/** A notice in full. */
@customElement('notice-detail-view')
export class NoticeDetailView extends LitElement {
  static override styles = [
    citySkin,
    noticeStyles,
    css`
      .content {
        white-space: pre-line;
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
