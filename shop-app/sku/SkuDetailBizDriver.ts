import { cartQuantity } from '../../contract/cart';
import { addFavourites, deleteFavourites, goodsDetail } from '../../contract/goods';
import { openCouponGet } from '../../domain/coupons/openCouponGet';
import { askGoods } from '../../domain/goods/askGoods';
import { openedGoods } from '../../domain/goods/openGoods';
import { CartPlace } from '../../domain/places/shopPlaces';
import { loadLater } from '../../framework/page/loadLater';
import { goToPlace } from '../../framework/page/moduleLoader';
import { checkLogin } from '../../framework/runtime/checkLogin';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { isLoggedIn } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { post, unheard } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import { type Goods, readGoods } from './Goods';
import type { SKUPopModule } from './SKUPopModule';
import type { SkuDetailView } from './SkuDetailView';

const loadTaps = loadLater(() => import('./taps'));

/** Shows the goods that the page was opened for, and brings them to the cart or to the checkout. */
export class SkuDetailBizDriver {
  readonly id: string;
  readonly values: string;
  chooser?: SKUPopModule;
  private isRecorded = false;
  /** How many pieces the cart holds; undefined while the city has not said. */
  inCart?: number;

  constructor(
    readonly view: SkuDetailView,
    readonly isOffline: boolean,
  ) {
    ({ id: this.id, values: this.values } = openedGoods());
  }

  readonly loadGoods = async (): Promise<Goods | null | undefined> => {
    const sent = await askGoods(goodsDetail, { SPU_ID: this.id }, this.view.goods);
    const goods = sent && readGoods(sent);
    // A yes that holds no goods, or no price, says as little as no answer.
    if (!goods?.id || Number.isNaN(goods.price)) return sent === null ? null : undefined;
    if (!this.isRecorded) this.record('mall_sku_scan', goods);
    this.isRecorded = true;
    return goods;
  };

  /** The page of offline goods begins without the cart. */
  readonly onSeen = (isAgain: boolean): void => {
    if (isAgain || !this.isOffline) this.refreshCartCount();
  };

  async refreshCartCount(): Promise<void> {
    if (!isLoggedIn()) {
      this.view.cartCount = 0;
      return;
    }
    this.inCart = undefined;
    const cart = await post(cartQuantity, {}, { ...unheard, cancelPrevious: true });
    if (cart) this.view.cartCount = this.inCart = number(cart.SKU_NUM);
  }

  readonly share = async (): Promise<void> => (await loadTaps())?.shareGoods(this);

  readonly openCart = (): void => goToPlace(CartPlace);
  readonly openCoupons = (): void => openCouponGet(this.view.goods.storeId, this.id);

  readonly openCustomerService = async (): Promise<void> => (await loadTaps())?.askAboutGoods(this);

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

  private async choose(label: string, purchase: 'addToCart' | 'buyNow'): Promise<void> {
    const loaded = await loadTaps();
    if (!loaded) return;
    this.chooser ??= new loaded.SKUPopModule();
    this.chooser.choose(this.view.goods, this.values, {
      label,
      buy: (sku, quantity) => loaded[purchase](this, sku, quantity),
    });
  }

  readonly chooseForCart = (): Promise<void> => this.choose('加入购物车', 'addToCart');
  readonly chooseToBuy = (): Promise<void> => this.choose('立即购买', 'buyNow');

  record(eventId: string, { storeName, name }: Goods = this.view.goods): void {
    fire(new RecordEvent(eventId, { STORE_NAME: storeName, SKU_NAME: name }));
  }
}
