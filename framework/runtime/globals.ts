import type {
  AboutTexts,
  AdSlots,
  BusDeployment,
  Features,
  OutsideAdSlots,
} from '../../deployment/Deployment';

/** A row of the "my" page. */
export interface EnterRow {
  icon: string;
  name: string;
  text: string;
  /** A module token; empty for none. */
  url: string;
  /** "1": only for a logged-in user. */
  needLogin: string;
  plugin?: { varName: string; funName: string; params: string[] };
}

/** What the configuration scripts define. A document loads only some of them, so any may be missing. */
export interface ConfigurationGlobals extends AboutTexts, BusDeployment, Features, AdSlots, OutsideAdSlots {
  versions: string;
  api: string;
  token: string;
  isProd: boolean;
  usesign: boolean;
  pageStatistics: boolean;
  source: string;
  cityname: string;
  cityappname: string;
  staticWebHost: string;
  logdebug: boolean;
  toastpagenotifylog: boolean;
  test: boolean;
  platform: boolean;
  busPath: string;
  API_DELAY_TIME: number;
  utcOffset: number;

  SERVICE_TEL: string;

  /** The ad slot after a ride, which only older documents name. */
  APP_BRTTICKET_BUY_SUCCESS: string;

  isAndroid: boolean;

  BASE_URL: string;
  TEST_BASE_URL: string;
  SHARE_BASE_URL: string;
  trial_sku_desc_url: string;
  trial_sku_share_url: string;
  tryluck_sku_desc_url: string;
  tryluck_sku_share_url: string;
  sku_share_url: string;
  coupon_get_url: string;
  my_point_desc_url: string;
  member_level_url: string;
  member_ranking_url: string;
  priviege_url_badge: string;
  priviege_url_bean: string;
  priviege_url_birth: string;
  priviege_url_coupon: string;
  priviege_url_ticket: string;
  priviege_url_try: string;
  invite_rule_url: string;
  invite_to_register_url: string;
  invite_url: string;
  cloud_card_desc: string;
  staff_card_desc: string;
  cloud_card_agreement: string;

  numlist: number[];
  enterlist: EnterRow[];
  taskconfig: Record<string, string>;
  loginconfig: string;

  CART: string;
  LOSE_TICKET: string;
  BOOK_MEAL_LIST: string;
  BLUE_QUESTION_MARK: string;
  SHARE: string;
  CONSUME_RECORD: string;

  browser: { mobile: boolean; ios: boolean };

  SIGN: boolean;
  /** With a platform's secret it signs in that platform's name. */
  sign: (body: string, token: string, sessionId?: string, secret?: string) => string;
  secretid: string;
  md5: (text: string) => string;
}

declare global {
  interface Window extends Partial<ConfigurationGlobals> {}
}

type NamesOf<Type> = {
  [Name in keyof ConfigurationGlobals]: ConfigurationGlobals[Name] extends Type ? Name : never;
}[keyof ConfigurationGlobals];

/** A text that a configuration script may have set; else empty. */
export const textGlobal = (name: NamesOf<string>): string => window[name] || '';

/** A switch that a configuration script may have set; else off. */
export const switchGlobal = (name: NamesOf<boolean>): boolean => Boolean(window[name]);

/** A number that a configuration script may have set; else 0. */
export const numberGlobal = (name: NamesOf<number>): number => window[name] || 0;

/** How many minutes the city's clocks are ahead of UTC, where a configuration script tells. */
export const utcOffsetGlobal = (): number | undefined => window.utcOffset;

/** What kind of browser shows a bus page. */
export const browserGlobal = (): ConfigurationGlobals['browser'] =>
  window.browser ?? { mobile: false, ios: false };

/** The point task that each trigger completes; undefined where the document has not loaded the map. */
export const taskconfigGlobal = (): Record<string, string> | undefined => window.taskconfig || undefined;

/** The rows of the page "my", and the numbers of those that begin a group, counted from 0. */
export const enterlistGlobal = (): EnterRow[] => window.enterlist ?? [];
export const numlistGlobal = (): number[] => window.numlist ?? [];

/** Whether this deployment's city is one of those that a configuration script lists. */
export const cityIsAmong = (name: NamesOf<string[]>): boolean =>
  window[name]?.includes(textGlobal('citycode')) ?? false;

/** The MD5 digest of a text, 32 lower-case hexadecimal digits. The signing script brings it along. */
export const md5Hex = (text: string): string => window.md5!(text);
