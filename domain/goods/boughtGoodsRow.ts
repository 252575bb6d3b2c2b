import { html } from 'lit';
import './PreorderSkuModule';

/** Goods that are ordered, or about to be. */
export interface BoughtGoods {
  name: string;
  picture: string;
  /** Colour, size and the like. */
  kind: string;
  count: number;
  price: string;
  /** Empty unless it is higher. */
  listPrice: string;
}

/** Their row. */
export const boughtGoodsRow = (goods: BoughtGoods) => html`<preorder-sku-module
  picture=${goods.picture}
  name=${goods.name}
  count=${goods.count}
  kind=${goods.kind}
  price=${goods.price}
  listPrice=${goods.listPrice}
></preorder-sku-module>`;
