import type { Draw } from '../../contract/draws';
import { isYes, number, type Sent, whole } from '../../framework/server/sent';
import { readDraw, type ShownDraw } from './ShownDraw';

/** An issue of a draw in which the user takes or took part. */
export interface DrawRecord extends ShownDraw {
  tries: number;
  /** All its tries are taken. */
  isFull: boolean;
  /** Once it is over. Of one that runs, a city may say anything. */
  hasWon: boolean;
}

export const readDrawRecord = (record: Sent<Draw & { TRIES: number; HAS_WON?: number }>): DrawRecord => ({
  ...readDraw(record),
  tries: whole(record.TRIES, 0),
  isFull: number(record.BEEN_TRIED) >= number(record.NEED_TRIES),
  hasWon: isYes(record.HAS_WON),
});
