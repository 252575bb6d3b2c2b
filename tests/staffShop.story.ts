import { staffStoreDetail, staffStoreGoods } from '../contract/goods';
import { expect, type StoryPhone, test } from './story';

const goods = (phone: StoryPhone) => phone.top.locator('ad-list-sku-cell');
const category = (phone: StoryPhone, name: string) => phone.top.getByRole('button', { name, exact: true });

test('a store of the staff shop opens by its picture and lists what was chosen last, however slow the city is', async ({
  phone,
  city,
}) => {
  await phone.open('shop-app/staffmall.html');
  // A store shows no more than three of its goods.
  await expect(phone.top.locator('staff-mall-store-cell').first().locator('ad-list-sku-cell')).toHaveCount(3);
  await phone.top.getByRole('button', { name: '进入店铺' }).first().tap();
  await expect(phone.screen.getByRole('heading', { name: '员工福利社' })).toBeVisible();
  await expect(goods(phone)).toHaveCount(5);

  const answerFood = city.hold(staffStoreGoods, { once: true });
  await category(phone, '粮油').tap();
  await expect.poll(() => city.asked(staffStoreGoods)).toHaveLength(2);
  await category(phone, '日用').tap();
  await expect(goods(phone)).toHaveText([/毛巾/, /茶杯/]);
  answerFood();
  await phone.settled();
  await expect(goods(phone)).toHaveText([/毛巾/, /茶杯/]);

  await phone.screen.getByRole('button', { name: '购物车' }).tap();
  await expect.poll(() => phone.lastAddress()).toContain('city-app/login.html');
});

test('a store whose name and categories did not come has them after a pull-down', async ({ phone, city }) => {
  city.fail(staffStoreDetail, { status: 500 });
  await phone.open('shop-app/staffstore.html?_rv=true', { store: { staffstoreid: '3102' } });
  await expect(goods(phone)).toHaveCount(2);
  await expect(category(phone, '工装')).toHaveCount(0);
  city.answer(staffStoreDetail, { STORE_NAME: '职工之家', PICS: [], CATEGORY_LIST: [] });
  await phone.pullDown();
  await expect(phone.screen.getByRole('heading', { name: '职工之家' })).toBeVisible();
});

test('a store that the city does not name leaves no hole, and the user hears why', async ({
  phone,
  city,
}) => {
  city.refuse(staffStoreDetail, '10001', '店铺已停业');
  await phone.open('shop-app/staffstore.html?_rv=true', { store: { staffstoreid: '3102' } });
  await phone.showsToast('店铺已停业');
  await expect(goods(phone)).toHaveCount(2);
  await expect(phone.top.locator('abs-ad-without-url')).toHaveCount(0);
});
