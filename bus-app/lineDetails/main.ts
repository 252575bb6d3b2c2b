import { native } from '../../domain/bus/host/chooseHost';
import { startBusPage } from '../../domain/bus/host/startBusPage';
import { RouteStartBizDriver } from '../../domain/bus/routes/RouteStartBizDriver';
import { RouteStartView } from '../../domain/bus/routes/RouteStartView';

const view = new RouteStartView();
view.searchesAbove = native.showsItems;
startBusPage({ view, driver: new RouteStartBizDriver(view) });
native.setRightItem({ str: '搜索' });
