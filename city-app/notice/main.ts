import { html } from 'lit';
import { messageList, readMessage } from '../../contract/messages';
import { openedNotice } from '../../domain/notices/openedNotice';
import { appPlaces } from '../../domain/places/appPlaces';
import { NoticeDetailPlace } from '../../domain/places/cityPlaces';
import { openFor } from '../../framework/page/openFor';
import { leadsOn } from '../../framework/page/readTarget';
import { submitOnce } from '../../framework/page/submitOnce';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent, RecordEvent } from '../../framework/runtime/events';
import { within } from '../../framework/runtime/within';
import { post, unheard } from '../../framework/server/post';
import { startListPage } from '../../framework/widgets/lists/startListPage';
import { type Notice, readNotice } from './Notice';
import './NoticeCell';

/** A notice opens without the city's yes too. */
const YES_WITHIN = 1000;

async function markAsRead(notice: Notice): Promise<void> {
  const { id, link, title } = notice;
  // Whoever counts these events knows a notice without a link by the text "null".
  fire(
    new RecordEvent('message_click', { MESSAGE_ID: id, MESSAGE_URL: link || 'null', MESSAGE_TITLE: title }),
  );
  if (!(await post(readMessage, { MESSAGE_ID: id }, unheard))) return;
  notice.isUnread = false;
  page.list.redrawRows();
}

const openNotice = (notice: Notice) =>
  submitOnce(async () => {
    if (notice.isUnread) await within(YES_WITHIN, markAsRead(notice));
    const { link, title, time, content } = notice;
    if (leadsOn(link)) fire(new ModuleLoadEvent(link));
    else openFor(openedNotice, { title, time, content }, NoticeDetailPlace);
  });

const page = startListPage({
  call: messageList,
  read: readNotice,
  row: (notice) => html`<notice-cell
    .notice=${notice}
    .unread=${notice.isUnread}
    @click=${() => openNotice(notice)}
  ></notice-cell>`,
  places: appPlaces,
});
