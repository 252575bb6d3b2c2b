import type { Draw } from '../../contract/draws';
import { number, type Sent, text } from '../../framework/server/sent';
import { listPriceAbove } from '../goods/listPriceAbove';

/** An issue of a draw as lists show it. */
export interface ShownDraw {
  id: string;
  issue: string;
  title: string;
  picture: string;
  /** What the goods are worth, as the server writes it. */
  value: string;
  /** How much of the tries is taken. */
  percent: number;
}

export const readDraw = (draw: Sent<Draw>): ShownDraw => ({
  id: text(draw.LUCK_SKU_ID),
  issue: text(draw.ISSUE),
  title: text(draw.TITLE),
  picture: text(draw.PIC),
  value: text(listPriceAbove(0, draw.LIST_PRICE)),
  percent: percentOf(number(draw.BEEN_TRIED), number(draw.NEED_TRIES)),
});

/** The issue of the same goods that follows an issue; empty when that is the latest. */
export const laterIssue = ({ ISSUE, LATEST_ISSUE }: Sent<{ ISSUE: string; LATEST_ISSUE: string }>): string =>
  text(LATEST_ISSUE) === text(ISSUE) ? '' : text(LATEST_ISSUE);

/** Whole, and half a percent counts as one. */
const percentOf = (tried: number, needed: number): number =>
  needed > 0 ? Math.round((tried * 100) / needed) : 0;
