import { native } from '../host/chooseHost';
import { RouteStartBizDriver } from '../RouteStartBizDriver';
import { RouteStartView } from '../RouteStartView';
import { startBusPage } from '../startBusPage';

const view = new RouteStartView();
startBusPage({ view, driver: new RouteStartBizDriver(view) });
native.setRightItem({ str: '搜索' });
