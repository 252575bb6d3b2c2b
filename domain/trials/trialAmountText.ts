import { PayMode } from '../../contract/payTypes';
import { beansText, priceText } from '../../framework/runtime/texts/money';
import { fen, number, whole } from '../../framework/server/sent';

/** What a trial costs, by its PAY_MODE: "30试豆" or "￥9.90". */
export const trialAmountText = (payMode: unknown, amount: unknown): string =>
  whole(payMode) === PayMode.beans ? beansText(number(amount)) : priceText(fen(amount));
