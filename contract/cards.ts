import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';

/** The two cards that live in the phone: the city's and the one for its staff. */
export type CardKind = 'zdk_buscard' | 'zdk_staffcard';

/** Of a card in the phone. Only an open one can be used. */
export const CardState = {
  notOpened: 0,
  /** Applied for, and not open yet. */
  applied: 1,
  open: 2,
  frozen: 3,
} as const;
export type CardState = (typeof CardState)[keyof typeof CardState];

/** A card in the phone. */
export interface VirtualCard {
  CARD_TYPE: CardKind;
  STATE: CardState;
  CARD_NO: string;
  /** Yuan. */
  AMOUNT: number;
  CARD_DESC: string;
  /** -1 while the service is interrupted. */
  SERVICE_STATE?: number;
}

export const virtualCardList = apiCall<NoParameters, { LIST: VirtualCard[] }>('buscard-api/vcard/list');

/** Refuses a code for a card that is not usable, or no longer: the list of cards says what became of it. */
export const CARD_CHANGED = 'VCD100002';

/** The text of the code that a bus reads. It serves for a minute. */
export const rideCode = apiCall<{ CARD_NO: string; CARD_TYPE: CardKind }, { QRCODE: string }>(
  'buscard-api/vcard/QRCode',
);

export const VirtualApplicationState = {
  refused: -1,
  underWay: 1,
  done: 2,
} as const;
export type VirtualApplicationState = (typeof VirtualApplicationState)[keyof typeof VirtualApplicationState];

/** The application for a card in the phone. */
export interface VirtualCardApplication {
  APPLY_ID: string;
  STATE: VirtualApplicationState;
  REAL_NAME: string;
  PHONE_NO: string;
  ID_CARD_NUMBER: string;
  /** Address of the photo of the identity card. */
  ID_CARD_PHOTO: string;
  FAIL_REASON?: string;
}

export const virtualCardApplication = apiCall<{ CARD_TYPE: CardKind }, VirtualCardApplication>(
  'buscard-api/vcard/apply/detail',
);

/** The kinds of plastic cards. */
export const IcCardType = {
  ordinary: 0,
  pupils: 1,
  elders: 2,
  love: 3,
  /** The city's own. */
  city: 4,
} as const;
export type IcCardType = (typeof IcCardType)[keyof typeof IcCardType];

/** A card of plastic that the user has bound. */
export interface IcCard {
  CARD_TYPE: IcCardType;
  CARD_NO: string;
  /** Yuan. */
  AMOUNT: string;
}

export const icCardList = apiCall<PageParameters, ListBody<IcCard>>('buscard/list');
export const unbindIcCard = changeCall<{ CARD_NO: string }>('buscard/unbind');

/** Which two of the three a page sends depends on what the city asks for. */
export const bindIcCard = changeCall<{ ID_CARD_NUMBER?: string; REAL_NAME?: string; CARD_NO?: string }>(
  '/buscard/bind',
);

export const ApplicationState = {
  refused: -1,
  unpaid: 0,
  paid: 1,
  sent: 2,
} as const;
export type ApplicationState = (typeof ApplicationState)[keyof typeof ApplicationState];

/** An application for a card of plastic. */
export interface CardApplication {
  APPLY_RECORD_ID: string;
  APPLY_STATE: ApplicationState;
  FAIL_REASON: string;
  CARD_TYPE: IcCardType;
  LOGISTICS_NO: string;
  ORDER_NO: string;
  APPLY_DATE: string;
  REAL_NAME: string;
  PHONE_NO: string;
  ID_CARD_NUMBER: string;
  /** Yuan, like the three below. */
  RECHARGE_AMOUNT: number;
  DEPOSIT: number;
  POSTAGE_FEE: number;
  RENT_BIKE_DEPOSIT: number;
  ADDR: string;
}

export const cardApplication = apiCall<{ APPLY_RECORD_ID: string }, CardApplication>(
  'buscard-api/buscard/apply/detail',
);
