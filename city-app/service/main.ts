import { framePlaces } from '../../domain/places/framePlaces';
import { switchGlobal, textGlobal } from '../../framework/runtime/globals';
import { startPage } from '../../framework/server/startPage';
import { ServiceHallBizDriver } from './ServiceHallBizDriver';
import { ServiceHallView } from './ServiceHallView';

const view = new ServiceHallView();
view.slotId = textGlobal('APP_SERVICE_BANNER');
view.takesComplaints = switchGlobal('NEED_COMPLAINT');
startPage({ view, driver: new ServiceHallBizDriver(view), places: framePlaces, dropRepeatedAddress: true });
