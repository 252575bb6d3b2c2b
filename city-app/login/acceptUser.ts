import type { LoginBody } from '../../contract/account';
import { ReplyCode } from '../../contract/replyCodes';
import { forgetUser } from '../../framework/page/loginRequired';
import { parseUserBean } from '../../framework/runtime/store/session';
import { KQException } from '../../framework/server/failures';
import { logFailure } from '../../framework/server/logRequest';
import { reportFailure } from '../../framework/server/reportFailure';
import { type Sent, text } from '../../framework/server/sent';

/** Makes the user of a login's reply this phone's user. False when the reply has no session: nobody is logged in. */
export function acceptUser({ path }: { path: string }, body: Sent<LoginBody>): boolean {
  if (!text(body.SESSION_ID)) {
    const failure = new KQException(path, ReplyCode.internalFault, 'no session');
    logFailure(failure);
    reportFailure(failure);
    return false;
  }
  // A reply that leaves a key out must not leave the former user's value in its place.
  forgetUser();
  parseUserBean(body);
  return true;
}
