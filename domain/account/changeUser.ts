import type { ApiCall } from '../../contract/ApiCall';
import { fire } from '../../framework/runtime/eventBus';
import { RefreshCustomerUserInfoEvent } from '../../framework/runtime/events';
import { userBean } from '../../framework/runtime/store/session';
import { post } from '../../framework/server/post';
import { amendUser } from './amendUser';

let callCount = 0;
/** The number of the call that each field's value comes from. */
const latest: Record<string, number> = {};

/** What the customer-service chat shows of the user. */
const SHOWN_IN_CHAT = ['NICK_NAME', 'ICON'];

/**
 * Changes one field of the user, first in the city, then in the record that all pages read. Gives whether the record
 * has changed: not when the call failed, nor when a later choice was there first.
 */
export async function changeUser<Change extends Record<string, unknown>>(
  call: ApiCall<Change, unknown>,
  change: Change,
): Promise<boolean> {
  const number = ++callCount;
  const { USER_ID } = userBean;
  const [field = ''] = Object.keys(change);
  if (!(await post(call, change)) || number < (latest[field] ?? 0)) return false;
  latest[field] = number;
  if (!amendUser(USER_ID, change)) return false;
  if (SHOWN_IN_CHAT.includes(field)) fire(new RefreshCustomerUserInfoEvent());
  return true;
}
