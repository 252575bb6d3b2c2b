import { addToCart, cartQuantity } from '../../contract/cart';
import { offlineSettlement, settlement } from '../../contract/checkout';
import { addFavourites, deleteFavourites, GoodsType, goodsDetail } from '../../contract/goods';
import { openPreOrder } from '../../domain/checkout/openPreOrder';
import { openCouponGet } from '../../domain/coupons/openCouponGet';
import { askGoods } from '../../domain/goods/askGoods';
import { openedGoods } from '../../domain/goods/openGoods';
import type { GoodsSku } from '../../domain/goods/Specifications';
import { CartPlace, ExtractedSkuPlace, SKUPlace } from '../../domain/places/shopPlaces';
import { loadLater } from '../../framework/page/loadLater';
import { goToPlace, moduleTokenToUrl } from '../../framework/page/moduleLoader';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { openServiceActivitySendProduct } from '../../framework/runtime/phone/customerService';
import { doOnekeyShare } from '../../framework/runtime/phone/share';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { priceText } from '../../framework/runtime/texts/money';
import { toast } from '../../framework/runtime/toast';
import { visit } from '../../framework/runtime/visit';
import { findIn } from '../../framework/server/findIn';
import { ask, post, unheard } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import { toastUnclear } from '../../framework/server/unclearChanges';
import { type Goods, isForSale, readGoods } from './Goods';
import type { Purchase, SKUPopModule } from './SKUPopModule';
import type { SkuDetailView } from './SkuDetailView';

const loadChooser = loadLater(() => import('./SKUPopModule'));

/** Shows the goods that the page was opened for, and brings them to the cart or to the checkout. */
export class SkuDetailBizDriver {
  private readonly id: string;
  private readonly values: string;
  private chooser?: SKUPopModule;
  private isRecorded = false;
  /** How many pieces the cart holds; undefined while the city has not said. */
  private inCart?: number;

  constructor(
    private readonly view: SkuDetailView,
    private readonly isOffline: boolean,
  ) {
    ({ id: this.id, values: this.values } = openedGoods());
  }

  readonly loadGoods = async (): Promise<Goods | null | undefined> => {
    const sent = await askGoods(goodsDetail, { SPU_ID: this.id }, this.view.goods);
    const goods = sent && readGoods(sent);
    // A yes that holds no goods, or no price of what is for sale, says as little as no answer.
    const isTold = goods?.id && (goods.price >= 0 || !isForSale(goods));
    if (!isTold) return sent === null ? null : undefined;
    if (!this.isRecorded) this.record('mall_sku_scan', goods);
    this.isRecorded = true;
    return goods;
  };

  /** The page of offline goods begins without the cart. */
  readonly onSeen = (isAgain: boolean): void => {
    if (isAgain || !this.isOffline) this.refreshCartCount();
  };

  private async refreshCartCount(): Promise<void> {
    if (!isLoggedIn()) {
      this.view.cartCount = 0;
      return;
    }
    this.inCart = undefined;
    const cart = await post(cartQuantity, {}, { ...unheard, cancelPrevious: true });
    if (cart) this.view.cartCount = this.inCart = number(cart.SKU_NUM);
  }

  readonly share = ({ name, description, pictures: [picture = ''] }: Goods): Promise<void> => {
    this.chooser?.hideOverlay();
    return doOnekeyShare({ title: name, text: description || name, picture, url: this.sharedAddress() });
  };

  readonly openCart = (): void => goToPlace(CartPlace);
  readonly openCoupons = (): void => openCouponGet(this.view.goods.storeId, this.id);

  readonly openCustomerService = (): void => {
    const { name, description, price, pictures } = this.view.goods;
    const place = this.isOffline ? ExtractedSkuPlace : SKUPlace;
    const url = moduleTokenToUrl(`${place.module}&spuid=${encodeURIComponent(this.id)}`, place)!;
    openServiceActivitySendProduct(
      { title: document.title, url },
      {
        title: name,
        desc: description,
        note: price >= 0 ? priceText(price) : '',
        picture: pictures[0] ?? '',
        url,
      },
    );
  };

  readonly toggleFavourite = async (): Promise<void> => {
    const { id, isFavourite, isWithdrawn } = this.view.goods;
    if (!checkLogin()) return;
    if (isWithdrawn) {
      toast('抱歉,该商品已下架');
      return;
    }
    const call = isFavourite ? deleteFavourites : addFavourites;
    if (!(await post(call, { SPU_IDS: [id] }, { cancelPrevious: true }))) return;
    this.view.goods = { ...this.view.goods, isFavourite: !isFavourite };
    toast(isFavourite ? '取消收藏' : '收藏成功');
    this.record(isFavourite ? 'mall_sku_remove_collection' : 'mall_sku_add_collection');
  };

  private async choose(purchase: Purchase): Promise<void> {
    const loaded = await loadChooser();
    if (!loaded) return;
    this.chooser ??= new loaded.SKUPopModule();
    this.chooser.choose(this.view.goods, this.values, purchase);
  }

  readonly chooseForCart = (): Promise<void> =>
    this.choose({ label: '加入购物车', buy: (sku, quantity) => this.addToCart(sku, quantity) });

  readonly chooseToBuy = (): Promise<void> =>
    this.choose({ label: '立即购买', buy: (sku, quantity) => this.buyNow(sku, quantity) });

  private async addToCart({ id }: GoodsSku, quantity: number) {
    if (!checkLogin()) return undefined;
    const { storeId, id: SPU_ID } = this.view.goods;
    const { inCart } = this;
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
          this.chooser?.hideOverlay();
          if (visit.isSeen) this.openCart();
        },
      },
    );
    if (!added) return undefined;
    this.refreshCartCount();
    toast('添加购物车成功');
    this.record('mall_sku_add_cart');
    return () => {};
  }

  private async buyNow({ id }: GoodsSku, quantity: number) {
    if (!checkLogin()) return undefined;
    const { storeId } = this.view.goods;
    const goods = { STORE_ID: storeId, SKU_LIST: [{ SKU_ID: id, SKU_NUM: quantity }] };
    const call = this.isOffline ? offlineSettlement : settlement;
    const reply = await ask(call, { STORE_SKU_LIST: [goods] }, { cancelPrevious: true });
    if (!reply?.ok) return undefined;
    if (!this.isOffline) this.record('mall_sku_settlement');
    return () => openPreOrder(reply.text, this.isOffline);
  }

  private sharedAddress(): string {
    const values = { spuid: this.id, prop: this.values, ...(this.isOffline && { stype: GoodsType.offline }) };
    const pairs = Object.entries(values).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
    return `${textGlobal('sku_share_url')}?${pairs.join('&')}`;
  }

  private record(eventId: string, { storeName, name }: Goods = this.view.goods): void {
    fire(new RecordEvent(eventId, { STORE_NAME: storeName, SKU_NAME: name }));
  }
}
