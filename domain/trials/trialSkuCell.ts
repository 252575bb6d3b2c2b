import { html } from 'lit';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import '../goods/AdListSkuCell';
import type { ShownGoods } from '../goods/readGoodsCard';

/** Goods worth trying, as a small card. A tap is counted, with the category that they were found in, and opens them. */
export function trialSkuCell(goods: ShownGoods, category = '') {
  const count = () =>
    fire(
      new RecordEvent('trial_optimum_sku_click', {
        SKU_NAME: goods.name,
        ...(category && { CATA_NAME: category }),
      }),
    );
  return html`<ad-list-sku-cell
    .goods=${goods}
    @click=${{ handleEvent: count, capture: true }}
  ></ad-list-sku-cell>`;
}
