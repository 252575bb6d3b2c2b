import { startBusPage } from '../../domain/bus/host/startBusPage';
import { BusSearchBizDriver } from '../../domain/bus/search/BusSearchBizDriver';
import { BusSearchView } from '../../domain/bus/search/BusSearchView';

const view = new BusSearchView();
// Whoever is here wants to type a number; the bus is coming.
view.autofocus = true;
startBusPage({
  view,
  driver: new BusSearchBizDriver(view),
  searchToast: (text) => view.showNotice(text),
});
