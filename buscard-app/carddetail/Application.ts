import { ApplicationState, type CardApplication } from '../../contract/cards';
import { applicationStates } from '../../domain/cards/applicationStates';
import { cardKindOf } from '../../domain/cards/cardKinds';
import { type Sent, text, whole, yuan } from '../../framework/server/sent';

export interface Application {
  id: string;
  cardName: string;
  /** Undefined for one that nobody knows yet. */
  state?: { word: string; colour: string };
  isUnpaid: boolean;
  hasFailed: boolean;
  failReason: string;
  logisticsNo: string;
  orderNo: string;
  date: string;
  /** Name, phone and identity card of who applied. */
  person: string[];
  recharge: string;
  deposit: string;
  postage: string;
  address: string;
}

export function readApplication(sent: Sent<CardApplication>): Application {
  const state = whole(sent.APPLY_STATE);
  return {
    id: text(sent.APPLY_RECORD_ID),
    cardName: cardKindOf(sent.CARD_TYPE).name,
    state: applicationStates[state],
    isUnpaid: state === ApplicationState.unpaid,
    hasFailed: state === ApplicationState.refused,
    failReason: text(sent.FAIL_REASON),
    logisticsNo: text(sent.LOGISTICS_NO),
    orderNo: text(sent.ORDER_NO),
    date: text(sent.APPLY_DATE),
    person: [sent.REAL_NAME, sent.PHONE_NO, sent.ID_CARD_NUMBER].map(text),
    recharge: yuan(sent.RECHARGE_AMOUNT),
    deposit: yuan(sent.DEPOSIT),
    postage: yuan(sent.POSTAGE_FEE),
    address: text(sent.ADDR),
  };
}
