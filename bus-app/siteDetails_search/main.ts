import { DESTINATION_PLACES_KEY, STATION_DESTINATION_KEYS } from '../../framework/runtime/storeKeys';
import { PlaceSearchBizDriver } from '../PlaceSearchBizDriver';
import type { PlaceRow } from '../places';
import { SearchView } from '../SearchView';
import { startBusPage } from '../startBusPage';
import { storePlace } from '../stored/chosenPlace';

const view = new SearchView<PlaceRow>();
view.placeholder = '输入目的站';
view.modal = true;
view.autofocus = true;

const driver = new PlaceSearchBizDriver(view, {
  historyKey: DESTINATION_PLACES_KEY,
  sent: String,
  hand: (place) => storePlace(STATION_DESTINATION_KEYS, place),
});
startBusPage({ view, driver, modal: true, searchToast: (text) => view.showNotice(text) });
