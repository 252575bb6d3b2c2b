import { accountPlaces } from '../../domain/places/accountPlaces';
import { startPage } from '../../framework/server/startPage';
import { NoticeBizDriver } from './NoticeBizDriver';
import { NoticeView } from './NoticeView';

const view = new NoticeView();
startPage({ view, driver: new NoticeBizDriver(view), places: accountPlaces, dropRepeatedAddress: true });
