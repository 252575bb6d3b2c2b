import { leavePage } from '../../../framework/runtime/visit';
import { native } from '../host/chooseHost';
import type { ChosenPlace } from '../routes/chosenPlace';
import { clearHistory } from './clearHistory';
import { addToHistory } from './history';
import { findStations, type MapPlace, type PlaceRow, placeHistory } from './places';
import { SearchBizDriver } from './SearchBizDriver';
import type { SearchView } from './SearchView';

interface PlaceSearch {
  /** Where the chosen places are kept. */
  historyKey: string;
  /** How the page's numbers go to the server. */
  sent: (value: number) => string | number;
  /** Hands the place to the page below, which shows next. */
  hand(place: ChosenPlace): void;
}

/** Lets the user choose a place for the page below. */
export class PlaceSearchBizDriver extends SearchBizDriver<PlaceRow> {
  constructor(
    view: SearchView<PlaceRow>,
    private readonly search: PlaceSearch,
  ) {
    super(view);
  }

  find(text: string, pageIndex: number, quiet: boolean) {
    return findStations(text, pageIndex, this.search.sent, quiet);
  }

  history(): PlaceRow[] {
    return placeHistory(this.search.historyKey);
  }

  clearHistory(): Promise<void> {
    return clearHistory(this.search.historyKey);
  }

  choose({ place }: { place: MapPlace }): void {
    const { NAME, LOCATION } = place;
    leavePage(() => {
      addToHistory(this.search.historyKey, place);
      this.search.hand({ name: NAME, longitude: String(LOCATION.lng), latitude: String(LOCATION.lat) });
      native.AlertOut();
    });
  }
}
