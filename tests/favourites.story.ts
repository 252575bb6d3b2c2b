import { cleanFavourites, deleteFavourites, favouriteList, recommendedGoods } from '../contract/goods';
import { drag } from './drag';
import { expect, type StoryPhone, test } from './story';

const FAVOURITES = 'shop-app/collection.html';

const rows = (phone: StoryPhone) => phone.top.locator('collect-sku-module');
const row = (phone: StoryPhone, name: string) => phone.top.locator('x-slide-bar').filter({ hasText: name });
const cleanButton = (phone: StoryPhone) => phone.top.getByRole('button', { name: '清除失效商品' });

/** Swipes the goods to the left, taps what that uncovers, and answers the phone's question. */
async function remove(phone: StoryPhone, name: string, answer: '确定' | '取消'): Promise<void> {
  await drag(phone.browserPage, row(phone, name), -120, 0);
  await row(phone, name).getByRole('button', { name: '删除' }).tap();
  await phone.screen.getByRole('button', { name: answer }).tap();
}

async function scrollToEnd(phone: StoryPhone): Promise<void> {
  await expect(async () => {
    await phone.top.locator('body').evaluate(() => scrollTo(0, document.documentElement.scrollHeight));
    await expect(phone.top.getByText('已显示全部')).toBeVisible({ timeout: 200 });
  }).toPass();
}

test('two favourites go by quick swipes while the city is slow, and only those two', async ({
  phone,
  city,
}) => {
  await phone.open(FAVOURITES, { loggedIn: true });
  await remove(phone, '鸡蛋', '取消');
  await expect(row(phone, '鸡蛋').getByRole('button', { name: '删除' })).not.toBeInViewport();
  expect(city.asked(deleteFavourites)).toHaveLength(0);

  const answerFirst = city.hold(deleteFavourites, { once: true });
  await remove(phone, '鸡蛋', '确定');
  await expect.poll(() => city.asked(deleteFavourites)).toHaveLength(1);
  await remove(phone, '帐篷', '确定');
  await expect(row(phone, '帐篷')).toHaveCount(0);
  await expect(row(phone, '鸡蛋')).toHaveCount(1);
  answerFirst();
  await expect(row(phone, '鸡蛋')).toHaveCount(0);

  await scrollToEnd(phone);
  const { length } = await rows(phone).all();
  await phone.restart(FAVOURITES, { loggedIn: true });
  await expect(rows(phone)).toHaveCount(10);
  await scrollToEnd(phone);
  await expect(rows(phone)).toHaveCount(length);
});

test('favourites that can no longer be bought are marked, and cleaned away together', async ({
  phone,
  city,
}) => {
  await phone.open(FAVOURITES, { loggedIn: true });
  await expect(rows(phone)).toHaveCount(10);
  await scrollToEnd(phone);
  const gone = rows(phone).filter({ hasText: '失效' });
  await expect(gone).not.toHaveCount(0);
  await cleanButton(phone).tap();
  await phone.screen.getByRole('button', { name: '取消' }).tap();
  expect(city.asked(cleanFavourites)).toHaveLength(0);
  await cleanButton(phone).tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(gone).toHaveCount(0);
  await expect(cleanButton(phone)).toHaveCount(0);
  await expect(rows(phone)).not.toHaveCount(0);
});

test('recommended goods follow the favourites where the city wants them', async ({ phone, city }) => {
  city.answer(favouriteList, { COUNT: 0, LIST: [] });
  await phone.open(FAVOURITES, { loggedIn: true });
  await expect(phone.top.getByText('还没有收藏的宝贝')).toBeVisible();
  expect(city.asked(recommendedGoods)).toHaveLength(0);

  await phone.browserPage.addInitScript(
    'Object.defineProperty(window, "NEED_RECOMMEND", { get: () => true, set() {} })',
  );
  await phone.open(FAVOURITES, { loggedIn: true });
  await expect(phone.top.getByRole('heading', { name: '值得收藏' })).toBeVisible();
  await expect(phone.top.getByText('还没有收藏的宝贝')).toBeVisible();
  await phone.top.locator('ad-list-sku-cell').first().tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/sku.html');
});
