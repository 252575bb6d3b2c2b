import { cartQuantity } from '../contract/cart';
import { settlement } from '../contract/checkout';
import { goodsDetail } from '../contract/goods';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { wang } from '../simulator/city/Residents';
import { choose, expect, type StoryPhone, test } from './story';

const SHOWN = 'daefho3yfefenfea893';
const CHOSEN = '23daeff3aefsvfe4af893';
const SETTLED = 'temporderji111dkjaf';

const goodsOf = ({ desk }: StoryPhone, name: string) =>
  desk.city.shop.goods.find((goods) => goods.name.startsWith(name))!;

/** Opens the page of goods, with some values chosen. */
const open = (phone: StoryPhone, name: string, { values = '', query = '', loggedIn = true } = {}) =>
  phone.open(`shop-app/sku.html?_tv=false${query}`, {
    loggedIn,
    store: { [SHOWN]: goodsOf(phone, name).id, [CHOSEN]: values },
  });

const tap = (phone: StoryPhone, name: string) =>
  phone.top.getByRole('button', { name, exact: true }).last().tap();
/** The page's own button opens a popup, whose button has the same name. */
async function openChooser(phone: StoryPhone, name: string): Promise<void> {
  await tap(phone, name);
  await expect(phone.top.getByRole('dialog')).toBeVisible();
}
const chosen = (phone: StoryPhone) => phone.top.getByRole('radio', { checked: true });

test('two blue thermoses are what the checkout gets, once, however fast somebody taps', async ({
  phone,
  city,
}) => {
  await open(phone, '保温杯');
  await expect(phone.top.getByText('早上七点灌的开水')).toBeVisible();
  await openChooser(phone, '立即购买');
  await tap(phone, '立即购买');
  await phone.showsToast('请选择属性规格');
  await choose(phone, '湖蓝');
  await choose(phone, '500毫升');
  await tap(phone, '增加');
  await expect(phone.top.getByText('合计：￥138.00')).toBeVisible();

  const answer = city.hold(settlement);
  const buy = phone.top.getByRole('button', { name: '立即购买' }).last();
  await buy.dblclick();
  await buy.tap({ force: true });
  answer();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/preorder.html');
  const blue = goodsOf(phone, '保温杯').skus.find(({ propsName }) => propsName === '湖蓝 500毫升')!;
  const [{ SKU_LIST }] = JSON.parse((await phone.stored(SETTLED))!).BODY.STORE_SKU_LIST;
  expect(SKU_LIST).toEqual([expect.objectContaining({ SKU_ID: blue.id, SKU_NUM: 2 })]);
  expect(city.asked(settlement)).toHaveLength(1);
  expect(await phone.addresses()).toHaveLength(1);
});

test('without reception a tap says so; the next one finds the choice', async ({ phone }) => {
  const later = /\/sku\.\w+\.js$/;
  await phone.browserPage.route(later, (route) => route.abort());
  await open(phone, '保温杯');
  await tap(phone, '立即购买');
  await phone.showsToast('网络好像开小差咯');
  await phone.browserPage.unroute(later);
  await tap(phone, '立即购买');
  await expect(phone.top.getByRole('radio', { name: '湖蓝' })).toBeVisible();
});

test('who chooses anew before the city has answered buys nothing of the choice before', async ({
  phone,
  city,
}) => {
  await open(phone, '台灯');
  await openChooser(phone, '立即购买');
  const answer = city.hold(settlement);
  await tap(phone, '立即购买');
  await tap(phone, '关闭');
  await expect(phone.top.getByText('库存:')).toBeHidden();
  await tap(phone, '加入购物车');
  await expect(phone.top.getByText('库存:')).toBeVisible();
  answer();
  await tap(phone, '加入购物车');
  await phone.showsToast('添加购物车成功');
  expect(await phone.addresses()).toEqual([]);
});

test('whose session has ended looks at goods, and logs in to buy what they have chosen', async ({
  phone,
  city,
}) => {
  await open(phone, '台灯');
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await phone.reload();
  await phone.settled();
  expect(await phone.addresses()).toEqual([]);
  await tap(phone, '立即购买');
  await tap(phone, '增加');
  await tap(phone, '立即购买');
  await expect.poll(() => phone.lastAddress()).toContain('city-app/login.html');
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
  await expect(phone.top.getByText('合计：￥256.00')).toBeVisible();
  await tap(phone, '立即购买');
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/preorder.html');
  expect(await phone.stored(SETTLED)).toContain('"SKU_NUM":2');
});

test('only whole pairs of the given values are chosen, and again when the popup opens anew', async ({
  phone,
}) => {
  await open(phone, '保温杯', { values: '12:34;13:3' });
  await tap(phone, '加入购物车');
  await expect(chosen(phone)).toHaveText(['湖蓝', '350毫升']);
  await choose(phone, '松绿');
  await expect(phone.top.getByText('库存:0件')).toBeVisible();
  await tap(phone, '加入购物车');
  await phone.showsToast('库存不足');
  await tap(phone, '关闭');
  await tap(phone, '立即购买');
  await expect(chosen(phone)).toHaveText(['湖蓝', '350毫升']);
  await expect(phone.top.getByText('库存:25件')).toBeVisible();
});

