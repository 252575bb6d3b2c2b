import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { StationBizDriver } from './StationBizDriver';
import { StationView } from './StationView';

const { ID = '', NAME = '', START_LOACTION_LNG = '', START_LOACTION_LAT = '' } = pageParameters();
document.title = NAME;
const view = new StationView();
const station = { id: ID, name: NAME, longitude: START_LOACTION_LNG, latitude: START_LOACTION_LAT };
startBusPage({ view, driver: new StationBizDriver(view, station) });
