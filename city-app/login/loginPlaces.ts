import type { Place } from '../../framework/runtime/places/places';

// The views that only the login page leads to.

export const MsgLoginPlace: Place = { token: 'msglogin' };
export const PwdLoginPlace: Place = { token: 'pwdlogin' };
export const RegisterPlace: Place = { token: 'register' };
