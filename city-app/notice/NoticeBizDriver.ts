import { messageList, readMessage } from '../../contract/messages';
import { saveOpenedNotice } from '../../domain/notices/openedNotice';
import { accountPlaces } from '../../domain/places/accountPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { appSession } from '../../framework/runtime/session';
import { RecordEvent } from '../../framework/server/events';
import { post } from '../../framework/server/post';
import { postPage } from '../../framework/server/postPage';
import type { BizDriver } from '../../framework/server/startPage';
import { submitOnce } from '../../framework/server/submitOnce';
import { type Notice, readNotice } from './Notice';
import type { NoticeActions, NoticeView } from './NoticeView';

/** Lists the user's notices, marks them as read and opens what they lead to. */
export class NoticeBizDriver implements BizDriver, NoticeActions {
  private shownSession = '';

  constructor(private readonly view: NoticeView) {
    view.actions = this;
  }

  onPageStart(): void {
    this.shownSession = appSession.id;
    this.view.notices.reloadFirstPage();
  }

  /** Another user may have logged in meanwhile. */
  onPageResume(): void {
    if (appSession.id !== this.shownSession) this.onPageStart();
  }

  readonly loadNotices = (pageIndex: number) => postPage(messageList, {}, pageIndex, readNotice);

  openNotice(notice: Notice): Promise<void> {
    return submitOnce(async () => {
      if (notice.isUnread && !(await this.markAsRead(notice))) return;
      if (notice.link) {
        fire(new ModuleLoadEvent(notice.link));
        return;
      }
      saveOpenedNotice(notice);
      fire(new ModuleLoadEvent(accountPlaces.NoticeDetailPlace));
    });
  }

  private async markAsRead(notice: Notice): Promise<boolean> {
    const { id, link, title } = notice;
    // Whoever counts these events knows a notice without a link by the text "null".
    fire(
      new RecordEvent('message_click', { MESSAGE_ID: id, MESSAGE_URL: link || 'null', MESSAGE_TITLE: title }),
    );
    if (!(await post(readMessage, { MESSAGE_ID: id }))) return false;
    notice.isUnread = false;
    this.view.notices.redrawRows();
    return true;
  }
}
