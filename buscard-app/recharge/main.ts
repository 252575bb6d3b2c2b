import { appPlaces } from '../../domain/places/appPlaces';
import { startPage } from '../../framework/page/startPage';
import { RechargeBizDriver } from './RechargeBizDriver';
import { RechargeView } from './RechargeView';

const view = new RechargeView();
view.isStaff = new URLSearchParams(location.search).get('staff') === '1';
startPage({ view, driver: new RechargeBizDriver(view), places: appPlaces });
