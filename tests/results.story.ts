import { rechargeDetail } from '../contract/recharge';
import { giftList, receiveGift, ridePayment } from '../contract/rides';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { normalizeApiPath } from '../framework/server/normalizeApiPath';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { expect, type StoryPhone, test } from './story';

const BUS_RIDE = 'buscard-app/paymentsuccess.html?bus=1&_tv=false';
const RECHARGE = 'buscard-app/rechargesuccess.html?_bbv=false';

const lastRide = ({ residents }: CityServer) =>
  residents.withPhone(wang.phone)!.cards[0]!.movements.findLast(({ ride }) => ride)!.orderNo;

const openRide = (phone: StoryPhone, city: CityServer) =>
  phone.open(BUS_RIDE, { loggedIn: true, store: { paidride: lastRide(city) } });

const order = { COIN: '50元', PRICE: '45', ORDER_ID: '2026010100001', PAYMENT: 'WXPAY', STAFF: '-1' };
const detail = {
  OUT_TRADE_NO: order.ORDER_ID,
  PAY_FEE: '45.00',
  TRADE_TIME: '2026-01-01 12:05:09',
  PAYMENT: 4,
};
const openRecharge = (phone: StoryPhone, record: object = order) =>
  phone.open(RECHARGE, { loggedIn: true, store: { recharge: JSON.stringify(record) } });

test('who has ridden sees the price, receives a gift once, and reads the news', async ({ phone, city }) => {
  await openRide(phone, city);
  await expect(phone.top.locator('.amount')).toHaveText(/^￥\d+\.\d\d$/);

  const answer = city.hold(receiveGift);
  const beans = phone.top.locator('.gift').first();
  await beans.dblclick({ position: { x: 10, y: 10 } });
  answer();
  await expect(beans).toHaveText(/共有试豆\s*\d+\s*已领取/);
  expect(city.asked(receiveGift)).toHaveLength(1);

  await phone.top.getByRole('button', { name: '松湖公园环湖步道全线贯通' }).tap();
  await expect(phone.screen.getByText('全长 12 公里的环湖步道今日开放')).toBeVisible();
});

test('a gift that was received is not offered again', async ({ phone, city }) => {
  await openRide(phone, city);
  const beans = phone.top.locator('.gift').first();
  await beans.tap();
  await expect(beans).toContainText('已领取');
  await openRide(phone, city);
  await expect(beans).toHaveText(/乘车送试豆\s*5\s*已领取/);
  await beans.tap();
  await expect.poll(() => phone.lastAddress()).toContain('mypoint');
});

test('the price of a ride is asked for before its gifts', async ({ phone, city }) => {
  const asked: string[] = [];
  phone.browserPage.on('request', (request) => asked.push(request.url()));
  await openRide(phone, city);
  await expect(phone.top.locator('.gift')).toHaveCount(3);
  const [price, gifts] = [ridePayment, giftList].map(({ path }) =>
    asked.findIndex((url) => url.includes(normalizeApiPath(path))),
  );
  expect(price).toBeGreaterThan(0);
  expect(price).toBeLessThan(gifts!);
});

test('a ride without reception is known to be paid; its price comes when there is some', async ({
  phone,
  city,
}) => {
  city.fail(ridePayment, 'nothing');
  await openRide(phone, city);
  await expect(phone.top.getByText('暂时查不到扣款金额')).toBeVisible();
  city.forgetScenes();
  await expect(phone.top.locator('.amount')).toHaveText(/^￥\d+\.\d\d$/);
  await phone.top.getByRole('button', { name: '完成' }).tap();
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://goback');
});

test('the price of a ride stays when the user comes back without reception', async ({ phone, city }) => {
  await openRide(phone, city);
  const price = phone.top.locator('.amount');
  await expect(price).toHaveText(/^￥\d+\.\d\d$/);
  city.fail(ridePayment, 'nothing');
  await phone.go('kqapp://open/index3.html');
  await phone.goBack();
  await expect(phone.top.getByText('本次乘车福利')).toBeVisible();
  await phone.settled();
  expect(city.asked(ridePayment)).toHaveLength(1);
  await expect(price).toHaveText(/^￥\d+\.\d\d$/);
});

