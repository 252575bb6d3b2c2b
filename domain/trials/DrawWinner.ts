import type { Winner } from '../../contract/draws';
import { type Sent, text } from '../../framework/server/sent';

/** Who has won an issue of a draw. */
export interface DrawWinner {
  id: string;
  issue: string;
  name: string;
  icon: string;
  luckyNumber: string;
  time: string;
  tries: string;
  /** The goods. */
  picture: string;
}

export const readWinner = (winner: Sent<Winner>): DrawWinner => ({
  id: text(winner.LUCK_SKU_ID),
  issue: text(winner.ISSUE),
  name: text(winner.NICK_NAME),
  icon: text(winner.ICON),
  luckyNumber: text(winner.WIN_NO),
  time: text(winner.WIN_TIME),
  tries: text(winner.TRIES),
  picture: text(winner.PIC),
});
