/** Everything that differs between one operator's app and another's. */
export interface Deployment {
  /** API base, without a "/" at the end. */
  api: string;
  /** API token: goes into every request address and into the signature. */
  token: string;
  /** Package version tag: "α" an internal test build, "β" a release build. */
  versions: string;
  /** Shares the static pages that are for everybody; else those that are being tested. */
  isProd: boolean;
  /** User source label of the package. */
  source: string;
  cityname: string;
  cityappname: string;
  /** Customer-service telephone number; empty where there is none. */
  serviceTel: string;
  /** Host of the static description and share pages, without a "/" at the end. */
  staticWebHost: string;
  /** Path of the invitation page below the static pages. */
  invitePath: string;
  /** Writes the framework's log lines to the console; personal and secret values are masked. */
  logdebug: boolean;
  /** Milliseconds that a question waits for its answer; 0 leaves it to the page. */
  apiDelayTime: number;
  /** Minutes that the city's clocks are ahead of UTC, such as 480; without it they go as the phone's. */
  utcOffset?: number;
}

/** What a city may have or not. */
export interface Features {
  /**
   * Recommended goods under the cart, the favourites, the coupons to get and the member centre, and under the orders
   * where these are no tab of the phone.
   */
  NEED_RECOMMEND: boolean;
  /** On bills, recharges and refunds a chat with the customer service in place of its telephone. Orders have both. */
  NEED_SERVICE: boolean;
  /** No page reads this one; it is there for an operator's own pages. */
  NEED_POINT_TASK: boolean;
  /** The discount's row on the page after a ride. That page does not load these switches: only a shell can set it there. */
  NEED_DISCOUNT_LOGO: boolean;
  /** As NEED_POINT_TASK, and the next one too. */
  NEED_RECORD_POINT: boolean;
  NEED_THIRD_ADS: boolean;
  /** The entry for complaints in the service hall. */
  NEED_COMPLAINT: boolean;
}

/** What the page about the app says. */
export interface AboutTexts {
  /** The app, who runs it and what it is good for. */
  app_introduction: string;
  /** Address of the operator's web site, with its "https://". */
  app_website: string;
  /** Names of the company that runs the app, and of who gives technical support. */
  app_operator: string;
  app_supporter: string;
}

/** The server's names of the ad slots. A slot with an empty name shows no ads. */
export interface AdSlots {
  /** No page has room for this one, nor for APP_BOOK_MEAL and APP_GIFT_LIST: an operator's own pages may. */
  APP_HOME_MIDDLE_BANNER: string;
  APP_VIRTUAL_APPLY_SUCCESS: string;
  APP_CARD_RECHARGE_SUCCESS: string;
  APP_CARD_PAYMENT_SUCCESS: string;
  APP_VIRTUAL_RECHARGE: string;
  APP_VIRTUAL_STAFF_RECHARGE: string;
  APP_BOOK_MEAL: string;
  APP_PAYMENT_SUCCESS: string;
  APP_BUS_CARD_PAYMENT_SUCCESS: string;
  APP_GIFT_LIST: string;
  APP_ROUTE_DETAIL: string;
  APP_ROUTE_PLANNING_DETAIL: string;
  APP_SERVICE_BANNER: string;
  APP_BUSROUTE_DETAIL: string;
}

/** The slots of the outside ad service, which knows Android phones and others apart. */
export interface OutsideAdSlots {
  APP_CARD_PAYMENT_SUCCESS_THIRD_SOURCE: string;
  APP_LINE_PLAN_THIRD_SOURCE: string;
}

/** What the bus pages and the logout tell the user when the server refuses a call, by its result code. */
export type ErrorTexts = Record<string, string>;

/** What only the bus pages need. */
export interface BusDeployment {
  /** City code that every call of the bus pages carries. */
  citycode: string;
  /** Address of the error texts, seen from a bus page. */
  error_txt: string;
  /** Writes the log lines of the bus pages to the console; personal and secret values are masked. */
  log_status: boolean;
  /** Bucket of the object storage for reported photos, the host it is reached at, and the folder in it. */
  ossBucket: string;
  ossEndpoint: string;
  ossPath: string;
  /** App id of the WeChat official account in whose menu the bus pages stand. */
  appid: string;
  /** Leaves room for the status bar above the header of modal bus pages, on Android and on iOS. */
  alert_header1: boolean;
  alert_header2: boolean;
  /** Key of the map service that names a position. */
  mapKey: string;
  /** City codes of the deployments whose line page shows the server's own words about the fare. */
  citiesWithFareNotes: string[];
  /** City codes of the deployments whose line page marks the last bus. */
  citiesWithLastBus: string[];
  /** City codes of the deployments whose route plans show no fares. */
  citiesWithoutFares: string[];
}
