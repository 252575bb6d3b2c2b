import { startBusPage } from '../../domain/bus/host/startBusPage';
import { LINE_NOTICE_KEY } from '../../domain/bus/storeKeys';
import { readLocalObject } from '../../framework/runtime/localStore';
import { text } from '../../framework/server/sent';
import { LineNoticeView } from './LineNoticeView';

const notice = readLocalObject(LINE_NOTICE_KEY);
const view = new LineNoticeView();
view.time = text(notice?.NOTICE_TIME);
view.content = text(notice?.NOTICE_CONTENT);
startBusPage({ view });
