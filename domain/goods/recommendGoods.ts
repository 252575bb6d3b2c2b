import { html } from 'lit';
import { recommendedGoods } from '../../contract/goods';
import { switchGlobal } from '../../framework/runtime/globals';
import { postPage } from '../../framework/server/postPage';
import type { Recommended } from '../../framework/widgets/lists/SeperatePullPanel';
import './AdListSkuCell';
import { readGoodsCard, type ShownGoods } from './readGoodsCard';

/** Recommended goods to follow a page's own list, in a city that wants them. */
export const recommendGoods = (title: string): Recommended<ShownGoods> | undefined =>
  switchGlobal('NEED_RECOMMEND')
    ? {
        title,
        load: (pageIndex) => postPage(recommendedGoods, {}, pageIndex, readGoodsCard),
        row: (goods) => html`<ad-list-sku-cell .goods=${goods}></ad-list-sku-cell>`,
      }
    : undefined;
