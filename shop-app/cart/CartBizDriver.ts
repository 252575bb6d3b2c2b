import type { ApiCall } from '../../contract/ApiCall';
import { cartList, clearInvalidInCart, deleteFromCart, editCart } from '../../contract/cart';
import { settlement } from '../../contract/checkout';
import { addFavourites } from '../../contract/goods';
import { openPreOrderFromCart } from '../../domain/checkout/openPreOrder';
import { openCouponGet } from '../../domain/coupons/openCouponGet';
import { loadLater } from '../../framework/page/loadLater';
import { submitOnce } from '../../framework/page/submitOnce';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { removeAllRightItem, setRightItem } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { visit } from '../../framework/runtime/visit';
import { findIn } from '../../framework/server/findIn';
import { ask, post } from '../../framework/server/post';
import { list, text } from '../../framework/server/sent';
import type { ListPage } from '../../framework/widgets/lists/startListPage';
import { Cart } from './Cart';
import type { BottomActions } from './CartBottom';
import type { SkuActions } from './CartSku';
import { type CartGoods, type CartStore, readCartStore } from './CartStore';
import type { StoreActions } from './CartStoreModule';

/** Goods show their number in it while they are edited. */
const loadNumberField = loadLater(() => import('../../framework/widgets/forms/NumUIEditor'));

/** Keeps the cart as the user and the city have it, and brings what is ticked to the checkout. */
export class CartBizDriver implements StoreActions, SkuActions, BottomActions {
  readonly cart = new Cart();
  /** Counts what the city has changed for the user: an answer to an older question no longer holds. */
  private changes = 0;
  private menuText = '';
  page!: ListPage<Cart>;

  /** Each look at the cart begins with nothing ticked. What the user does while the city is slow stays. */
  readonly load = async (): Promise<Cart | null | undefined> => {
    this.cart.reset();
    this.show();
    const stores = await this.askForStores();
    if (!stores) return undefined;
    this.cart.stores = stores;
    this.showMenu();
    return this.cart.stores.length ? this.cart : null;
  };

  private async askForStores(): Promise<CartStore[] | undefined> {
    const { changes } = this;
    const body = await post(cartList, {}, { cancelPrevious: true });
    return changes === this.changes ? body && list(body.LIST).map(readCartStore) : this.askForStores();
  }

  private show(): void {
    this.page.list.redrawRows();
    this.showMenu();
  }

  private showMenu(): void {
    const { openStores, isBuyable } = this.cart;
    const editText = openStores.length ? '完成' : '编辑';
    const menuText = isBuyable ? editText : '';
    if (menuText === this.menuText) return;
    this.menuText = menuText;
    if (menuText) setRightItem({ id: 'edit', text: menuText });
    else removeAllRightItem();
  }

  readonly tick = (goods: readonly CartGoods[], isTicked: boolean): void => {
    this.cart.tick(goods, isTicked);
    this.show();
  };

  readonly tickAll = (isTicked: boolean): void => this.tick(this.cart.goods, isTicked);

  readonly openCoupons = ({ id }: CartStore): void => openCouponGet(id);

  /** Opens all stores to be edited, or closes those that are open. */
  readonly onMenuSelect = (): void => {
    const { openStores, stores } = this.cart;
    if (openStores.length) this.close(openStores);
    else this.open(stores);
  };

  readonly open = async (stores: readonly CartStore[]): Promise<void> => {
    if (!(await loadNumberField())) return;
    this.cart.open(stores);
    this.show();
  };

  readonly changeNumber = (goods: CartGoods, quantity: number): void => {
    this.cart.changeNumber(goods, quantity);
    this.show();
  };

  readonly close = (stores: readonly CartStore[]): Promise<void> =>
    submitOnce(async () => {
      const isEdited = stores.some((store) => this.cart.changed(store).length);
      const answers = await Promise.all(stores.map((store) => this.save(store)));
      if (isEdited && answers.every(Boolean)) toast('更新成功');
    });

  /** Each store is saved for itself: what the city refuses of one holds up no other. */
  private async save(store: CartStore): Promise<boolean> {
    const changed = this.cart.changed(store);
    const SKU_LIST = changed.map(({ id, quantity }) => ({ SKU_ID: id, SKU_NUM: quantity }));
    if (SKU_LIST.length) {
      const isSaved = await this.change(editCart, { SKU_LIST }, (now) =>
        changed.every(({ id, quantity }) => now.some((one) => one.id === id && one.quantity === quantity)),
      );
      if (!isSaved) return false;
      this.changes++;
    }
    this.cart.close([store], changed);
    this.show();
    return true;
  }

  readonly delete = (): Promise<void> =>
    this.withChosen(async (goods) => {
      if (await showDialog({ message: `确认删除选中的${goods.length}种商品？` })) await this.takeOut(goods);
    });

  readonly keepAsFavourites = (): Promise<void> =>
    this.withChosen(async (goods) => {
      const SPU_IDS = [...new Set(goods.map(({ goodsId }) => goodsId))];
      if ((await post(addFavourites, { SPU_IDS })) && (await this.takeOut(goods))) toast('已移入收藏');
    });

  private async takeOut(goods: readonly CartGoods[]): Promise<boolean> {
    const SKU_IDS = goods.map(({ id }) => id);
    const isDone = await this.change(
      deleteFromCart,
      { SKU_IDS },
      (now) => !now.some(({ id }) => SKU_IDS.includes(id)),
    );
    if (isDone) this.forget(goods);
    return isDone;
  }

  readonly askClearInvalidSkus = (): Promise<void> =>
    submitOnce(async () => {
      const isSure = await showDialog({ message: '确认清除失效商品?' });
      if (!isSure) return;
      const isDone = await this.change(clearInvalidInCart, {}, (now) => !now.some(({ isGone }) => isGone));
      if (isDone) this.forget(this.cart.gone);
    });

  /** Has the city change the cart. When its answer gets lost, the goods that it holds now tell. */
  private async change<Parameters>(
    call: ApiCall<Parameters, object>,
    parameters: Parameters,
    isDone: (now: CartGoods[]) => boolean,
  ): Promise<boolean> {
    const findOut = () =>
      findIn(
        cartList,
        {},
        ({ LIST }) => isDone(list(LIST).flatMap((store) => readCartStore(store).goods)) && {},
      );
    return Boolean(await post(call, parameters, { findOut }));
  }

  private forget(goods: readonly CartGoods[]): void {
    this.changes++;
    this.cart.remove(goods);
    this.show();
    if (!this.cart.stores.length) this.page.list.removeItem(this.cart);
  }

  readonly pay = (): Promise<void> =>
    this.withChosen(async () => {
      const reply = await ask(settlement, { STORE_SKU_LIST: this.cart.order });
      // Who has gone on to another page meanwhile is not called away from it.
      if (!reply?.ok || !visit.isSeen) return;
      for (const { STORE_NAME, SKU_LIST } of list(reply.body.STORE_SKU_LIST)) {
        for (const { NAME } of list(SKU_LIST)) {
          const bought = { STORE_NAME: text(STORE_NAME), NAME: text(NAME) };
          fire(new RecordEvent('mall_cart_settlement', bought));
        }
      }
      openPreOrderFromCart(reply.text);
    });

  private async withChosen(work: (goods: readonly CartGoods[]) => Promise<void>): Promise<void> {
    const { chosen } = this.cart;
    if (chosen.length) await submitOnce(() => work(chosen));
    else toast('您还没有选中商品');
  }
}
