import { openedNotice } from '../../domain/notices/openedNotice';
import { startPage } from '../../framework/page/startPage';
import { NoticeDetailView } from './NoticeDetailView';

const view = new NoticeDetailView();
view.notice = openedNotice.openedFor();
startPage({ view });
