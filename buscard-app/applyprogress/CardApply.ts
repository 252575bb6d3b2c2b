import type { VirtualCardApplication } from '../../contract/cards';
import { number, type Sent, text } from '../../framework/server/sent';

/** An application for the card in the phone. */
export interface CardApply {
  id: string;
  state: 'under way' | 'refused' | 'done';
  /** Why it is refused. Cities keep the reason when somebody applies again. */
  failReason: string;
  name: string;
  phone: string;
  idNumber: string;
  photo: string;
}

const states: Record<number, CardApply['state']> = { [-1]: 'refused', 2: 'done' };

export function readCardApply(sent: Sent<VirtualCardApplication>): CardApply {
  const state = states[number(sent.STATE)] ?? 'under way';
  return {
    id: text(sent.APPLY_ID),
    state,
    failReason: state === 'refused' ? text(sent.FAIL_REASON) : '',
    name: text(sent.REAL_NAME),
    phone: text(sent.PHONE_NO),
    idNumber: text(sent.ID_CARD_NUMBER),
    photo: text(sent.ID_CARD_PHOTO),
  };
}
