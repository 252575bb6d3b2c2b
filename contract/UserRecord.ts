/** A user as the replies to every kind of login carry it, beside the "SESSION_ID". */
export interface UserRecord {
  /** 1 for a logged-in user; 0 for a social account without a bound phone. */
  IS_LOGIN: number;
  NICK_NAME: string;
  /** 1 man, 2 woman. */
  SEX: number;
  ADDR: string;
  ICON: string;
  BIRTHDAY: string;
  PHONE: string;
  INIT: string;
  AUTH_LOGIN: string;
  USER_ID: string;
  VIP_LEVEL: number;
  REFERAL_CODE: string;
  /** 1 when a login password is set. */
  ISSET_PASSWD: number;
}
