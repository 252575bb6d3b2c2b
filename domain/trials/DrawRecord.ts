import type { Draw } from '../../contract/draws';
import { isYes, number, type Sent, whole } from '../../framework/server/sent';
import { readDraw, type ShownDraw } from './ShownDraw';

/** An issue of a draw in which the user takes or took part. */
export interface DrawRecord extends ShownDraw {
  tries: number;
  /** As far as the record tells: its tries are taken, and the city says something of who has won. */
  isOver: boolean;
  hasWon: boolean;
}

export const readDrawRecord = (record: Sent<Draw & { TRIES: number; HAS_WON?: number }>): DrawRecord => ({
  ...readDraw(record),
  tries: whole(record.TRIES, 0),
  isOver: record.HAS_WON !== undefined && number(record.BEEN_TRIED) >= number(record.NEED_TRIES),
  hasWon: isYes(record.HAS_WON),
});
