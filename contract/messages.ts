import { apiCall, type ListBody, type NoParameters, type PageParameters, repeatableCall } from './ApiCall';

/** A notice to one user. */
export interface Message {
  MESSAGE_ID: string;
  TITLE: string;
  /** "2018-03-09 14:05:00". */
  CREATE_TIME: string;
  CONTENT: string;
  /** Address of its picture; may be empty. */
  LOGO: string;
  /** Module token, web address or shell address; empty for a notice that leads nowhere. */
  JUMP_URL: string;
  /** 0 unread. */
  STATE: number;
}

export const unreadMessageCount = apiCall<NoParameters, { COUNT: number }>('user/message/unread');

export const messageList = apiCall<PageParameters, ListBody<Message>>('user/message/list');

export const readMessage = repeatableCall<{ MESSAGE_ID: string }>('user/message/read');
