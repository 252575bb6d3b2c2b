import { startBusPage } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import type { BusRow } from '../../domain/bus/search/busFindings';
import { SearchView } from '../../domain/bus/search/SearchView';
import { MoreBizDriver } from './MoreBizDriver';

const { type, txt = '' } = pageParameters();
const isStation = type === 'Station';

const view = new SearchView<BusRow>();
view.placeholder = isStation ? '搜索公交车站' : '搜索公交线路';
view.text = txt;
view.modal = true;
startBusPage({
  view,
  driver: new MoreBizDriver(view, isStation ? 'Station' : 'Bus'),
  modal: true,
  searchToast: (text) => view.showNotice(text),
});
