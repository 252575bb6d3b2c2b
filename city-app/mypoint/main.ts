import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { PointTaskBizDriver } from './PointTaskBizDriver';
import { PointTaskView } from './PointTaskView';

const view = new PointTaskView();
startPage({ view, driver: new PointTaskBizDriver(view), places: appPlaces });
