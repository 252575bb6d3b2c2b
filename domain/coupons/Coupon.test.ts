import { expect, test } from 'vitest';
import { readWalletCoupon } from '../wallet/WalletCoupon';
import { readShopCoupon } from './readShopCoupon';

test.each([
  [0.85, '8.5'],
  ['0.07', '7'],
  [0.1, '1'],
  [0.09, '9'],
  [0.57, '5.7'],
])('a discount with the rate %s shows %s', (PRIVILEGE, value) => {
  expect(readWalletCoupon({ COUPON_TYPE: 3, PRIVILEGE }, false)).toMatchObject({ value, isDiscount: true });
});

test.each([
  [{ SCENE_TYPE: 0, COUPON_TYPE: 3, PRIVILEGE: 0.85 }, '湖畔全场8.5折券', 'shop'],
  [{ SCENE_TYPE: 3, COUPON_TYPE: 2, PRIVILEGE: 5 }, '湖畔直减券', 'goods'],
  [{ SCENE_TYPE: 1, COUPON_TYPE: 1, PRIVILEGE: '10.50' }, '湖畔满减券', 'store'],
])('a coupon of the wallet %j is called %s', (sent, name, scope) => {
  expect(readWalletCoupon({ NAME: '湖畔', ...sent }, false)).toMatchObject({ name, scope, spent: '' });
});

test.each([
  [3, '已使用'],
  [1, '已失效'],
  [undefined, '已失效'],
])('among those that no longer serve, one with the state %s says %s', (STATE, spent) => {
  const sent = { NAME: '湖畔', SCENE_TYPE: 0, COUPON_TYPE: 1, STATE };
  expect(readWalletCoupon(sent as never, true)).toMatchObject({ name: '湖畔满减券', spent });
});

test("the shop's coupon has its value and scope under keys that depend on its kind", () => {
  const sent = { NAME: '满减', COUPON_TYPE: 1, COUPON_FEE: 5, SCENE_TYPE: 0, LIMIT_VALUE: '茶杯', TOP: 99.9 };
  expect(readShopCoupon(sent)).toMatchObject({ value: '5', name: '全场满减', condition: '满99使用' });
  expect(readShopCoupon({ ...sent, LIMIT_TYPE: 3, PRIVILEGE: 8, TOP: 0 })).toMatchObject({
    value: '8',
    name: '茶杯满减',
    condition: '',
    scope: 'goods',
  });
});
