import { BusSearchBizDriver } from '../BusSearchBizDriver';
import { BusSearchView } from '../BusSearchView';
import { startBusPage } from '../startBusPage';

const view = new BusSearchView();
// Whoever is here wants to type a number; the bus is coming.
view.autofocus = true;
startBusPage({
  view,
  driver: new BusSearchBizDriver(view),
  searchToast: (text) => view.showNotice(text),
});
