import type { Draw } from '../../contract/draws';
import { type Sent, text, whole } from '../../framework/server/sent';
import { readDraw, type ShownDraw } from './ShownDraw';

/** An issue of a draw in which the user takes or took part. */
export interface DrawRecord extends ShownDraw {
  tries: number;
  /** Undefined as long as the draw runs. */
  hasWon?: boolean;
}

const WON = 1;

export const readDrawRecord = (record: Sent<Draw & { TRIES: number; HAS_WON?: number }>): DrawRecord => ({
  ...readDraw(record),
  tries: whole(record.TRIES, 0),
  ...(text(record.HAS_WON) && { hasWon: whole(record.HAS_WON) === WON }),
});
