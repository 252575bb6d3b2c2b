import type { SkuProperty } from '../../../contract/goods';
import type { Drawing } from '../picture';
import { catalogue, type GoodsRow, type StoreRow } from './catalogue';

export interface ShopStore extends Omit<StoreRow, 'goods'> {
  categories: { id: string; name: string }[];
  goods: ShopGoods[];
}

export interface ShopGoods {
  id: string;
  store: ShopStore;
  categoryId: string;
  name: string;
  description: string;
  drawing: Drawing;
  properties: SkuProperty[];
  skus: ShopSku[];
  /** How many one user may buy; 0 for any number. */
  quota: number;
  isWithdrawn: boolean;
  brand?: string;
  facts?: Record<string, string>;
}

/** One specification of goods, and how many there are of it. */
export interface ShopSku {
  id: string;
  goods: ShopGoods;
  /** "12:3;13:34", and the same for people. */
  props: string;
  propsName: string;
  /** Fen. */
  price: number;
  listPrice: number;
  stock: number;
}

/** So many pieces of a specification. */
export interface Pieces {
  sku: ShopSku;
  quantity: number;
}

/** What somebody says about goods. */
export interface ShopComment {
  id: string;
  sku: ShopSku;
  writer: string;
  /** Addresses of pictures, here and below; those in the city itself begin with "/". */
  icon: string;
  photos: string[];
  time: Date;
  star: number;
  content: string;
  isRecommended: boolean;
}

const FIRST_PROPERTY = 12;
/** The first id is how the others begin: pages have to tell them apart. */
const valueId = (index: number) => String(index ? 33 + index : 3);

const USUAL_STOCK = 25;

type Specification = Pick<ShopSku, 'props' | 'propsName'> & { extra: number };

/** Everything that can be chosen, in every combination. */
function specifications(choices: Record<string, Record<string, number>>): Specification[] {
  let all: Specification[] = [{ props: '', propsName: '', extra: 0 }];
  for (const [index, values] of Object.values(choices).entries()) {
    all = all.flatMap(({ props, propsName, extra }) =>
      Object.entries(values).map(([name, more], value) => ({
        props: `${props && `${props};`}${FIRST_PROPERTY + index}:${valueId(value)}`,
        propsName: `${propsName && `${propsName} `}${name}`,
        extra: extra + more,
      })),
    );
  }
  return all;
}

function goodsOf(store: ShopStore, categoryId: string, id: string, row: GoodsRow): ShopGoods {
  const [name, description, drawing, price, options = {}] = row;
  const { choices = {}, stock = USUAL_STOCK, was = price, quota = 0, isWithdrawn = false, soldOut } = options;
  const { brand, facts } = options;
  const properties = Object.entries(choices).map(([property, values], index) => ({
    SKU_PID: String(FIRST_PROPERTY + index),
    SKU_PNAME: property,
    SKU_VALUES: Object.keys(values).map((value, at) => ({ SKU_VID: valueId(at), SKU_VNAME: value })),
  }));
  const goods: ShopGoods = {
    id,
    store,
    categoryId,
    name,
    description,
    drawing,
    properties,
    skus: [],
    quota,
    isWithdrawn,
    brand,
    facts,
  };
  goods.skus = specifications(choices).map(({ props, propsName, extra }, index) => ({
    id: `${id}${String(index + 1).padStart(2, '0')}`,
    goods,
    props,
    propsName,
    price: price + extra,
    listPrice: was + extra,
    stock: soldOut && propsName.includes(soldOut) ? 0 : stock,
  }));
  return goods;
}

/** The stores of the city's shop, and what is left of their goods. */
export class Shop {
  readonly stores: ShopStore[] = catalogue.map((row) => {
    const categories = Object.keys(row.goods).map((name, index) => ({ id: `${row.id}${index + 1}`, name }));
    const store: ShopStore = { ...row, categories, goods: [] };
    store.goods = Object.values(row.goods).flatMap((rows, category) =>
      rows.map((goods, index) => {
        const { id } = categories[category]!;
        return goodsOf(store, id, `${id}${String(index + 1).padStart(2, '0')}`, goods);
      }),
    );
    return store;
  });
  readonly goods: ShopGoods[] = this.stores.flatMap(({ goods }) => goods);

  readonly comments: ShopComment[] = [];

  goodsWith(id: string): ShopGoods | undefined {
    return this.goods.find((one) => one.id === id);
  }

  /** By the beginning of its name. */
  goodsCalled(begin: string): ShopGoods {
    return this.goods.find(({ name }) => name.startsWith(begin))!;
  }

  sku(id: string): ShopSku | undefined {
    return this.goods.flatMap(({ skus }) => skus).find((one) => one.id === id);
  }
}
