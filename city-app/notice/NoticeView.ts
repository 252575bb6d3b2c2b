import { css, html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import type { Notice } from './Notice';
import './NoticeCell';

export interface NoticeActions {
  loadNotices: PageProvider<Notice>;
  openNotice(notice: Notice): void;
}

/** The notices to the user, the newest first. */
@customElement('notice-view')
export class NoticeView extends LitElement {
  static override styles = css`
    notice-cell:not(:first-child) {
      display: block;
      border-top: var(--hairline) solid var(--line);
    }
  `;

  actions!: NoticeActions;

  @query('s-pull-panel') readonly notices!: SPullPanel<Notice>;

  private readonly row = (notice: Notice) => html`<notice-cell
    .notice=${notice}
    .unread=${notice.isUnread}
    @click=${() => this.actions.openNotice(notice)}
  ></notice-cell>`;

  override render() {
    return html`<s-pull-panel
      emptyText="暂无内容"
      .pageProvider=${this.actions.loadNotices}
      .row=${this.row}
    ></s-pull-panel>`;
  }
}
