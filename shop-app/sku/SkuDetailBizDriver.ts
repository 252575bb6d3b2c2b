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
import type { SKUPopModule } from './afterTap';
import { type Goods, isForSale, readGoods } from './Goods';
import type { SkuDetailView } from './SkuDetailView';

const loadAfterTap = loadLater(() => import('./afterTap'));

/** Shows the goods that the page was opened for, and brings them to the cart or to the checkout. */
export class SkuDetailBizDriver {
  readonly id: string;
  readonly values: string;
  private chooser?: SKUPopModule;
  private isRecorded = false;
  inCart?: number;

  constructor(
    private readonly view: SkuDetailView,
    readonly isOffline: boolean,
  ) {
    ({ id: this.id, values: this.values } = openedGoods());
  }

  get goods(): Goods {
    return this.view.goods;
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

  async refreshCartCount(): Promise<void> {
    if (!isLoggedIn()) {
      this.view.cartCount = 0;
      return;
    }
    this.inCart = undefined;
    const cart = await post(cartQuantity, {}, { ...unheard, cancelPrevious: true });
    if (cart) this.view.cartCount = this.inCart = number(cart.SKU_NUM);
  }

  readonly closeChooser = (): void => {
    this.chooser?.hideOverlay();
  };

  readonly share = async (goods: Goods): Promise<void> => {
    this.closeChooser();
    await (await loadAfterTap())?.shareGoods(goods, this);
  };

  readonly openCart = (): void => goToPlace(CartPlace);
  readonly openCoupons = (): void => openCouponGet(this.goods.storeId, this.id);

  readonly openCustomerService = async (): Promise<void> => {
    (await loadAfterTap())?.showToService(this.goods, this);
  };

  readonly toggleFavourite = async (): Promise<void> => {
    const { id, isFavourite, isWithdrawn } = this.goods;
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

  private async choose(purchase: 'intoCart' | 'atOnce'): Promise<void> {
    const loaded = await loadAfterTap();
    if (!loaded) return;
    this.chooser ??= new loaded.SKUPopModule();
    this.chooser.choose(this.goods, this.values, loaded[purchase](this));
  }

  readonly chooseForCart = (): Promise<void> => this.choose('intoCart');
  readonly chooseToBuy = (): Promise<void> => this.choose('atOnce');

  record(eventId: string, { storeName, name }: Goods = this.goods): void {
    fire(new RecordEvent(eventId, { STORE_NAME: storeName, SKU_NAME: name }));
  }
}
