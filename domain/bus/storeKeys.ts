import { handOver, textHandOver } from '../../framework/runtime/store/handOver';

// The entries of the web view's store through which bus pages speak to one another. They belong to the phone.

/** The favourite lines. Written by the home page, the line page, the station page and the favourites page; read by them. */
export const FAVOURITE_LINES_KEY = 'fegiuSDGIbkjd';

/** Behind it the line's id: the direction last looked at. Written by the line page and by a swipe; read by lists of lines. */
export const LINE_DIRECTION_KEY = 'SUBROUTE_DIRECTION_';

/** Version of the stored bus data. Written with the first favourite and by the bus pages; read by the bus pages. */
export const BUS_DATA_VERSION_KEY = 'history_versions';

/** Lines and stations looked for. Written and read by the search page and the WeChat entry page. */
export const SEARCH_HISTORY_KEY = 'searchData';

/** The address that was chosen in the long result list. Left by it; taken by the page below. */
export const chosenResult = textHandOver('SearchCar_search', 'phone');

/** Destination of a way from a station: name and location. Written by its search; read and removed by the station page. */
export const STATION_DESTINATION_KEYS = { name: 'GotoroutePlanName', location: 'GotoroutePlanID' };

/** Ends of a way: name and location. Written by the place search; read and removed by the route start page. */
export const ROUTE_START_KEYS = { name: 'START_ADRESSName', location: 'START_ADRESSID' };
export const ROUTE_END_KEYS = { name: 'END_ADRESSName', location: 'END_ADRESSID' };

/** Places looked for, by what they were looked for: a way, a saved address, a destination from a station. */
export const ROUTE_PLACES_KEY = 'START_ADRESS&END_ADRESS';
export const ADDRESS_PLACES_KEY = 'user_address_history';
export const DESTINATION_PLACES_KEY = 'GotoroutePlan';

/** Home, work and other saved addresses. Written and read by the route start page, the place search and the rename page. */
export const SAVED_ADDRESSES_KEY = 'user_address';

/** The saved address that is being changed. Written by the route start page; read and removed by the two others. */
export const EDITED_ADDRESS_KEY = 'changeFegiuSDGIbkjd';

/** Ways planned so far. Written by the route plans; read by the route start page. */
export const ROUTE_HISTORY_KEY = 'routePlanDate';

/**
 * The plans of which the user has chosen one, as the city sent them: a JSON list. Left by the route plans; read by the
 * route detail.
 */
export const shownPlans = textHandOver('routeDetails', 'phone');

/** The notice of the line last shown. Left by the line page; read by its notice page. */
export const lineNotice = handOver('Notice_detail', 'phone', (notice) => notice);

/** What a new version of the bus data starts without. */
export const BUS_DATA_KEYS = [
  EDITED_ADDRESS_KEY,
  FAVOURITE_LINES_KEY,
  SAVED_ADDRESSES_KEY,
  ROUTE_HISTORY_KEY,
  lineNotice.key,
  shownPlans.key,
  SEARCH_HISTORY_KEY,
  DESTINATION_PLACES_KEY,
  ROUTE_PLACES_KEY,
  ADDRESS_PLACES_KEY,
];
