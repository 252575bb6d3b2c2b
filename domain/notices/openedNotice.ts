import { readLocalObject, writeLocal } from '../../framework/runtime/localStore';
import { OPENED_NOTICE_KEY } from '../../framework/runtime/storeKeys';
import { text } from '../../framework/server/sent';

/** What there is to read of a notice. */
export interface NoticeText {
  title: string;
  /** "2018-03-09 14:05:00". */
  time: string;
  content: string;
}

export const saveOpenedNotice = ({ title, time, content }: NoticeText): void =>
  writeLocal(OPENED_NOTICE_KEY, JSON.stringify({ title, time, content }));

/** The notice that was handed over last; undefined when there is none. */
export function readOpenedNotice(): NoticeText | undefined {
  const stored = readLocalObject(OPENED_NOTICE_KEY);
  return stored && { title: text(stored.title), time: text(stored.time), content: text(stored.content) };
}
