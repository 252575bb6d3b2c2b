import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';

/** The two ways along a line. A loop that runs one way only has direction 1. */
export type LineDirection = 1 | 2;

/** Stations until the next bus, or one of these. */
export const StopsAway = {
  here: -99,
  unknown: -1,
  entering: 0,
} as const;
export type StopsAway = number;

export interface BusSearchBody {
  /** All matches; the lists hold the page asked for. */
  BUS_COUNT: number;
  STATION_COUNT: number;
  /** A name of digits only stands for "12路". */
  BUS_LIST: { NAME: string; ID: number }[];
  STATION_LIST: StationFound[];
}

export interface StationFound {
  NAME: string;
  ID: string;
  LONGITUDE: number;
  LATITUDE: number;
}

/** Lines and stations whose names contain a text. */
export const searchBus = apiCall<
  { IMPORT: string; PAGE_INDEX: string | number; PAGE_CAPACITY: string | number },
  BusSearchBody
>('/bus/import');

export interface LineBody {
  /** The line in this direction; error reports name it. */
  SEGMENT_ID: number;
  BUS_NAME: string;
  /** Full fare in fen. Some lines have none. */
  PRICE?: number;
  PRICE_NOTE?: string;
  /** First and last departure, "06:05"; a last one before the first is after midnight. */
  BUS_START_TIME?: string;
  BUS_END_TIME?: string;
  BUS_START_STATION: string;
  BUS_END_STATION: string;
  /** Markup. Lines without a notice have none of the four. */
  NOTICE_CONTENT?: string;
  NOTICE_ID?: number;
  NOTICE_TIME?: string;
  NOTICE_TITLE?: string;
  /** In riding order. */
  BUS_STATIONS: LineStation[];
}

export interface LineStation {
  STATION_ID: string;
  STATION_NAME: string;
  LONGITUDE: number;
  LATITUDE: number;
  /** The station's place on this line and direction; vehicles refer to it. */
  DUALSERIAL_ID: number;
}

/** One line in one direction. */
export const queryLine = apiCall<{ SUB_ROUTEID: string; BUS_DIRECTION: string; CITY_CODE: string }, LineBody>(
  '/bus/bus/querybus',
);

export interface LiveBody {
  /** Every vehicle under way on the line and direction. */
  BUS_NOWAPIS: Vehicle[];
  /** The vehicles that still come to the reference station, nearest first; DISTANCE in metres. */
  SIMPLE_DISTANCES: { STOP_NBR: StopsAway; DISTANCE: number }[];
  /** The reference station, one of the line's own. The key is spelled so. */
  STAITON_ID: string;
}

export interface Vehicle {
  /** DUALSERIAL_ID of the station where it is or that it left last. */
  ID: number;
  /** 1 at that station, 0 on the way to the next. */
  ISARRLFT: number;
  /** When it last reported, "2024-03-01 22:31:00". */
  TIME: string;
}

/** Where the buses are, seen from a station. */
export const busesFromStation = apiCall<
  { SUBROUTE_ID: number; SAME_ID: string; TYPE: LineDirection },
  LiveBody
>('/bus/now/sameid3');

/** Where the buses are, seen from the line's station nearest to a position. */
export const busesFromPosition = apiCall<
  { SUBROUTE_ID: number; TYPE: LineDirection; LONGITUDE: string; LATITUDE: string },
  LiveBody
>('/bus/now/lalo3');

/** A line in one direction with its next bus, as a station's list has it. */
export interface StationLine {
  SUB_ROUTEID: number;
  BUS_NAME: string;
  TYPE: LineDirection;
  BUS_START_STATION: string;
  BUS_END_STATION: string;
  NOWBUS_STOP: StopsAway;
  STARTTIME?: string;
  ENDTIME?: string;
  PRICE_NOTE?: string;
}

/** The lines of a station. A direction that does not stop there is an empty object. */
export const linesOfStation = apiCall<
  PageParameters & { IMPORT: string; LONGITUDE: string; LATITUDE: string },
  ListBody<{ UPBUSESINFO: Partial<StationLine>; DOWNBUSESINFO: Partial<StationLine> }>
>('/bus/busWithDirectionBystation');

/** A line in one direction with its next bus, as the stations nearby have it. */
export interface NearbyLine {
  SUBROUTE_ID: number;
  SUBROUTE_NAME: string;
  TYPE: LineDirection;
  STOP_NBR: StopsAway;
  BUS_START_STATION: string;
  BUS_END_STATION: string;
}

export interface NearbyStation extends StationFound {
  LINES: { BUSES_UP?: NearbyLine; BUSES_DOWN?: NearbyLine }[];
}

/** The stations around a position, nearest first. LOCATION is longitude "," latitude. */
export const nearbyStations = apiCall<{ LOCATION: string }, { LIST: NearbyStation[] }>('bus/nearby');

export interface RoutePlan {
  /** Names of the lines in riding order. */
  BUSNAMES: string[];
  /** Where the next bus of the first line is, seen from the boarding station. */
  STATION_COUNT: StopsAway;
  ALL_STOP_NUMBER: number;
  /** In fen. */
  LINE_PRICE: number;
  STEPS: RouteStep[];
}

export const StepType = {
  walk: '1',
  ride: '2',
} as const;

export interface RouteStep {
  STEP_TYPE: (typeof StepType)[keyof typeof StepType];
  STEP_START_NAME: string;
  STEP_END_NAME: string;
  /** The line's name; on a walk its length in words. */
  BUS_NAMES: string;
  BUS_STOP_NUM: number;
  /** From here on only on rides; STATIONS runs from boarding to alighting. */
  SUB_ROUTE_ID?: number;
  SUB_TYPE?: LineDirection;
  STATIONS?: { STATION_ID: string; STATION_NAME: string }[];
  /** First and last departure; servers use either spelling. */
  start_time?: string;
  startTime?: string;
  end_time?: string;
  endTime?: string;
}

/** What the first of the ways has least of. */
export const PlanOrder = {
  changes: 1,
  stops: 2,
} as const;

/** Ways between two points. */
export const planRoute = apiCall<
  {
    START_LONGITUDE: string;
    START_LATITUDE: string;
    END_LONGITUDE: string;
    END_LATITUDE: string;
    QUERY_NUMBER: number;
    LINE_TYPE: (typeof PlanOrder)[keyof typeof PlanOrder];
  },
  ListBody<RoutePlan>
>('/bus/line/latitudelongitude');

/** What can be wrong with a line's data. */
export const lineFeedbackTypes = apiCall<NoParameters, { LIST: { TYPE_ID: string; TYPE: string }[] }>(
  '/user/subroute_feedback/types',
);

export const addLineFeedback = changeCall<{
  SEGMENT_ID: number;
  TYPE_ID: string;
  TYPE: string;
  CONTENT: string;
  PIC_LIST?: string[];
  PHONE_NO?: string;
}>('/user/subroute_feedback/add');

export interface WechatConfig {
  APPID: string;
  TIMESTAMP: number;
  NONCE_STR: string;
  SIGN: string;
}

/** Signs a page's address for the script interface of WeChat's browser. Pages with tickets name the account. */
export const wechatPageConfig = apiCall<{ URL: string; APPID?: string }, WechatConfig>('/wx/jssdk/config');

/** Exchanges the code that WeChat put into the page's address for a session. */
export const wechatPageLogin = apiCall<{ CODE: string; IS_CREATE: 1 }, { SESSION_ID: string }>('/wx/login');
