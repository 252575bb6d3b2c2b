import { PayMode } from '../../contract/payTypes';
import { beansText } from '../../framework/runtime/texts/money';
import { number, priceOf, text, whole } from '../../framework/server/sent';

/** What a trial costs, by its PAY_MODE: "30试豆" or "￥9.90"; empty when nobody says. */
export const trialAmountText = (payMode: unknown, amount: unknown): string =>
  whole(payMode) === PayMode.beans ? text(amount) && beansText(number(amount)) : priceOf(amount);