test('goods are missing only when the city says so; after a fault they come with the next look', async ({
  phone,
  city,
}) => {
  city.refuse(goodsDetail, '400011', '', { once: true });
  await open(phone, '台灯');
  await expect(phone.top.getByText('加载失败')).toBeVisible();
  await phone.go('kqapp://open/city-app/aboutus.html');
  await expect.poll(() => phone.pages()).toHaveLength(2);
  await phone.goBack();
  await expect(phone.top.getByRole('heading', { name: '台灯' })).toBeVisible();

  city.refuse(goodsDetail, '7', '稍后再来', { once: true });
  await phone.top.locator('body').evaluate(() => window.onRefresh!());
  await phone.showsToast('稍后再来');
  await expect(phone.top.getByRole('heading', { name: '台灯' })).toBeVisible();

  await phone.restart('shop-app/sku.html', { store: { [SHOWN]: '1' } });
  await expect(phone.top.getByText('找不到该商品哦')).toBeVisible();

  await phone.restart('shop-app/sku.html', { store: { [SHOWN]: goodsOf(phone, '电热毯').id } });
  await expect(phone.top.getByRole('heading', { name: '电热毯' })).toBeVisible();
  await expect(phone.top.getByRole('button', { name: '库存不足' })).toBeDisabled();
});

test('the card in a chat about goods leads to them, whatever was looked at since', async ({ phone }) => {
  await open(phone, '山核桃');
  await tap(phone, '在线客服');
  const sent = 'openServiceActivitySendProduct';
  await expect.poll(() => phone.asked(sent)).toHaveLength(1);
  const { url } = JSON.parse((await phone.asked(sent))[0]!.at(-1) as string);
  await phone.restart(url.replace('kqapp://open/', ''), { store: { [SHOWN]: goodsOf(phone, '台灯').id } });
  await expect(phone.top.getByRole('heading', { name: '山核桃' })).toBeVisible();
});

test('a flick shows the next picture, a heart keeps the goods, and an emptied cart has no number', async ({
  phone,
  city,
}) => {
  await open(phone, '山核桃');
  await expect(phone.top.getByText('1/3')).toBeVisible();
  const pictures = phone.top.locator('z-slider');
  for (const shown of ['2/3', '3/3']) {
    const { x, y } = (await pictures.boundingBox())!;
    await phone.browserPage.mouse.move(x + 250, y + 100);
    await phone.browserPage.mouse.down();
    await phone.browserPage.mouse.move(x + 200, y + 100);
    await phone.browserPage.mouse.up();
    await expect(phone.top.getByText(shown)).toBeVisible();
  }
  await tap(phone, '收藏');
  await phone.showsToast('收藏成功');
  expect(city.residents.withPhone(wang.phone)!.favourites).toContain(goodsOf(phone, '山核桃').id);

  const number = phone.top.locator('bubble-notice span');
  await expect(number).toHaveText('10');
  city.answer(cartQuantity, { SKU_NUM: 0 });
  await phone.go('kqapp://open/city-app/aboutus.html');
  await expect.poll(() => phone.pages()).toHaveLength(2);
  await phone.goBack();
  await expect(number).toHaveCount(0);
});

test('the page of offline goods asks for the number in the cart only when it is seen again', async ({
  phone,
  city,
}) => {
  await open(phone, '拿铁', { query: '&stype=4' });
  await expect(phone.top.getByRole('button', { name: '立即购买' })).toBeVisible();
  expect(city.asked(cartQuantity)).toHaveLength(0);
  await phone.go('kqapp://open/city-app/aboutus.html');
  await expect.poll(() => phone.pages()).toHaveLength(2);
  await phone.goBack();
  await expect.poll(() => city.asked(cartQuantity)).toHaveLength(1);
});

test('what a store has written for a wide screen fits the phone', async ({ phone }) => {
  await open(phone, '保温杯');
  const written = phone.top.locator('sku-pic-detail-module #detail_div');
  await written.evaluate((block) => block.scrollIntoView());
  await expect(written.locator('table')).toBeVisible();
  expect(await written.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});

test('what is shared leads to the same goods, and the phone can share as well', async ({ phone }) => {
  await open(phone, '拿铁', { values: '12:3&a=#', query: '&stype=4' });
  await phone.top.getByRole('button', { name: '分享' }).dblclick();
  await expect.poll(() => phone.asked('doOnekeyShare')).toHaveLength(1);
  const [[title, , , address]] = (await phone.asked('doOnekeyShare')) as [string[]];
  expect(title).toBe('拿铁 热');
  expect(Object.fromEntries(new URL(address!).searchParams)).toEqual({
    spuid: goodsOf(phone, '拿铁').id,
    prop: '12:3&a=#',
    stype: '4',
  });
  // Neither keeps goods that are fetched in a shop.
  await expect(phone.top.getByRole('button', { name: /购物车|收藏/ })).toHaveCount(0);
});
