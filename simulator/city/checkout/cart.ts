import {
  addToCart,
  type CartLine,
  cartList,
  cartQuantity,
  clearInvalidInCart,
  deleteFromCart,
  editCart,
} from '../../../contract/cart';
import { GoodsType, UNKNOWN_GOODS } from '../../../contract/goods';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { wang } from '../Residents';
import { stypeOf } from '../shop/goodsCard';
import { goodsPicture } from '../shop/goodsPicture';
import type { Pieces, Shop } from '../shop/Shop';
import { checkQuantities } from './checkQuantities';

/** What 王小满 has collected: from several stores, and with goods that cannot be bought any more. */
function pastCart({ goods }: Shop): Pieces[] {
  const named = (begin: string) => goods.find(({ name }) => name.startsWith(begin))!;
  const pieces = (begin: string, quantity: number, at = 0) => ({ sku: named(begin).skus[at]!, quantity });
  return [
    pieces('保温杯', 2, 3),
    pieces('台灯', 1),
    pieces('电热毯', 1),
    pieces('绿茶', 1),
    pieces('葡萄', 5),
    pieces('泓岭公交七十周年', 1),
    pieces('拿铁', 1),
  ];
}

/** What users mean to buy. */
export const cart: CityPart = (city) => {
  city.residents.withPhone(wang.phone)!.cart.push(...pastCart(city.shop));

  const line = ({ sku, quantity }: Pieces): CartLine => ({
    SKU_ID: sku.id,
    SPU_ID: sku.goods.id,
    NAME: sku.goods.name,
    PIC: goodsPicture(city, sku.goods, 240),
    PROPS: sku.props,
    PROPS_NAME: sku.propsName,
    STYPE: stypeOf(sku.goods),
    STATE: sku.goods.isWithdrawn ? 1 : 0,
    NUM: quantity,
    STOCK: sku.stock,
    QUOTA: sku.goods.quota,
    BUY_PRICE: sku.price / 100,
    LIST_PRICE: sku.listPrice / 100,
    IS_STAFF_PAY: sku.goods.store.isForStaff ? 1 : 0,
  });
  const linesWith = ({ cart }: CityUser, ids: string[]): Pieces[] =>
    ids.map((id) => {
      const found = cart.find(({ sku }) => sku.id === id);
      if (!found) throw new Refusal('CRT100001', '购物车里没有这件商品');
      return found;
    });

  return [
    answerUser(cartList, (_, { cart }) => {
      const stores = [...new Set(cart.map(({ sku }) => sku.goods.store))];
      const LIST = stores.map((store) => ({
        STORE_ID: store.id,
        STORE_NAME: store.name,
        STORE_LOGO: goodsPicture(city, store, 80),
        SKU_LIST: cart.filter(({ sku }) => sku.goods.store === store).map(line),
      }));
      return { COUNT: LIST.length, LIST };
    }),
    answerUser(cartQuantity, (_, { cart }) => ({
      SKU_NUM: cart
        .filter(({ sku }) => stypeOf(sku.goods) === GoodsType.toAddress && !sku.goods.isWithdrawn)
        .reduce((sum, { quantity }) => sum + quantity, 0),
    })),

    answerUser(addToCart, ({ SKU_ID, SKU_NUM }, user) => {
      const sku = city.shop.sku(SKU_ID);
      if (!sku) throw new Refusal(UNKNOWN_GOODS, '商品不存在或已下架');
      const known = user.cart.find((one) => one.sku === sku);
      const quantity = SKU_NUM + (known?.quantity ?? 0);
      checkQuantities(user, [{ sku, quantity }]);
      if (known) known.quantity = quantity;
      else user.cart.unshift({ sku, quantity });
      return {};
    }),
    answerUser(editCart, ({ SKU_LIST }, user) => {
      const lines = linesWith(
        user,
        SKU_LIST.map(({ SKU_ID }) => SKU_ID),
      );
      const changed = lines.map(({ sku }, index) => ({ sku, quantity: SKU_LIST[index]!.SKU_NUM }));
      checkQuantities(user, changed);
      for (const [index, { quantity }] of changed.entries()) lines[index]!.quantity = quantity;
      return {};
    }),
    answerUser(deleteFromCart, ({ SKU_IDS }, user) => {
      user.cart = user.cart.filter(({ sku }) => !SKU_IDS.includes(sku.id));
      return {};
    }),
    answerUser(clearInvalidInCart, (_, user) => {
      user.cart = user.cart.filter(({ sku }) => !sku.goods.isWithdrawn);
      return {};
    }),
  ];
};
