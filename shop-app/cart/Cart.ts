import type { OrderedStore } from '../../contract/checkout';
import type { CartGoods, CartStore } from './CartStore';

const isBuyable = ({ isGone }: CartGoods): boolean => !isGone;

/** What the user means to buy, what they have ticked of it, and the numbers that they are changing. */
export class Cart {
  private shown: readonly CartStore[] = [];
  private readonly ticked = new Set<string>();
  /** The stores whose numbers can be changed now, and the numbers. */
  private readonly opened = new Set<string>();
  private readonly numbers = new Map<string, number>();

  get stores(): readonly CartStore[] {
    return this.shown;
  }

  /** A store without goods is none. */
  set stores(stores: readonly CartStore[]) {
    this.shown = stores.filter(({ goods }) => goods.length);
  }

  get goods(): readonly CartGoods[] {
    return this.stores.flatMap(({ goods }) => goods);
  }

  get gone(): readonly CartGoods[] {
    return this.goods.filter(({ isGone }) => isGone);
  }

  get isBuyable(): boolean {
    return this.goods.some(isBuyable);
  }

  /** Nothing is ticked, and no number is being changed. */
  reset(): void {
    for (const entries of [this.ticked, this.opened, this.numbers]) entries.clear();
  }

  tick(goods: readonly CartGoods[], isTicked: boolean): void {
    for (const { id } of goods) {
      if (isTicked) this.ticked.add(id);
      else this.ticked.delete(id);
    }
  }

  /** Whether all of them are ticked that can be bought. */
  isTicked(goods: readonly CartGoods[]): boolean {
    const buyable = goods.filter(isBuyable);
    return buyable.length > 0 && buyable.every(({ id }) => this.ticked.has(id));
  }

  /** What is ticked, and can be bought. */
  get chosen(): CartGoods[] {
    return this.goods.filter((one) => this.isTicked([one]));
  }

  /** Of what is chosen, in fen. */
  get total(): number {
    return this.chosen.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  }

  /** What is chosen, as the checkout takes it. */
  get order(): OrderedStore[] {
    return this.stores
      .map(({ id, goods }) => ({ STORE_ID: id, goods: goods.filter((one) => this.isTicked([one])) }))
      .filter(({ goods }) => goods.length)
      .map(({ STORE_ID, goods }) => ({
        STORE_ID,
        SKU_LIST: goods.map(({ id, quantity }) => ({ SKU_ID: id, SKU_NUM: quantity })),
      }));
  }

  remove(goods: readonly CartGoods[]): void {
    const ids = goods.map(({ id }) => id);
    this.stores = this.stores.map((store) => ({
      ...store,
      goods: store.goods.filter(({ id }) => !ids.includes(id)),
    }));
  }

  /** Lets the numbers of these stores be changed. */
  open(stores: readonly CartStore[]): void {
    for (const { id, goods } of stores) if (goods.some(isBuyable)) this.opened.add(id);
  }

  get openStores(): readonly CartStore[] {
    return this.stores.filter(({ id }) => this.opened.has(id));
  }

  changeNumber({ id }: CartGoods, quantity: number): void {
    this.numbers.set(id, quantity);
  }

  /** Of one of the goods, as the user has it now. */
  numberOf({ id, quantity }: CartGoods): number {
    return this.numbers.get(id) ?? quantity;
  }

  /** Those goods of a store whose numbers the user has changed, with the new ones. */
  changed({ goods }: CartStore): CartGoods[] {
    return goods
      .filter((one) => this.numberOf(one) !== one.quantity)
      .map((one) => ({ ...one, quantity: this.numberOf(one) }));
  }

  /** The city knows these goods' numbers now. A store stays open where the user has changed one since. */
  close(stores: readonly CartStore[], saved: readonly CartGoods[]): void {
    this.stores = this.stores.map((store) => ({
      ...store,
      goods: store.goods.map((one) => ({
        ...one,
        quantity: saved.find(({ id }) => id === one.id)?.quantity ?? one.quantity,
      })),
    }));
    const closed = stores.map(({ id }) => id);
    for (const store of this.openStores) {
      if (closed.includes(store.id) && !this.changed(store).length) this.opened.delete(store.id);
    }
  }
}