test('who is logged out under a ride logs in and sees its price and gifts', async ({ phone, city }) => {
  const store = { paidride: lastRide(city), [SESSION_KEY]: 'ended' };
  await phone.open(BUS_RIDE, { loggedIn: true, store });
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
  await expect(phone.top.locator('.amount')).toHaveText(/^￥\d+\.\d\d$/);
  await expect(phone.top.locator('.gift')).toHaveCount(3);
});

for (const agent of ['android', 'iphone'] as const) {
  test(`on an ${agent} the button of a result stands at the foot`, async ({ phone }) => {
    await phone.open(RECHARGE, { loggedIn: true, scene: { agent } });
    const below = await phone.top
      .getByRole('button', { name: '返回首页' })
      .evaluate((button) => innerHeight - button.getBoundingClientRect().bottom);
    expect(below).toBeLessThan(40);
  });
}

test('a recharge is told when the city knows of it, however late', async ({ phone, city }) => {
  city.answer(rechargeDetail, detail);
  const answer = city.hold(rechargeDetail);
  await phone.browserPage.clock.install();
  await openRecharge(phone);
  await expect(phone.top.getByRole('heading', { name: '充值中' })).toBeVisible();
  await expect.poll(() => city.asked(rechargeDetail)).toHaveLength(1);
  await phone.browserPage.clock.fastForward(9000);
  await expect(phone.top.getByText('预计10分钟到账')).toBeVisible();
  answer();
  await expect(phone.top.getByRole('heading', { name: '公交云卡充值成功' })).toBeVisible();
  await expect(phone.top.locator('.amount')).toHaveText('45.00元');
  await expect(phone.top.locator('list-row').first()).toHaveText(/^50元\s/);
  await expect(phone.screen.getByRole('heading', { name: '充值成功', exact: true })).toBeVisible();
});

test('a result that does not come is asked for only a while, and again for who comes back or wants to know', async ({
  phone,
  city,
}) => {
  await phone.browserPage.clock.install();
  await openRecharge(phone);
  await expect.poll(() => city.asked(rechargeDetail)).toHaveLength(1);
  await phone.browserPage.clock.fastForward(130_000);
  await expect.poll(() => city.asked(rechargeDetail)).toHaveLength(2);
  await expect(phone.top.getByRole('button', { name: '重试' })).toBeVisible();
  await phone.settled();
  await phone.browserPage.clock.fastForward(60_000);
  await phone.settled();
  expect(city.asked(rechargeDetail)).toHaveLength(2);

  await phone.go('kqapp://open/index3.html');
  await phone.goBack();
  await expect.poll(() => city.asked(rechargeDetail).length).toBeGreaterThan(2);
  city.answer(rechargeDetail, detail);
  await phone.top.getByRole('button', { name: '重试' }).tap();
  await expect(phone.top.getByRole('heading', { name: '公交云卡充值成功' })).toBeVisible();
});

test('a recharge that the city does not know of, or that nobody has noted, leaves a way home', async ({
  phone,
  city,
}) => {
  await openRecharge(phone);
  await expect(phone.top.getByRole('heading', { name: '服务繁忙' })).toBeVisible();
  // The page goes on asking by itself. A yes that says nothing is none.
  city.answer(rechargeDetail, {} as never, { once: true });
  const asked = city.asked(rechargeDetail).length;
  await expect.poll(() => city.asked(rechargeDetail).length).toBeGreaterThan(asked);
  await phone.settled();
  await expect(phone.top.getByRole('heading', { name: '服务繁忙' })).toBeVisible();
  city.answer(rechargeDetail, detail);
  await expect(phone.top.getByRole('heading', { name: '公交云卡充值成功' })).toBeVisible();

  await openRecharge(phone, { ...order, STAFF: undefined });
  await expect(phone.top.getByRole('heading', { name: '服务繁忙' })).toBeVisible();
  await phone.top.getByRole('button', { name: '返回首页' }).tap();
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://home');
});
