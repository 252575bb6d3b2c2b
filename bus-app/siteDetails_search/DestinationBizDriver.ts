import { writeLocal } from '../../framework/runtime/localStore';
import { DESTINATION_PLACES_KEY, STATION_DESTINATION_KEYS } from '../../framework/runtime/storeKeys';
import { native } from '../host/chooseHost';
import { clearHistory } from '../clearHistory';
import { findStations, type PlaceRow, placeHistory } from '../places';
import type { SearchActions, SearchView } from '../SearchView';
import type { BusPageDriver } from '../startBusPage';
import { addToHistory } from '../stored/history';

/** Lets the user choose where to go from a station; the station page below goes on with it. */
export class DestinationBizDriver implements BusPageDriver, SearchActions<PlaceRow> {
  constructor(private readonly view: SearchView<PlaceRow>) {
    view.actions = this;
  }

  onPageStart(): void {
    this.view.history = placeHistory(DESTINATION_PLACES_KEY);
  }

  find(text: string, pageIndex: number) {
    return findStations(text, pageIndex, String);
  }

  choose({ place }: PlaceRow): void {
    addToHistory(DESTINATION_PLACES_KEY, place);
    writeLocal(STATION_DESTINATION_KEYS.name, place.NAME);
    writeLocal(STATION_DESTINATION_KEYS.location, JSON.stringify(place.LOCATION));
    this.close();
  }

  async clearHistory(): Promise<void> {
    await clearHistory(DESTINATION_PLACES_KEY);
    this.onPageStart();
  }

  close(): void {
    native.AlertOut();
  }
}
