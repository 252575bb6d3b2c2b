import type { KQPayType } from '../../contract/payTypes';
import { isPaidByPhone } from '../../framework/runtime/phone/payment';
import { toast } from '../../framework/runtime/toast';
import { toastUnclear } from '../../framework/server/unclearChanges';

/** Says what is known of a lost order: where the phone pays, no money has moved yet. */
export const toastLost = (payment: KQPayType): Promise<void> =>
  isPaidByPhone(payment) ? toast('网络不稳定，没有扣款，请重试') : toastUnclear();
