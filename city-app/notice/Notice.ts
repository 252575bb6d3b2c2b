import type { Message } from '../../contract/messages';
import type { NoticeText } from '../../domain/notices/openedNotice';
import { type Sent, text, whole } from '../../framework/server/sent';

/** A notice in the user's list. */
export interface Notice extends NoticeText {
  id: string;
  /** Address of its picture; empty for none. */
  picture: string;
  /** Where it leads; empty when there is only its text to read. */
  link: string;
  isUnread: boolean;
}

export const readNotice = (message: Sent<Message>): Notice => ({
  id: text(message.MESSAGE_ID),
  title: text(message.TITLE),
  time: text(message.CREATE_TIME),
  content: text(message.CONTENT),
  picture: text(message.LOGO),
  link: text(message.JUMP_URL),
  isUnread: whole(message.STATE, 1) === 0,
});
