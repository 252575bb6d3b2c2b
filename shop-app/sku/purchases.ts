import { addToCart, cartQuantity } from '../../contract/cart';
import { offlineSettlement, settlement } from '../../contract/checkout';
import { openPreOrder } from '../../domain/checkout/openPreOrder';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { toast } from '../../framework/runtime/toast';
import { visit } from '../../framework/runtime/visit';
import { findIn } from '../../framework/server/findIn';
import { ask, post } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import { toastUnclear } from '../../framework/server/unclearChanges';
import type { Goods } from './Goods';
import type { Purchase } from './SKUPopModule';

/** What a purchase needs of the page. */
interface GoodsPage {
  readonly isOffline: boolean;
  readonly goods: Goods;
  /** How many pieces the cart holds; undefined while the city has not said. */
  readonly inCart?: number;
  refreshCartCount(): void;
  openCart(): void;
  closeChooser(): void;
  record(eventId: string): void;
}

/** Brings what is chosen to the cart. */
export const intoCart = (page: GoodsPage): Purchase => ({
  label: '加入购物车',
  async buy({ id }, quantity) {
    if (!checkLogin()) return undefined;
    const { storeId, id: SPU_ID } = page.goods;
    const { inCart } = page;
    const added = await post(
      addToCart,
      { STORE_ID: storeId, SPU_ID, SKU_ID: id, SKU_NUM: quantity },
      {
        findOut:
          inCart === undefined
            ? undefined
            : () => findIn(cartQuantity, {}, ({ SKU_NUM }) => number(SKU_NUM) > inCart && {}),
        // The user sees there whether it has come.
        whenUnclear: () => {
          toastUnclear();
          page.closeChooser();
          if (visit.isSeen) page.openCart();
        },
      },
    );
    if (!added) return undefined;
    page.refreshCartCount();
    toast('添加购物车成功');
    page.record('mall_sku_add_cart');
    return () => {};
  },
});

/** Brings what is chosen to the checkout. */
export const atOnce = (page: GoodsPage): Purchase => ({
  label: '立即购买',
  async buy({ id }, quantity) {
    if (!checkLogin()) return undefined;
    const { isOffline, goods } = page;
    const chosen = { STORE_ID: goods.storeId, SKU_LIST: [{ SKU_ID: id, SKU_NUM: quantity }] };
    const call = isOffline ? offlineSettlement : settlement;
    const reply = await ask(call, { STORE_SKU_LIST: [chosen] }, { cancelPrevious: true });
    if (!reply?.ok) return undefined;
    if (!isOffline) page.record('mall_sku_settlement');
    return () => openPreOrder(reply.text, isOffline);
  },
});
