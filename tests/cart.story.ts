import { cartList, clearInvalidInCart, deleteFromCart } from '../contract/cart';
import { settlement } from '../contract/checkout';
import type { CityScene } from '../simulator/CityScene';
import { wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { button, choose, expect, type StoryPhone, test } from './story';

const CART = 'shop-app/cart.html?_rv=true';

const wangIn = ({ desk }: StoryPhone) => desk.city.residents.withPhone(wang.phone)!;

/** Opens a cart with these goods, by how their names begin. */
async function open(
  phone: StoryPhone,
  pieces: Record<string, number>,
  scene?: Partial<Scene & CityScene>,
): Promise<void> {
  const { goods } = phone.desk.city.shop;
  wangIn(phone).cart = Object.entries(pieces).map(([begin, quantity]) => ({
    sku: goods.find(({ name }) => name.startsWith(begin))!.skus[0]!,
    quantity,
  }));
  await phone.open(CART, { loggedIn: true, scene });
}

const held = (phone: StoryPhone) =>
  Object.fromEntries(wangIn(phone).cart.map(({ sku, quantity }) => [sku.goods.name.slice(0, 2), quantity]));

const box = (phone: StoryPhone, name: string) => phone.top.getByRole('checkbox', { name });
const total = (phone: StoryPhone) => phone.top.getByText('合计：');

/** Taps a button of a store or of some goods. */
const tapIn = (phone: StoryPhone, name: string, label: string) =>
  phone.top
    .locator('cart-store-module header, cart-sku')
    .filter({ hasText: name })
    .getByRole('button', { name: label })
    .tap();
const tapMenu = (phone: StoryPhone, text: string) => phone.screen.getByRole('button', { name: text }).tap();

test('goods of two stores cost what they cost to the fen, and reach the checkout once', async ({
  phone,
  city,
}) => {
  await open(phone, { 砂锅: 1, 竹筷: 1, 绿萝: 1, 绿茶: 1 });
  for (const name of ['砂锅', '绿萝', '云岫山货铺']) await box(phone, name).tap();
  await expect(total(phone)).toHaveText('合计：￥180.70');
  await expect(box(phone, '全选')).not.toBeChecked();

  await tapIn(phone, '湖畔生活馆', '编辑');
  for (let times = 0; times < 2; times++) await tapIn(phone, '砂锅', '增加');
  await tapIn(phone, '湖畔生活馆', '完成');
  await phone.showsToast('更新成功');
  await expect(total(phone)).toHaveText('合计：￥340.50');
  expect(held(phone)).toEqual({ 砂锅: 3, 竹筷: 1, 绿萝: 1, 绿茶: 1 });

  const answer = city.hold(settlement);
  await button(phone, '结算').dblclick();
  answer();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/preorder.html');
  expect(await phone.stored('del432djflaj')).toBe('1');
  const asked = city.asked(settlement).map(({ parameters }) => parameters.STORE_SKU_LIST);
  expect(asked).toHaveLength(1);
  expect(asked[0]!.map(({ SKU_LIST }) => SKU_LIST.map(({ SKU_NUM }) => SKU_NUM))).toEqual([[3, 1], [1]]);
});

test('on a crowded bus, where an answer takes 4 s, who has waited in vain once buys what they want', async ({
  phone,
  city,
}) => {
  city.hold(cartList, { once: true });
  await open(phone, { 砂锅: 1 }, { answersAfter: 4000, payment: 'paid' });
  await button(phone, '重试').tap();
  await box(phone, '砂锅').tap();
  await button(phone, '结算').tap();
  await choose(phone, '微信');
  await button(phone, '确认支付').tap();
  await button(phone, '查看订单').tap();
  await expect(phone.top.getByText('砂锅').first()).toBeVisible();
  expect(await phone.asked('showShortBottom')).toEqual([['网络好像开小差咯']]);
});

test('a cart that is loaded anew begins with nothing ticked, and keeps what is ticked meanwhile', async ({
  phone,
  city,
}) => {
  await open(phone, { 砂锅: 1, 竹筷: 1 });
  await box(phone, '全选').tap();
  await expect(total(phone)).toHaveText('合计：￥99.80');
  const answer = city.hold(cartList, { once: true });
  await phone.pullDown();
  await expect(total(phone)).toHaveText('合计：￥0.00');
  await button(phone, '结算').tap();
  await phone.showsToast('您还没有选中商品');
  await box(phone, '竹筷').tap();
  answer();
  await expect.poll(() => phone.asked('onFinishRefresh')).not.toHaveLength(0);
  await expect(total(phone)).toHaveText('合计：￥19.90');
  expect(city.asked(settlement)).toHaveLength(0);
});

test('numbers that the city refuses stay open to be changed, and outlive the end of other goods', async ({
  phone,
  city,
}) => {
  await open(phone, { 台灯: 5, 砂锅: 1, 绿茶: 1 });
  await tapMenu(phone, '编辑');
  // Two are all that one user may buy.
  await expect(phone.top.getByRole('textbox').first()).toHaveValue('2');
  for (const name of ['砂锅', '绿茶']) await tapIn(phone, name, '增加');
  const pot = wangIn(phone).cart[1]!.sku;
  pot.stock = 1;
  await tapMenu(phone, '完成');
  await phone.showsToast(/砂锅/);
  // The other store has taken its number.
  await expect.poll(() => held(phone)).toEqual({ 台灯: 5, 砂锅: 1, 绿茶: 2 });
  pot.stock = 2;

  await box(phone, '绿茶').tap();
  await button(phone, '删除').dblclick();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(box(phone, '绿茶')).toHaveCount(0);
  expect(city.asked(deleteFromCart)).toHaveLength(1);

  await tapMenu(phone, '完成');
  await expect(button(phone, '结算')).toBeVisible();
  expect(held(phone)).toEqual({ 台灯: 2, 砂锅: 2 });
});

test('goods that are no longer sold cannot be ticked, and leave together', async ({ phone, city }) => {
  await open(phone, { 电热毯: 1, 绿茶: 1 });
  await box(phone, '全选').tap();
  await expect(total(phone)).toHaveText('合计：￥88.00');
  await tapMenu(phone, '编辑');
  await button(phone, '移入收藏').tap();
  await expect(box(phone, '绿茶')).toHaveCount(0);
  await expect(phone.screen.getByRole('button', { name: '编辑' })).toHaveCount(0);
  await expect(button(phone, '结算')).toHaveCount(0);

  for (const answer of ['取消', '确定']) {
    await button(phone, '清除失效商品').tap();
    await phone.screen.getByRole('button', { name: answer }).tap();
  }
  await expect(phone.top.getByText('购物车还是空的')).toBeVisible();
  expect(city.asked(clearInvalidInCart)).toHaveLength(1);
  expect(held(phone)).toEqual({});
});
