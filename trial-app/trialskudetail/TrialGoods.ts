import { PayMode } from '../../contract/payTypes';
import type { TrialDetail } from '../../contract/trials';
import { type GoodsAbout, readGoodsAbout } from '../../domain/goods/GoodsAbout';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { isYes, type Sent, text, texts, whole } from '../../framework/server/sent';

/** Goods to try, as their page shows them. */
export interface TrialGoods extends GoodsAbout {
  spuId: string;
  name: string;
  /** Markup. */
  description: string;
  pictures: readonly string[];
  /** Whether the price is in beans. */
  isForBeans: boolean;
  /** Empty when the city names none. */
  price: string;
  listPrice: string;
  /** How many pieces are left. */
  left: number;
  hasJoined: boolean;
  /** When the trial opens and closes. */
  start: string;
  end: string;
}

export function readTrialGoods(trial: Sent<TrialDetail>): TrialGoods {
  const isForBeans = whole(trial.PAY_MODE) === PayMode.beans;
  return {
    spuId: text(trial.SPU_ID),
    name: text(trial.TITLE),
    description: text(trial.DESCRIPTION),
    pictures: texts(trial.PICS),
    isForBeans,
    price: isForBeans ? text(trial.PAY_PRICE) && String(whole(trial.PAY_PRICE, 0)) : text(trial.PAY_PRICE),
    listPrice: text(listPriceAbove(trial.PAY_PRICE, trial.LIST_PRICE, trial.PAY_MODE)),
    left: whole(trial.REMAINING, 0),
    hasJoined: isYes(trial.TAKE_PART_IN),
    start: text(trial.START_TIME),
    end: text(trial.END_TIME),
    ...readGoodsAbout(trial),
  };
}
