import type { Trial } from '../../contract/trials';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { trialAmountText } from '../../domain/trials/trialAmountText';
import { number, priceOf, type Sent, text } from '../../framework/server/sent';

/** Goods that can be tried for a while. */
export interface DailyTrial {
  id: string;
  title: string;
  picture: string;
  price: string;
  listPrice: string;
  /** How many pieces are left. */
  left: number;
  start: string;
  end: string;
}

export const readDailyTrial = (trial: Sent<Trial>): DailyTrial => ({
  id: text(trial.DAY_SKU_ID),
  title: text(trial.TITLE),
  picture: text(trial.PIC),
  price: trialAmountText(trial.PAY_MODE, trial.PAY_PRICE),
  listPrice: priceOf(listPriceAbove(trial.PAY_PRICE, trial.LIST_PRICE, trial.PAY_MODE)),
  left: number(trial.REMAINING),
  start: text(trial.START_TIME),
  end: text(trial.END_TIME),
});
