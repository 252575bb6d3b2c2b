import { pageParameters } from '../../framework/bus/pageAddress';
import { readWay, wayTitle } from '../routes/Way';
import { startBusPage } from '../startBusPage';
import { RoutePlanBizDriver } from './RoutePlanBizDriver';
import { RoutePlanView } from './RoutePlanView';

const way = readWay(pageParameters());
document.title = wayTitle(way);
const view = new RoutePlanView();
startBusPage({ view, driver: new RoutePlanBizDriver(view, way) });
