import type { OutsideAd } from '../../../framework/runtime/phone/outsideAds';
import type { PaymentOutcome } from '../../../framework/runtime/phone/payment';

/** Where the phone is, in degrees as texts. */
export interface HostPosition {
  longitude: string;
  latitude: string;
  /** The street address, from hosts that know it. */
  add?: string;
}

/** An item of the title bar. A tap on the right one calls the page driver's onMenuSelect. */
export interface TitleBarItem {
  str?: string;
  /** Icon name or file. */
  iconsel?: string;
}

export interface PhotoFile {
  /** On the phone. */
  filePath: string;
  /** In the object storage. */
  ossPath: string;
}

interface PayOption {
  oid: string;
  oname: string;
  oimgurl: string;
  selected: 0 | 1;
}

/**
 * Everything that a bus page can ask of its host: the app shell, the older shell, WeChat's browser or a
 * desktop browser. What a host lacks does nothing or says so; it never fails. Questions wait by themselves
 * until the host can answer, and "undefined" is the answer of a user who cancels and of a host that can't.
 */
export interface Native {
  /** Prepares the host. Pages call hostReady(). */
  ready(): Promise<void>;
  /** Shows a short text; settles when the host reports it, which some never do. Pages fire a ToastEvent. */
  Toast(text: string): Promise<void>;

  /** Opens a page: "Line.html?…" of the bus pages, or one of another folder such as "buscard-app/cardinfo.html". */
  Goto(address: string): void;
  /** Opens a bus page as a modal one; it closes itself with AlertOut. */
  Alert(address: string): void;
  AlertOut(): void;
  Back(): void;
  Gohome(): void;
  /** Lets the user log in. */
  login(): void;

  /** Pages ask getPosition(), which never waits long. */
  Getposition(): Promise<HostPosition | undefined>;
  /** Keeps a text for the next visit. */
  setCache(name: string, text: string): void;
  /** Empty when there is none. */
  getCache(name: string): Promise<string>;
  /** Brightness for a code that is scanned. */
  HeightLight(value: 'maxbrightness' | 'resetbrightness'): void;
  /** The address of a picture of the QR code. */
  code(text: string, width?: number): Promise<string | undefined>;

  /** Whether its title bar shows items. Where it doesn't, pages have buttons of their own. */
  readonly showsItems: boolean;
  setLeftItem(item: TitleBarItem): void;
  setRightItem(item: TitleBarItem): void;
  /** Lets the user pull the page down, which calls window.onRefresh. */
  offerRefresh(): void;
  /** Asks in the host's dialog; true for the first button. */
  alertText(title: string, msg: string, button: [confirm: string, cancel: string]): Promise<boolean>;

  /** Whether photos can be uploaded. Where they can't, pages ask for none. */
  readonly takesPhotos: boolean;
  /** Lets the user choose or take a photo; gives its path on the phone. */
  toPhoto(): Promise<string | undefined>;
  /** Uploads photos and gives their public addresses in the same order; none at once for no photos. */
  uploadFiles(files: PhotoFile[]): Promise<string[] | undefined>;

  doRecordEvent(eventId: string, information: Record<string, string>): void;
  /** Shows the line on the host's map. */
  setMap(line: { id: number; direction: number; longitude: string; latitude: string }): void;

  /** Whether WeChat Pay can be offered. */
  isCanPayByApp(): Promise<boolean>;
  /** Lets the user choose how to pay; gives the "oid". */
  pay_list(options: PayOption[]): Promise<string | undefined>;
  /** Pays with what the server prepared. WeChat's browser does not tell what came of it. */
  pay(channel: string, payText: string): Promise<PaymentOutcome>;

  getAdInfo(slotId: string): Promise<OutsideAd | undefined>;
  adClick(adId: string): void;
}
