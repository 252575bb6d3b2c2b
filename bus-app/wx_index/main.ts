import { pageParameters } from '../../framework/bus/pageAddress';
import { STATION_DESTINATION_KEYS } from '../../framework/runtime/storeKeys';
import { BusSearchBizDriver } from '../BusSearchBizDriver';
import { BusSearchView } from '../BusSearchView';
import { native } from '../host/chooseHost';
import { startBusPage } from '../startBusPage';
import { forgetPlace } from '../stored/chosenPlace';
import { laterTab } from './laterTab';
import { type DrivenTab, WxIndexBizDriver } from './WxIndexBizDriver';
import { WxIndexView } from './WxIndexView';

const search = new BusSearchView();
const tabs: DrivenTab[] = [
  { title: '公交查询', view: search, driver: new BusSearchBizDriver(search) },
  laterTab('线路规划', async () => (await import('./routeStartTab')).routeStartTab()),
];

const view = new WxIndexView();
forgetPlace(STATION_DESTINATION_KEYS);
view.selected = pageParameters().Tab === '1' ? 1 : 0;
startBusPage({
  view,
  driver: new WxIndexBizDriver(view, tabs),
  searchToast: (text) => (view.selected === 0 ? search.showNotice(text) : native.Toast(text)),
});
