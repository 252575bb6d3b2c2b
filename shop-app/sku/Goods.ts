import type { GoodsDetail } from '../../contract/goods';
import { type GoodsAbout, readGoodsAbout } from '../../domain/goods/GoodsAbout';
import { Specifications } from '../../domain/goods/Specifications';
import { fenOf } from '../../framework/runtime/texts/money';
import { fen, isYes, type Sent, text, texts, whole } from '../../framework/server/sent';

/** Goods as their page shows them. */
export interface Goods extends GoodsAbout {
  id: string;
  name: string;
  description: string;
  pictures: readonly string[];
  storeId: string;
  storeName: string;
  /** The maker, or else who sells them. */
  brand: string;
  /** The cheapest specification, in fen, and whether others cost more. NaN when the city names no price. */
  price: number;
  isPriceFrom: boolean;
  listPrice: number;
  /** Name of a coupon that serves for them. */
  coupon: string;
  isFavourite: boolean;
  isWithdrawn: boolean;
  stock: number;
  /** How many one user may buy; 0 for any number. */
  quota: number;
  specifications: Specifications;
}

/** Of what is not, the city may name neither specifications nor a price. */
export const isForSale = ({ isWithdrawn, stock }: Goods): boolean => !isWithdrawn && stock > 0;

export function readGoods(goods: Sent<GoodsDetail>): Goods {
  const specifications = new Specifications(goods);
  const prices = specifications.skus.map(({ price }) => fenOf(Number(price)));
  const cheapest = prices.length ? Math.min(...prices) : Number.NaN;
  const price = fen(goods.SALE_PRICE, cheapest);
  return {
    id: text(goods.SPU_ID),
    name: text(goods.NAME),
    description: text(goods.DESCRIPTION),
    pictures: texts(goods.IMAGES),
    storeId: text(goods.STORE_ID),
    storeName: text(goods.STORE_NAME),
    brand: text(goods.BRAND_CN_NAME) || text(goods.STORE_NAME),
    price,
    isPriceFrom: prices.some((other) => other > price),
    listPrice: fen(goods.LIST_PRICE),
    coupon: text(goods.COUPON_ITEM?.NAME),
    isFavourite: isYes(goods.IS_FAVORITE),
    isWithdrawn: isYes(goods.STATE),
    stock: whole(goods.STOCK, 0),
    quota: whole(goods.QUOTA, 0),
    specifications,
    ...readGoodsAbout(goods),
  };
}
