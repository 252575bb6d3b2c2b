import { couponDetail, couponList, type HeldCoupon, voucherCodes, voucherList } from '../contract/wallet';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { wang } from '../simulator/city/Residents';
import { button, expect, type StoryPhone, test } from './story';

const WALLET = 'city-app/ticketlist.html';
const DETAIL = 'city-app/ticketdetail.html';
const ORDER = 'askfjashgnmhuieng';

const vouchers = (phone: StoryPhone) => phone.top.locator('voucher-module');
const codes = (phone: StoryPhone) => phone.top.getByRole('img', { name: '二维码', exact: true });

test('tickets that a reader has taken say so in their place, and leave the wallet for the spent ones', async ({
  phone,
  city,
}) => {
  await phone.open(WALLET, { loggedIn: true });
  await expect(vouchers(phone).first()).toContainText('2张');
  const orders = await vouchers(phone).count();
  await vouchers(phone).first().getByRole('button').tap();
  await expect(codes(phone)).toHaveCount(2);
  const second = await codes(phone).nth(1).boundingBox();

  expect(await phone.scanCode()).toContain('请上车');
  await expect(codes(phone)).toHaveCount(1);
  await expect(vouchers(phone).first()).toContainText('已使用');
  expect(await codes(phone).boundingBox()).toEqual(second);

  await codes(phone).evaluate((code) => code.scrollIntoView({ block: 'center' }));
  expect(await phone.scanCode()).toContain('请上车');
  await expect(codes(phone)).toHaveCount(0);

  await phone.goBack();
  await expect(vouchers(phone)).toHaveCount(orders - 1);
  await phone.screen.getByRole('button', { name: '失效票' }).tap();
  await expect(phone.screen.getByRole('heading', { name: '失效卡券' })).toBeVisible();
  await expect(vouchers(phone).first()).toContainText('已使用');
  await expect(phone.top.getByRole('tab')).toHaveText(['电子票', '优惠券']);
  const before = city.asked(voucherList).length;
  await phone.pullDown();
  await expect.poll(() => city.asked(voucherList).length).toBe(before + 1);
});

const coupon: Omit<HeldCoupon, 'SCENE_TYPE' | 'SCENE_VALUE' | 'STORE_ID'> = {
  COUPON_NO: '70+0%1',
  NAME: '湖畔',
  COUPON_TYPE: 3,
  PRIVILEGE: 0.85,
  TOP_PRICE: 99.9,
  SCENE_VALUE_NAME: '青瓷茶具',
  STORE_TYPE: 1,
  STORE_NAME: '湖畔小店',
  STORE_LOGO: '',
  USE_START: '2024-06-01 00:00:00',
  DEADLINE: '2024-06-30 23:59:59',
  STATE: 1,
};

test('each coupon leads to where it serves', async ({ phone, city }) => {
  const goods = 'daefho3yfefenfea893';
  const chosen = '23daeff3aefsvfe4af893';
  const scenes: [scene: number, value: string, store: string, page: RegExp, left: Record<string, string>][] =
    [
      [0, '', '', /trial-app\/trialoptimum/, {}],
      // What was chosen of the goods before must not stay.
      [3, '50017', '', /shop-app\/sku/, { [goods]: '50017', [chosen]: '' }],
      [3, 'online_recharge', '', /buscard-app\/cardinfo/, { [chosen]: '12:34' }],
      [1, '', 's9', /shop-app\/staffstore/, { staffstoreid: 's9' }],
    ];
  const LIST = [...scenes, [1, '', ''] as const].map(([SCENE_TYPE, SCENE_VALUE, STORE_ID]) => ({
    ...coupon,
    SCENE_TYPE,
    SCENE_VALUE,
    STORE_ID,
  }));
  city.answer(couponList, { COUNT: LIST.length, LIST });
  await phone.open('');
  const openCoupons = () =>
    phone.restart(`${WALLET}?type=0`, { loggedIn: true, store: { [chosen]: '12:34' } });
  for (const [index, [, , , page, left]] of scenes.entries()) {
    await openCoupons();
    await expect(phone.top.locator('coupon-cell')).toHaveCount(5);
    await expect(button(phone, '使用')).toHaveCount(4);
    // The ticket leads there, too.
    if (index % 2) await phone.top.locator('coupon-cell').nth(index).getByText('有效期').tap();
    else await button(phone, '使用').nth(index).tap();
    await expect.poll(() => phone.lastAddress()).toMatch(page);
    for (const [key, value] of Object.entries(left)) expect(await phone.stored(key)).toBe(value);
  }

  // The list that a coupon stands in says whether it serves.
  city.answer(couponList, { COUNT: 1, LIST: [{ ...LIST[1]!, STATE: undefined }] } as never);
  await phone.restart('city-app/invalidticketlist.html?state=2&type=0', { loggedIn: true });
  await expect(phone.top.locator('coupon-cell')).toContainText('已失效');
  await expect(button(phone, '使用')).toHaveCount(0);

  const USEAGE =
    '<div onclick="alert(1)">限用<b>一张</b></div><ul><li>不找零</li></ul><img src=x onerror="throw 1"><a href="http://x">去</a>';
  city.answer(couponDetail, { ...LIST[1]!, SHOW_USE: 1, USEAGE });
  await phone.restart(DETAIL, { loggedIn: true, store: { walletitem: 'type=0&state=1&CNO=7001' } });
  const usage = phone.top.locator('ticket-usage div').first();
  await expect.poll(async () => (await usage.innerText()).split(/\n+/)).toEqual(['限用一张', '不找零', '去']);
  expect(await usage.innerHTML()).toMatch(
    /<div>限用<b>一张<\/b><\/div><ul><li>不找零<\/li><\/ul><img src="http[^"]+" alt="">去/,
  );
  await button(phone, '使用').tap();
  await expect.poll(() => phone.lastAddress()).toMatch(/shop-app\/sku/);
});

