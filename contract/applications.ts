import { apiCall, changeCall, type ListBody, type PageParameters } from './ApiCall';
import type { ApplicationState, IcCardType } from './cards';
import type { KQPayType } from './payTypes';

// Applying for a card of plastic, reporting a lost one, applying for a card in the phone.

/** What a kind of card costs and offers. What is absent is not asked for. Amounts in yuan. */
export interface CardTypeInfo {
  DEPOSIT?: number;
  RECHARGE_AMOUNTS?: number[];
  /** By area: 0 the city, 1 around it. */
  POSTAGE?: { '0'?: number; '1'?: number };
  RENT_BIKE_DEPOSIT?: number;
  /** Set for cards of pupils. */
  SCHOOL_LEVEL?: string;
}

/** CARD_TYPE is that of a plastic card, as a text. */
export const cardTypeInfo = apiCall<{ CARD_TYPE: string }, CardTypeInfo>('buscard-api/buscard/type/query');

export interface Applicant {
  REAL_NAME: string;
  PHONE_NO: string;
  ID_CARD_NUMBER: string;
}

/** Photos are public addresses of uploaded pictures. */
export interface CardApplicationForm extends Applicant {
  /** The kind of an elder's card goes out as a text, every other as a number. */
  CARD_TYPE: IcCardType | `${typeof IcCardType.elders}`;
  ADDR: string;
  /** 1 when a bicycle is rented with the card. */
  RENT_BIKE: 0 | 1;
  /** The area, not the amount. */
  POSTAGE: 0 | 1;
  /** 1 for the lowest school. */
  SCHOOL_LEVEL?: 1;
  DEPOSIT: number;
  RECHARGE_AMOUNT: number;
  RENT_BIKE_DEPOSIT: number;
  ID_CARD_PHOTO: string;
  ONE_INCH_PHOTO?: string;
  /** The certificate of an elder. */
  INFO_PHOTO?: string;
}

export const applyForCard = changeCall<CardApplicationForm, { APPLY_RECORD_ID: string }>(
  'buscard-api/buscard/apply/add',
);

/** The kind of a lost card that its user has forgotten. */
export const FORGOTTEN_TYPE = -1;

export interface LossReport extends Applicant {
  CARD_TYPE: IcCardType | typeof FORGOTTEN_TYPE;
  RENT_BIKE: 0 | 1;
  CARD_NO?: string;
  /** These two as in an application that chooses nothing. */
  POSTAGE: 0;
  SCHOOL_LEVEL: 1;
}

export const reportLoss = changeCall<LossReport>('buscard-api/buscard/loss/add');

/** What an application costs; a part without an amount is left out. */
export interface ApplicationFee {
  DEPOSIT?: number;
  RECHARGE_AMOUNT?: number;
  POSTAGE_FEE?: number;
  RENT_BIKE_DEPOSIT?: number;
  TOTAL_AMOUNT: number;
}

export const applicationFee = apiCall<{ APPLY_RECORD_ID: string }, ApplicationFee>(
  'buscard-api/buscard/apply/settlement',
);

/** PAYMENT_STR is what the pay channel takes. */
export const payApplication = changeCall<
  { APPLY_RECORD_ID: string; PAYMENT: KQPayType },
  { PAYMENT_STR: string }
>('buscard-api/buscard/apply/pay');

export interface ApplicationRecord {
  APPLY_RECORD_ID: string;
  ORDER_NO: string;
  CARD_TYPE: IcCardType;
  APPLY_STATE: ApplicationState;
  APPLY_DATE: string;
  TOTAL_AMOUNT: string;
}

export const applicationList = apiCall<PageParameters, ListBody<ApplicationRecord>>(
  'buscard-api/buscard/apply/list',
);

export const LossState = {
  refused: -1,
  reported: 0,
  registered: 1,
} as const;
export type LossState = (typeof LossState)[keyof typeof LossState];

export interface LossRecord {
  CARD_NO: string;
  CARD_TYPE: LossReport['CARD_TYPE'];
  STATE: LossState;
  RENT_BIKE: number;
  LOSS_DATE: string;
}

export const lossList = apiCall<PageParameters, ListBody<LossRecord>>('buscard-api/buscard/loss/list');

export const applyForVirtualCard = changeCall<Applicant & { ID_CARD_PHOTO: string }>(
  'buscard-api/vcard/apply/add',
);
export const cancelVirtualCardApplication = changeCall<{ APPLY_ID: string }>(
  'buscard-api/vcard/apply/cancel',
);
