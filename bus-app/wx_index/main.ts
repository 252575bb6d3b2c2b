import { native } from '../../domain/bus/host/chooseHost';
import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { forgetPlace } from '../../domain/bus/routes/chosenPlace';
import { BusSearchBizDriver } from '../../domain/bus/search/BusSearchBizDriver';
import { BusSearchView } from '../../domain/bus/search/BusSearchView';
import { STATION_DESTINATION_KEYS } from '../../framework/runtime/storeKeys';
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