test('old links into the login page lead to coupons and to the tickets of those who ride', async ({
  phone,
  city,
}) => {
  city.answer(couponList, {
    COUNT: 1,
    LIST: [{ ...coupon, SCENE_TYPE: 3, SCENE_VALUE: '1', STORE_ID: 's9' }],
  });
  await phone.open('city-app/login.html#ticketlist:', { loggedIn: true });
  await expect(phone.top.getByRole('tab')).toHaveText(['优惠券', '票码']);
  await phone.top.getByText('使用范围：湖畔小店青瓷茶具').tap();
  await expect
    .poll(() => city.asked(couponDetail))
    .toMatchObject([{ parameters: { CNO: coupon.COUPON_NO } }]);
  await phone.goBack();

  await phone.top.getByRole('tab', { name: '票码' }).tap();
  await vouchers(phone).first().getByRole('button').tap();
  await expect(vouchers(phone).first()).toContainText(/王小满.*有效时间/s);
  await expect(codes(phone)).toHaveCount(2);
  for (const left of [1, 0]) {
    await codes(phone)
      .first()
      .evaluate((code) => code.scrollIntoView({ block: 'center' }));
    expect(await phone.scanCode()).toContain('请上车');
    await expect(codes(phone)).toHaveCount(left);
  }
  await expect(phone.top.getByRole('img', { name: '二维码已使用' })).toHaveCount(3);
  await phone.goBack();
  await expect(vouchers(phone)).toHaveCount(0);
  await phone.screen.getByRole('button', { name: '失效票' }).tap();
  await expect(phone.screen.getByRole('heading', { name: '失效卡券' })).toBeVisible();
  await expect(phone.top.getByRole('tab')).toHaveText(['优惠券', '票码']);

  await phone.restart('city-app/login.html#constructor:');
  await expect(button(phone, '登录')).toBeVisible();

  await phone.restart('city-app/login.html#ticketlosestate=2:', {
    loggedIn: true,
    store: { dmgunsmjdh527cwgea: '2' },
  });
  await expect(vouchers(phone).first()).toContainText('已使用');
  expect(city.asked(voucherList)).toMatchObject([{ parameters: { STATE: '2', PAGE_CAPACITY: 10 } }]);
  await vouchers(phone).first().getByRole('button').tap();
  await expect(phone.top.getByRole('img', { name: '二维码已使用' }).first()).toBeVisible();
});

test('without reception the code stays where it is, and nobody hears of it', async ({ phone, city }) => {
  const order = city.residents.withPhone(wang.phone)!.ticketOrders.at(-1)!;
  await phone.open(`${DETAIL}?ORDER_NO=1&ORDER_NO=${order.orderNo}`, { loggedIn: true });
  await expect(codes(phone)).toHaveCount(2);
  city.change({ online: false });
  const before = city.asked(voucherCodes).length;
  await phone.browserPage.waitForEvent('requestfailed');
  await phone.settled();
  await expect(codes(phone)).toHaveCount(2);
  expect(await phone.asked('showShortBottom')).toEqual([]);
  city.change({ online: true });
  await expect.poll(() => city.asked(voucherCodes).length).toBeGreaterThan(before);
});

test('codes for two kinds of goods have the rules of both below them', async ({ phone, city }) => {
  const { pickUps } = city.residents.withPhone(wang.phone)!;
  await phone.open(DETAIL, { loggedIn: true, store: { [ORDER]: pickUps[0]!.orderNo } });
  await expect(codes(phone)).toHaveCount(2);
  await expect(phone.top.locator('ticket-usage')).toHaveText([/：柠檬茶.*领取柠檬茶/s, /：可颂.*领取可颂/s]);
});

test('in a slow city the codes come all the same, and say when a reader has taken one', async ({
  phone,
  city,
}) => {
  const order = city.residents.withPhone(wang.phone)!.ticketOrders.at(-1)!;
  await phone.open(DETAIL, {
    loggedIn: true,
    store: { [ORDER]: order.orderNo },
    scene: { answersAfter: 4000 },
  });
  await expect(codes(phone)).toHaveCount(2);
  expect(await phone.scanCode()).toContain('请上车');
  await expect(codes(phone)).toHaveCount(1);
});

test('a session that ends under the codes leads to the login once, and back to them', async ({
  phone,
  city,
}) => {
  const order = city.residents.withPhone(wang.phone)!.ticketOrders.at(-1)!;
  await phone.open(DETAIL, { loggedIn: true, store: { [ORDER]: order.orderNo } });
  await expect(codes(phone)).toHaveCount(2);
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await expect(phone.top.getByRole('textbox', { name: '请输入手机号码' })).toBeVisible();
  const asked = city.asked(voucherCodes).length;
  await phone.browserPage.waitForTimeout(3500);
  expect(city.asked(voucherCodes)).toHaveLength(asked);
  expect(await phone.pages()).toHaveLength(2);

  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await button(phone, '登录').tap();
  await expect(codes(phone)).toHaveCount(2);
});
