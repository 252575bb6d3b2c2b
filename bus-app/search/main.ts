import { startBusPage } from '../../domain/bus/host/startBusPage';
import { addressQuery, pageParameters } from '../../domain/bus/pageAddress';
import { type ChosenPlace, storePlace } from '../../domain/bus/routes/chosenPlace';
import { changeSavedAddress } from '../../domain/bus/routes/editedSavedAddress';
import {
  ADDRESS_PLACES_KEY,
  ROUTE_END_KEYS,
  ROUTE_PLACES_KEY,
  ROUTE_START_KEYS,
} from '../../domain/bus/storeKeys';
import { PlaceBizDriver } from './PlaceBizDriver';
import { PlaceView } from './PlaceView';

function moveSavedAddress({ name, longitude, latitude }: ChosenPlace): void {
  changeSavedAddress((address) => ({
    name: address.name || address.default,
    address: name,
    icon: { ...address.icon, right_className: 'iconfont icon-more' },
    GOTO_URL: addressQuery({ END_ADRESS: name, END_LOACTION_LNG: longitude, END_LOACTION_LAT: latitude }),
  }));
}

/** What the page below wants a place for. Any other text is the former place of a saved address. */
const { text = '' } = pageParameters();
const end = { 输入起点: ROUTE_START_KEYS, 输入目的地: ROUTE_END_KEYS }[text];

const view = new PlaceView();
view.placeholder = end ? text : '输入地点';
view.modal = true;
view.autofocus = true;

const driver = new PlaceBizDriver(view, {
  historyKey: end ? ROUTE_PLACES_KEY : ADDRESS_PLACES_KEY,
  sent: Number,
  hand(place) {
    if (end) storePlace(end, place);
    else moveSavedAddress(place);
  },
});
view.chooseOwnPosition = driver.chooseOwnPosition;
startBusPage({ view, driver, modal: true, searchToast: (text) => view.showNotice(text) });
