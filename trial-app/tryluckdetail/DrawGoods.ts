import { type DrawDetail, DrawState } from '../../contract/draws';
import { PayMode } from '../../contract/payTypes';
import { type GoodsAbout, readGoodsAbout } from '../../domain/goods/GoodsAbout';
import { listPriceAbove } from '../../domain/goods/listPriceAbove';
import { laterIssue } from '../../domain/trials/ShownDraw';
import { isYes, type Sent, text, texts, whole } from '../../framework/server/sent';

/** An issue of a draw as its page shows it. */
export interface DrawGoods extends GoodsAbout {
  spuId: string;
  issue: string;
  name: string;
  description: string;
  pictures: readonly string[];
  storeName: string;
  /** Yuan, as the server writes it. */
  listPrice: string;
  /** What a try costs, in beans. NaN when the city does not say. */
  price: number;
  /** How many tries there are, and how many nobody has taken yet. */
  needed: number;
  left: number;
  /** Between the two there are no more tries, and no winner yet. */
  isRunning: boolean;
  isAnnounced: boolean;
  /** Once it is announced. */
  winner?: { name: string; icon: string; tries: number; time: string; number: string };
  /** The running issue of the same goods, once this one is announced. */
  latestIssue: string;
  /** How many tries the user has. */
  ownTries: number;
  /** The user's beans. */
  beans: number;
}

const count = (value: unknown): number => Math.max(0, whole(value, 0));

export function readDrawGoods(draw: Sent<DrawDetail>): DrawGoods {
  const { WIN_USER: winner } = draw;
  const state = whole(draw.LUCK_SKU_STATE);
  const isAnnounced = state === DrawState.announced;
  const needed = count(draw.NEED_TRIES);
  return {
    ...readGoodsAbout(draw),
    spuId: text(draw.SPU_ID),
    issue: text(draw.ISSUE),
    name: text(draw.TITLE),
    description: text(draw.DESCRIPTION),
    pictures: texts(draw.PICS),
    storeName: text(draw.STORE_NAME),
    listPrice: text(listPriceAbove(0, draw.LIST_PRICE)),
    price: whole(draw.PAY_PRICE?.[PayMode.beans]),
    needed,
    left: Math.max(0, needed - count(draw.BEEN_TRIED)),
    isRunning: state === DrawState.running,
    isAnnounced,
    ...(isAnnounced &&
      winner && {
        winner: {
          name: text(winner.NICK_NAME),
          icon: text(winner.ICON),
          tries: count(winner.TRIES),
          time: text(winner.WIN_TIME),
          number: text(winner.LUCK_NO),
        },
      }),
    latestIssue: laterIssue(draw),
    ownTries: isYes(draw.TAKE_PART_IN) ? count(draw.TRIES) : 0,
    beans: count(draw.POINTS),
  };
}
