import type { OrderedSku } from '../../contract/orders';
import { PayMode } from '../../contract/payTypes';
import { beansText } from '../../framework/runtime/texts/money';
import { number, priceOf, type Sent, text, whole } from '../../framework/server/sent';
import type { BoughtGoods } from '../goods/boughtGoodsRow';
import { listPriceAbove } from '../goods/listPriceAbove';

/** Goods of an order. */
export interface OrderedGoods extends BoughtGoods {
  skuId: string;
}

export const readOrderedGoods = (sku: Sent<OrderedSku>): OrderedGoods => ({
  skuId: text(sku.SKU_ID),
  name: text(sku.SKU_NAME),
  // Servers join an address to a picture that is not there.
  picture: text(sku.SKU_PIC).includes('null') ? '' : text(sku.SKU_PIC),
  kind: text(sku.SKU_PROPS_NAME),
  count: whole(sku.SKU_NUM, 0),
  price: number(sku.PAY_MODE) === PayMode.beans ? beansText(number(sku.POINTS)) : priceOf(sku.SKU_BUY_PRICE),
  listPrice: priceOf(listPriceAbove(sku.SKU_BUY_PRICE, sku.LIST_PRICE, sku.PAY_MODE)),
});
