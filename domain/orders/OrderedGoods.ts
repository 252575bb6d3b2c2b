import type { OrderedSku } from '../../contract/orders';
import { PayMode } from '../../contract/payTypes';
import { beansText, priceText } from '../../framework/runtime/texts/money';
import { fen, number, type Sent, text, whole } from '../../framework/server/sent';
import type { BoughtGoods } from '../goods/boughtGoodsRow';

/** Goods of an order. */
export interface OrderedGoods extends BoughtGoods {
  skuId: string;
}

const money = (yuan: unknown): string => (text(yuan) ? priceText(fen(yuan)) : '');

export const readOrderedGoods = (sku: Sent<OrderedSku>): OrderedGoods => ({
  skuId: text(sku.SKU_ID),
  name: text(sku.SKU_NAME),
  // Servers join an address to a picture that is not there.
  picture: text(sku.SKU_PIC).includes('null') ? '' : text(sku.SKU_PIC),
  kind: text(sku.SKU_PROPS_NAME),
  count: whole(sku.SKU_NUM, 0),
  price: number(sku.PAY_MODE) === PayMode.beans ? beansText(number(sku.POINTS)) : money(sku.SKU_BUY_PRICE),
  listPrice: money(sku.LIST_PRICE),
});
