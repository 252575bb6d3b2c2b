import type { VirtualCardApplication } from '../../contract/cards';
import { number, type Sent, text } from '../../framework/server/sent';

/** An application for the card in the phone. */
export interface CardApply {
  id: string;
  state: 'under way' | 'refused' | 'done';
  failReason: string;
  name: string;
  phone: string;
  idNumber: string;
  photo: string;
}

const states: Record<number, CardApply['state']> = { [-1]: 'refused', 2: 'done' };

export const readCardApply = (sent: Sent<VirtualCardApplication>): CardApply => ({
  id: text(sent.APPLY_ID),
  state: states[number(sent.STATE)] ?? 'under way',
  failReason: text(sent.FAIL_REASON),
  name: text(sent.REAL_NAME),
  phone: text(sent.PHONE_NO),
  idNumber: text(sent.ID_CARD_NUMBER),
  photo: text(sent.ID_CARD_PHOTO),
});
