// The entries of the web view's store through which pages speak to one another. Every key stands here once.

/** The session id. Written by the login views, emptied by a logout; read by every page. */
export const SESSION_KEY = 'VENMARSESSION';

/** The user record, a JSON object. Written by the login and profile pages; read by every page. */
export const USER_KEY = 'VENMARUSERBEAN';

/** The phone number that the next login starts with. Written when somebody has proved one; read by the login views. */
export const LOGIN_PHONE_KEY = 'loginphone';

/** Undone point tasks: trigger id to task id. Rebuilt by the login and point-task pages; read after calls. */
export const UNDONE_TASKS_KEY = 'waognqvljwrsqgslotzz8kbfraiygu15pjx';

/** The outer page to show. Written by whoever opens the outer-page host; read by the host. */
export const OUT_PAGE_KEY = 'outpagejo';

/** The app configuration with the ad settings. Written by the home page; read by banners and bus pages. */
export const APP_CONFIG_KEY = 'amzzg7ymauq46n1qvv';

/** The card application under way, with the identity number. Written by the cloud-card page; read by its progress page. */
export const CARD_APPLICATION_KEY = 'oqzqztxm87738pi';

/** The notice to read. Written by the notice list; read by the notice detail. */
export const OPENED_NOTICE_KEY = 'openedNotice';

/** The news headlines of the last visit. Written and read by the home page. */
export const HEADLINES_KEY = 'headlines';

/** What the server said about the stations around the last few places. Written and read by the home page. */
export const NEARBY_STATIONS_KEY = 'nearbyStations';

/** What belongs to the user and leaves the phone with the session. */
export const PERSONAL_KEYS = [UNDONE_TASKS_KEY, CARD_APPLICATION_KEY, OPENED_NOTICE_KEY];

/** The favourite lines. Written by the home page, the line page, the station page and the favourites page; read by them. */
export const FAVOURITE_LINES_KEY = 'fegiuSDGIbkjd';

/** Behind it the line's id: the direction last looked at. Written by the line page and by a swipe; read by lists of lines. */
export const LINE_DIRECTION_KEY = 'SUBROUTE_DIRECTION_';

/** Version of the stored bus data. Written with the first favourite and by the bus pages; read by the bus pages. */
export const BUS_DATA_VERSION_KEY = 'history_versions';

/** Lines and stations looked for. Written and read by the search page and the WeChat entry page. */
export const SEARCH_HISTORY_KEY = 'searchData';

/** The address that was chosen in the long result list. Written by it; read and removed by the page below. */
export const CHOSEN_RESULT_KEY = 'SearchCar_search';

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

/** The plans last shown. Written by the route plans; read by the route detail. */
export const ROUTE_PLANS_KEY = 'routeDetails';

/** The notice of the line last shown. Written by the line page; read by its notice page. */
export const LINE_NOTICE_KEY = 'Notice_detail';

/** What a new version of the bus data starts without. */
export const BUS_DATA_KEYS = [
  EDITED_ADDRESS_KEY,
  FAVOURITE_LINES_KEY,
  SAVED_ADDRESSES_KEY,
  ROUTE_HISTORY_KEY,
  LINE_NOTICE_KEY,
  ROUTE_PLANS_KEY,
  SEARCH_HISTORY_KEY,
  DESTINATION_PLACES_KEY,
  ROUTE_PLACES_KEY,
  ADDRESS_PLACES_KEY,
];
