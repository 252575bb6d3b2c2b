import { couponPlans, getCoupon } from '../contract/shopCoupons';
import { holders } from '../simulator/city/cards/holders';
import { wang } from '../simulator/city/Residents';
import { logIn } from './logIn';
import { expect, test } from './story';

test('a coupon is collected once, however fast somebody taps', async ({ phone, city }) => {
  const thermos = city.shop.goods.find(({ name }) => name.startsWith('保温杯'))!;
  const { coupons } = city.residents.withPhone(wang.phone)!;
  const before = coupons.length;
  await phone.open(`shop-app/couponget.html?spuid=${thermos.id}`, { loggedIn: true });
  const offers = phone.top.locator('coupon-cell').filter({ hasText: '保温杯' });
  // Among those for the thermos, and among all.
  await expect(offers).toHaveCount(2);
  const answer = city.hold(getCoupon);
  await offers.first().getByRole('button').dblclick();
  answer();
  await phone.showsToast('领取成功');
  await expect(offers.getByText('已领取')).toHaveCount(2);
  expect(city.asked(getCoupon)).toHaveLength(1);
  expect(coupons).toHaveLength(before + 1);

  // Somebody else logs in, and has collected nothing yet.
  await phone.browserPage.evaluate(
    (entries) => Object.assign(localStorage, entries),
    logIn(city, holders.driver),
  );
  await phone.go('kqapp://open/index3.html');
  await phone.goBack();
  await expect(offers.getByText('领取', { exact: true })).toHaveCount(2);
});

test('who comes back from the coupons of other goods sees those from before', async ({ phone, city }) => {
  const store = { couponstoreid: '1', hkrqmklgjspuid: 'A' };
  await phone.open('shop-app/couponget.html', { loggedIn: true, store });
  await expect.poll(() => city.asked(couponPlans)).toHaveLength(1);
  await phone.go('kqapp://open/shop-app/couponget.html?spuid=B');
  await expect.poll(() => city.asked(couponPlans)).toHaveLength(2);
  await phone.goBack();
  await expect.poll(() => city.asked(couponPlans)).toHaveLength(3);
  const [first, , last] = city.asked(couponPlans);
  expect(last!.parameters).toEqual(first!.parameters);

  // Nor does a message lead to what somebody has looked at before.
  await phone.go('kqapp://open/shop-app/couponget.html?_tv=true');
  await expect.poll(() => city.asked(couponPlans).at(-1)!.parameters).toEqual({});
});

test('the first tap chooses the coupon of an order; the one in force is marked', async ({ phone }) => {
  const coupon = { COUPON_TYPE: 1, SCENE_TYPE: 0, COUPON_FEE: 5, TOP: 0 };
  const offered = ['满减', '立减'].map((NAME, index) => ({
    ...coupon,
    NAME,
    COUPON_ID: `C${index}`,
    STATE: index,
  }));
  const store = { klggnjhicouponlist: JSON.stringify(offered) };
  await phone.open('shop-app/couponchoose.html', { store });
  const choices = phone.top.getByRole('radio');
  await expect(choices.nth(1)).toBeChecked();
  await choices.nth(0).evaluate((first) => {
    (first as HTMLElement).click();
    (first.nextElementSibling as HTMLElement).click();
  });
  await expect.poll(() => phone.addresses()).toEqual(['kqapp://goback']);
  expect(await phone.stored('kldfjkasdilgk990')).toBe('C0');

  // What another page has left may be anything.
  await phone.restart('shop-app/couponchoose.html', { store: { klggnjhicouponlist: '{"a":' } });
  await phone.top.getByRole('button', { name: '不使用优惠券' }).tap();
  await expect.poll(() => phone.stored('kldfjkasdilgk990')).toBe('none');
});
