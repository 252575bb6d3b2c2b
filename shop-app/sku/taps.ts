import { addToCart as addCall, cartQuantity } from '../../contract/cart';
import { offlineSettlement, settlement } from '../../contract/checkout';
import { GoodsType } from '../../contract/goods';
import { openPreOrder } from '../../domain/checkout/openPreOrder';
import type { GoodsSku } from '../../domain/goods/Specifications';
import { ExtractedSkuPlace, SKUPlace } from '../../domain/places/shopPlaces';
import { moduleTokenToUrl } from '../../framework/page/moduleLoader';
import { visit } from '../../framework/page/visit';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { textGlobal } from '../../framework/runtime/globals';
import { openServiceActivitySendProduct } from '../../framework/runtime/phone/customerService';
import { doOnekeyShare } from '../../framework/runtime/phone/share';
import { priceText } from '../../framework/runtime/texts/money';
import { toast } from '../../framework/runtime/toast';
import { findIn } from '../../framework/server/findIn';
import { ask, post } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import { toastUnclear } from '../../framework/server/unclearChanges';
import type { SkuDetailBizDriver } from './SkuDetailBizDriver';

// What taps lead to. The page is first seen without it.

export { SKUPopModule } from './SKUPopModule';

export function shareGoods({ id, values, isOffline, view, chooser }: SkuDetailBizDriver): Promise<void> {
  const { name, description, pictures } = view.goods;
  const shared = { spuid: id, prop: values, ...(isOffline && { stype: GoodsType.offline }) };
  const pairs = Object.entries(shared).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  const url = `${textGlobal('sku_share_url')}?${pairs.join('&')}`;
  chooser?.hideOverlay();
  return doOnekeyShare({ title: name, text: description || name, picture: pictures[0] ?? '', url });
}

/** Opens the chat with the city's service. */
export function askAboutGoods({ id, isOffline, view }: SkuDetailBizDriver): void {
  const { name, description, price, pictures } = view.goods;
  const place = isOffline ? ExtractedSkuPlace : SKUPlace;
  const url = moduleTokenToUrl(`${place.module}&spuid=${encodeURIComponent(id)}`, place)!;
  openServiceActivitySendProduct(
    { title: document.title, url },
    { title: name, desc: description, note: priceText(price), picture: pictures[0] ?? '', url },
  );
}

export async function addToCart(page: SkuDetailBizDriver, { id }: GoodsSku, quantity: number) {
  if (!checkLogin()) return undefined;
  const { storeId, id: SPU_ID } = page.view.goods;
  const { inCart } = page;
  const added = await post(
    addCall,
    { STORE_ID: storeId, SPU_ID, SKU_ID: id, SKU_NUM: quantity },
    {
      findOut:
        inCart === undefined
          ? undefined
          : () => findIn(cartQuantity, {}, ({ SKU_NUM }) => number(SKU_NUM) > inCart && {}),
      // The user sees there whether it has come.
      whenUnclear: () => {
        toastUnclear();
        page.chooser?.hideOverlay();
        if (visit.isSeen) page.openCart();
      },
    },
  );
  if (!added) return undefined;
  page.refreshCartCount();
  toast('添加购物车成功');
  page.record('mall_sku_add_cart');
  return () => {};
}

export async function buyNow(page: SkuDetailBizDriver, { id }: GoodsSku, quantity: number) {
  if (!checkLogin()) return undefined;
  const { isOffline, view } = page;
  const goods = { STORE_ID: view.goods.storeId, SKU_LIST: [{ SKU_ID: id, SKU_NUM: quantity }] };
  const call = isOffline ? offlineSettlement : settlement;
  const reply = await ask(call, { STORE_SKU_LIST: [goods] }, { cancelPrevious: true });
  if (!reply?.ok) return undefined;
  if (!isOffline) page.record('mall_sku_settlement');
  return () => openPreOrder(reply.text, isOffline);
}
