import { expect, test } from 'vitest';
import {
  addFavourites,
  cleanFavourites,
  deleteFavourites,
  favouriteList,
  goodsDetail,
  recommendedGoods,
  staffStoreGoods,
  staffStoreList,
} from '../../../contract/goods';
import { holders } from '../cards/holders';
import { openCity } from '../openCity';
import { comments } from './comments';
import { favourites } from './favourites';
import { goods } from './goods';
import { staffShop } from './staffShop';

const { rider, newcomer } = holders;
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 100 };

const openShopCity = () => openCity([comments, favourites, goods, staffShop]);

test('every list leads to goods whose specifications can all be chosen', () => {
  const { ask } = openShopCity();
  const staff = ask(newcomer, staffStoreList, all).LIST.flatMap(({ SKUS }) => SKUS);
  const shown = [...ask(newcomer, recommendedGoods, all).LIST, ...staff];
  expect(shown.length).toBeGreaterThan(35);
  for (const { SPU_ID, PROPERTIES, SALE_PRICE } of shown) {
    const { SKU_PROP, SKU_MAP } = ask(newcomer, goodsDetail, { SPU_ID });
    expect(SKU_MAP[PROPERTIES]!.sale_price).toBe(SALE_PRICE);
    const count = SKU_PROP.reduce((product, { SKU_VALUES }) => product * SKU_VALUES.length, 1);
    expect(Object.keys(SKU_MAP)).toHaveLength(count);
    const pairs = SKU_PROP.flatMap((one) => one.SKU_VALUES.map(({ SKU_VID }) => `${one.SKU_PID}:${SKU_VID}`));
    for (const pair of pairs) expect(Object.keys(SKU_MAP).join(';').split(';')).toContain(pair);
  }
  expect(() => ask(newcomer, goodsDetail, { SPU_ID: '' })).toThrow('商品不存在');
});

test('favourites that were withdrawn can be seen, and cleaned away', () => {
  const { ask } = openShopCity();
  const marked = () => ask(rider, favouriteList, all).LIST;
  const gone = marked().find(({ STATE }) => STATE === -1)!;
  expect(ask(rider, goodsDetail, { SPU_ID: gone.SPU_ID })).toMatchObject({ STATE: 1, IS_FAVORITE: 1 });
  const before = marked().length;
  ask(rider, cleanFavourites, {});
  expect(marked().map(({ STATE }) => STATE)).toEqual(Array(before - 1).fill(0));

  const [last] = marked();
  ask(rider, deleteFavourites, { SPU_IDS: [last!.SPU_ID] });
  expect(marked()).not.toContainEqual(last);
  ask(rider, addFavourites, { SPU_IDS: [last!.SPU_ID] });
  expect(marked()[0]).toEqual(last);
});

test('the staff shop shows the goods of a category, or all', () => {
  const { ask } = openShopCity();
  const { STORE_ID } = ask(rider, staffStoreList, all).LIST[0]!;
  const names = (CATEGORY_ID: string) =>
    ask(rider, staffStoreGoods, { ...all, STORE_ID, CATEGORY_ID }).LIST.map(({ NAME }) => NAME);
  expect(names(`${STORE_ID}1`)).toContain('牛奶 十二盒');
  expect(names('')).toEqual([...names(`${STORE_ID}1`), ...names(`${STORE_ID}2`)]);
});
