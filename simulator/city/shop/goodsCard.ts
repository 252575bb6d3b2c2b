import { type GoodsCard, GoodsType } from '../../../contract/goods';
import { yuanText } from '../../../framework/runtime/texts/money';
import type { City } from '../answer';
import { goodsPicture } from './goodsPicture';
import type { ShopGoods } from './Shop';

export const stypeOf = ({ store }: ShopGoods): GoodsType =>
  store.isOffline ? GoodsType.offline : GoodsType.toAddress;

/** Goods as lists show them, with the cheapest of their specifications. */
export function goodsCard(city: City, goods: ShopGoods): GoodsCard {
  const [cheapest] = goods.skus.toSorted((one, other) => one.price - other.price);
  return {
    SPU_ID: goods.id,
    NAME: goods.name,
    DESCRIPTION: goods.description,
    PIC: goodsPicture(city, goods, 360),
    SALE_PRICE: yuanText(cheapest!.price),
    LIST_PRICE: yuanText(cheapest!.listPrice),
    PROPERTIES: cheapest!.props,
    STYPE: stypeOf(goods),
  };
}
