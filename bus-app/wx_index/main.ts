import { native } from '../../domain/bus/host/chooseHost';
import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { forgetPlace } from '../../domain/bus/routes/chosenPlace';
import { RouteStartBizDriver } from '../../domain/bus/routes/RouteStartBizDriver';
import { RouteStartView } from '../../domain/bus/routes/RouteStartView';
import { BusSearchBizDriver } from '../../domain/bus/search/BusSearchBizDriver';
import { BusSearchView } from '../../domain/bus/search/BusSearchView';
import { STATION_DESTINATION_KEYS } from '../../domain/bus/storeKeys';
import { type DrivenTab, WxIndexBizDriver } from './WxIndexBizDriver';
import { WxIndexView } from './WxIndexView';

const search = new BusSearchView();
const routes = new RouteStartView();
routes.startHint = '输入起点';
const tabs: DrivenTab[] = [
  { title: '公交查询', view: search, driver: new BusSearchBizDriver(search) },
  { title: '线路规划', view: routes, driver: new RouteStartBizDriver(routes, '请输入起点') },
];

const view = new WxIndexView();
forgetPlace(STATION_DESTINATION_KEYS);
view.selected = pageParameters().Tab === '1' ? 1 : 0;
startBusPage({
  view,
  driver: new WxIndexBizDriver(view, tabs),
  searchToast: (text) => (view.selected === 0 ? search.showNotice(text) : native.Toast(text)),
});
