import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { readWay, wayTitle } from '../../domain/bus/routes/Way';
import { number } from '../../framework/server/sent';
import { RouteDetailsBizDriver } from './RouteDetailsBizDriver';
import { RouteDetailsView } from './RouteDetailsView';

const parameters = pageParameters();
document.title = wayTitle(readWay(parameters));
const view = new RouteDetailsView();
const driver = new RouteDetailsBizDriver(view, number(parameters.liLength, 5), number(parameters.KEY));
startBusPage({ view, driver });
