import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { readWay, wayTitle } from '../../domain/bus/routes/Way';
import { RoutePlanBizDriver } from './RoutePlanBizDriver';
import { RoutePlanView } from './RoutePlanView';

const way = readWay(pageParameters());
document.title = wayTitle(way);
const view = new RoutePlanView();
startBusPage({ view, driver: new RoutePlanBizDriver(view, way) });
