import { html } from 'lit';
import { boughtGoodsRow } from '../goods/boughtGoodsRow';
import type { Order, OrderGoods } from './Order';
import './TryLuckSkuModule';

/** The row of goods in an order of any kind. */
export const orderGoodsRow = (goods: OrderGoods, { state }: Order) =>
  goods.tries
    ? html`<try-luck-sku-module .goods=${goods} state=${state}></try-luck-sku-module>`
    : boughtGoodsRow(goods);
