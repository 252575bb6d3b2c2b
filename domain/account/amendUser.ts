import {
  loadSessionAndUser,
  parseUserBean,
  saveUserBean,
  userBean,
} from '../../framework/runtime/store/session';

/**
 * Writes what the city has taken into the record that all pages read. Gives whether it has: not when somebody else has
 * logged in since.
 */
export function amendUser(userId: string, change: Readonly<Record<string, unknown>>): boolean {
  // Other pages may have changed the record.
  loadSessionAndUser();
  if (userBean.USER_ID !== userId) return false;
  parseUserBean(change);
  saveUserBean();
  return true;
}
