import { APP_TOO_OLD } from '../../contract/checkout';
import { STAFF_CARD_REFUSED } from '../../contract/orders';
import { tellShell } from '../../framework/runtime/phone/shell';
import { toast } from '../../framework/runtime/toast';
import { type CallFailure, KQException } from '../../framework/server/failures';

/** Refusals that mean more than their text says. */
const refusals: Record<string, () => void> = {
  // The app is too old: only the phone knows the way to a newer one.
  [APP_TOO_OLD]: () => tellShell('x_system', 'checkAppVersion'),
  [STAFF_CARD_REFUSED]: () => toast('员工卡无法使用'),
};

/** For an order that is sent or paid. Gives whether there was more to say than usual. */
export function explainPayRefusal(failure: CallFailure): boolean {
  const react = failure instanceof KQException ? refusals[failure.code] : undefined;
  react?.();
  return Boolean(react);
}
