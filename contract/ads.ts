import { apiCall, type ListBody } from './ApiCall';

export interface Ad {
  NAME: string;
  PIC_URL: string;
  /** Web address or module token; empty for a picture that leads nowhere. */
  PIC_GOTO: string;
  START_TIME: string;
  END_TIME: string;
}

export interface AdList extends ListBody<Ad> {
  /** Display name of the slot. */
  CN_NAME: string;
}

/** The ads of a slot. Some pages name the page of the list. */
export const adList = apiCall<{ EN_NAME: string; PAGE_CAPACITY?: string; PAGE_INDEX?: string }, AdList>(
  'system-api/ad/list',
);
