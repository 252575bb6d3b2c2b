import { html } from 'lit';
import type { Order, OrderGoods } from './Order';
import { orderedGoodsRow } from './OrderedGoods';
import './TryLuckSkuModule';

/** The row of goods in an order of any kind. */
export const orderGoodsRow = (goods: OrderGoods, { state }: Order) =>
  goods.tries
    ? html`<try-luck-sku-module .goods=${goods} state=${state}></try-luck-sku-module>`
    : orderedGoodsRow(goods);
