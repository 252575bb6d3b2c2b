import { appSession } from '../../../framework/runtime/store/session';

/** The app's shells open these pages only for a logged-in user. */
export const needsLogin = (address: string): boolean =>
  !appSession.id && /^([^/?]+\/)?(cardinfo|correction)\.html/.test(address);
