import { startBusPage } from '../../domain/bus/host/startBusPage';
import { storePlace } from '../../domain/bus/routes/chosenPlace';
import { PlaceSearchBizDriver } from '../../domain/bus/search/PlaceSearchBizDriver';
import type { PlaceRow } from '../../domain/bus/search/places';
import { SearchView } from '../../domain/bus/search/SearchView';
import { DESTINATION_PLACES_KEY, STATION_DESTINATION_KEYS } from '../../domain/bus/storeKeys';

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
