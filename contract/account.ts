import { changeCall, perTapCall, repeatableCall } from './ApiCall';
import type { UserRecord } from './UserRecord';

/** What every way in tells about the phone. */
export interface LoginParameters {
  /** Where the app's package comes from. */
  SOURCE: string;
  IMEI: string;
  /** Client id for push messages. */
  CID: string;
  /** Version of the app. */
  VER: string;
}

export type LoginBody = UserRecord & { SESSION_ID: string };

interface Phone {
  PHONE: string;
}

interface PhoneAndCode extends Phone {
  SMS_CODE: string;
}

/** PASSWD, OLD_PASSWD and NEW_PASSWD are digests: no password travels in clear. */
interface Password {
  PASSWD: string;
}

/** How a login is refused when name and password do not belong together. */
export const WRONG_PASSWORD = ['USR100007', 'USR100008'];

export const passwordLogin = repeatableCall<LoginParameters & Password & { USERNAME: string }, LoginBody>(
  'login-api/user/login',
);

export const smsLoginCode = perTapCall<Phone>('login-api/user/smscode/get');
export const smsLogin = perTapCall<LoginParameters & PhoneAndCode, LoginBody>('login-api/user/smscode/login');

export const registerCode = perTapCall<Phone>('login-api/user/smscode/register');
export const register = changeCall<LoginParameters & PhoneAndCode & Password, LoginBody>(
  'login-api/user/city/register',
);

export const recoveryCode = perTapCall<Phone>('login-api/user/smscode/forget');
/** PLATFORM is 1 inside the app, 0 in a browser. */
export const recoverPassword = changeCall<PhoneAndCode & Password & { PLATFORM: 0 | 1 }>(
  'login-api/user/city/change',
);

export const changePhoneCode = perTapCall<Phone>('login-api/user/smscode/changePhone');
export const changePhone = changeCall<PhoneAndCode>('login-api/user/phone/bind');

export const changePassword = perTapCall<{ OLD_PASSWD: string; NEW_PASSWD: string }>('user/password/change');
export const setPassword = repeatableCall<{ NEW_PASSWD: string }>('user/password/set');

/** The outside account that a user comes with: 1 for WeChat. */
interface ThirdAccount {
  THIRD_TYPE: 1;
}

/** IS_LOGIN is 1 for an account that has a user. Any other gets a session in which it can bind a phone. */
export const thirdLogin = repeatableCall<
  LoginParameters &
    ThirdAccount & {
      UNION_ID: string;
      OPEN_ID: string;
      NICK_NAME: string;
      SEX: number;
      ICON: string;
      COUNTRY: string;
      PROVINCE: string;
      CITY: string;
    },
  LoginBody
>('login-api/thirdlogin/login');

/**
 * With MANDATORY 0 a phone that belongs to another outside account gets no code, and PHONE_BIND_THIRD is 1.
 * With MANDATORY 1 the code is sent all the same.
 */
export const thirdBindCode = perTapCall<
  Phone & ThirdAccount & { MANDATORY: 0 | 1 },
  { PHONE_BIND_THIRD: number }
>('login-api/thirdlogin/smscode/get');

/** Without a new SESSION_ID the session of the outside account goes on. */
export const thirdBindPhone = changeCall<
  LoginParameters & PhoneAndCode & ThirdAccount,
  UserRecord & { SESSION_ID?: string }
>('login-api/thirdlogin/bindphone/login');

/** Changes one field of the user. */
export const updateUser = repeatableCall<{ NICK_NAME: string } | { SEX: 1 | 2 } | { BIRTHDAY: string }>(
  'user-api/user/info/update',
);

/** ICON is the public address of an uploaded picture. */
export const changeIcon = repeatableCall<{ ICON: string }>('/user/icon/upload');

export const logOut = repeatableCall('login-api/wx/logout');
