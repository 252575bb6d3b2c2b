import type { PlaceRow } from '../places';
import { SearchView } from '../SearchView';
import { startBusPage } from '../startBusPage';
import { DestinationBizDriver } from './DestinationBizDriver';

const view = new SearchView<PlaceRow>();
view.placeholder = '输入目的站';
startBusPage({
  view,
  driver: new DestinationBizDriver(view),
  modal: true,
  searchToast: (text) => view.showNotice(text),
});
