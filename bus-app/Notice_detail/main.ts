import { startBusPage } from '../../domain/bus/host/startBusPage';
import { lineNotice } from '../../domain/bus/storeKeys';
import { text } from '../../framework/server/sent';
import { LineNoticeView } from './LineNoticeView';

const notice = lineNotice.openedFor();
const view = new LineNoticeView();
view.time = text(notice?.NOTICE_TIME);
view.content = text(notice?.NOTICE_CONTENT);
startBusPage({ view });
