import { pageParameters } from '../../framework/bus/pageAddress';
import { number } from '../../framework/server/sent';
import { readWay, wayTitle } from '../routes/Way';
import { startBusPage } from '../startBusPage';
import { RouteDetailsBizDriver } from './RouteDetailsBizDriver';
import { RouteDetailsView } from './RouteDetailsView';

const parameters = pageParameters();
document.title = wayTitle(readWay(parameters));
const view = new RouteDetailsView();
view.first = number(parameters.KEY);
startBusPage({ view, driver: new RouteDetailsBizDriver(view, number(parameters.liLength, 5)) });
