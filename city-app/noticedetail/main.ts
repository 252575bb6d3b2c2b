import { startPage } from '../../framework/server/startPage';
import { readOpenedNotice } from '../openedNotice';
import { NoticeDetailView } from './NoticeDetailView';

const view = new NoticeDetailView();
view.notice = readOpenedNotice();
startPage({ view });
