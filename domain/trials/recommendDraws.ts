import { html } from 'lit';
import { drawList } from '../../contract/draws';
import { postPage } from '../../framework/server/postPage';
import type { Recommended } from '../../framework/widgets/lists/SeperatePullPanel';
import { readDraw, type ShownDraw } from './ShownDraw';
import './TrySkuCell';

/** The running draws, to follow what a page tells of the user's own. */
export const recommendDraws: Recommended<ShownDraw> = {
  title: '试试这些吧',
  load: (pageIndex) => postPage(drawList, {}, pageIndex, readDraw),
  row: (draw) => html`<try-sku-cell .draw=${draw}></try-sku-cell>`,
};
