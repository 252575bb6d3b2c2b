/*
 * Browser stories about daily trials: who may join, what is paid, and what becomes of an order
 * whose answer or payment goes astray. A story usually opens a trial by the start of its name,
 * goes on to the order page and pays there, while the city holds, loses or refuses single answers.
 * Afterwards it compares the screen with the requests and with the resident's own records. Time
 * moves only for the city and the phone, through `passTime`. Stories about a lost order share one
 * preparation, which leaves the city with an order that the page does not know of.
 */
import { DrawState, drawDetail } from '../contract/draws';
import { orderList } from '../contract/orders';
import { orderTrial, trialDetail, trialSettlement } from '../contract/trials';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { trialCalendar } from '../simulator/city/trials/trialCalendar';
import type { Scene } from '../simulator/phone/Scene';
import { settledGoods } from './settledGoods';
import { button, choose, expect, type StoryPhone, test } from './story';

/**
 * In minutes, as `passTime` takes them.
 */
const HOUR = 60;

/**
 * The ids are taken from the city's calendar and not written down here. The name needs only its
 * beginning, and one that matches nothing throws at `.id`.
 */
const idOf = (city: CityServer, name: string) =>
  trialCalendar(city)
    .on(0)
    .find(({ sku }) => sku.goods.name.startsWith(name))!.id;
/**
 * The address carries no id: the page has to find the trial through the store, which is filled
 * before it loads. A shared link, in a story further down, goes the other way and has `skuId` in
 * the address.
 */
const open = (phone: StoryPhone, name: string, scene: Partial<Scene> = {}) =>
  phone.open('trial-app/trialskudetail.html?_tv=false', {
    loggedIn: true,
    store: { '34370fehnlfnl34000fh': idOf(phone.desk.city, name) },
    scene,
  });

/** Orders a trial that the city takes, and of which nobody hears, also not from the list of orders. */
async function loseTrial(phone: StoryPhone): Promise<void> {
  const { city } = phone.desk;
  await open(phone, '晴雨伞', { payment: 'paid' });
  await button(phone, '立刻试').tap();
  await choose(phone, '微信');
  // The order is lost once, but the list of orders fails until further notice. If the list
  // answered, the page would find the order there and would not tell the user to try again.
  city.lose(orderTrial, { once: true });
  city.fail(orderList, 'nothing');
  await button(phone, '确认支付').tap();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
  // Only after the toast, when the page has given up looking. From here on the city answers
  // normally, with the order already in its books.
  city.forgetScenes();
}

/**
 * Gives the city's own record, not a copy, so that lists taken from it before a purchase also show
 * what came later.
 */
const userOf = ({ residents }: CityServer) => residents.withPhone(wang.phone)!;

test('nobody tries what has no price', async ({ phone, city }) => {
  const price = { PAY_MODE: 1, PAY_PRICE: null };
  // The period is wide enough to hold any day of a run, and pieces remain. The missing price is
  // then the one reason for the disabled button.
  const times = { START_TIME: '2000-01-01 00:00:00', END_TIME: '2100-01-01 00:00:00' };
  city.answer(trialDetail, { TITLE: '保温杯', REMAINING: 5, ...times, ...price } as never);
  city.answer(drawDetail, {
    TITLE: '台灯',
    NEED_TRIES: 5,
    LUCK_SKU_STATE: DrawState.running,
    ...price,
  } as never);
  // `restart` needs a phone that is already open. The query below has both `skuId` and `issue`, so
  // that one address form does for both pages.
  await phone.open('index3.html', { loggedIn: true });
  for (const page of ['trialskudetail', 'tryluckdetail']) {
    await phone.restart(`trial-app/${page}.html?skuId=1&issue=1`, { loggedIn: true });
    await expect(button(phone, '暂时查不到价格')).toBeDisabled();
    await expect(button(phone, '立刻试')).toHaveCount(0);
  }
});

test('who joins in the first minute pays 30 beans, once, and finds the trial in their orders', async ({
  phone,
  city,
}) => {
  const { beans, orders } = userOf(city);
  // Counted beforehand, since the record may already hold movements and orders that have nothing
  // to do with this trial.
  const [payments, count] = [beans.movements.length, orders.length];
  await open(phone, '保温杯');
  // The trial runs for two hours, and the story comes in its first minute.
  await expect(phone.top.getByRole('timer')).toHaveText(/^01:59/);
  await button(phone, '立刻试').dblclick();
  await expect(phone.top.locator('.pay')).toHaveText('实付：30试豆');
  await expect(phone.top.getByRole('radio')).toHaveCount(1);
  const isSettlement = ([id]: unknown[]) => id === 'try_daily_settlement';
  // A double click on 立刻试 must count as one visit to the order page, in the events as well as in
  // the requests for the settlement.
  await expect.poll(async () => (await phone.asked('doRecordEvent')).filter(isSettlement)).toHaveLength(1);
  await choose(phone, '试豆支付');
  // While the answer is held, the double click and the forced tap meet an order that is under way.
  // One order, one payment of 30 beans and one new entry must be the result.
  const answer = city.hold(orderTrial);
  await button(phone, '确认支付').dblclick();
  await button(phone, '确认支付').tap({ force: true });
  answer();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(city.asked(trialSettlement)).toHaveLength(1);
  expect(city.asked(orderTrial).map(({ parameters }) => parameters)).toEqual([
    expect.objectContaining({ PAYMENT: 'POINTS', TOTAL_PRICE: 30, SKU_NUM: 1, ADDR_ID: '8001' }),
  ]);
  // Only what was taken off is looked at, so beans that come in meanwhile do not disturb the
  // count.
  expect(beans.movements.slice(payments).filter(({ amount }) => amount < 0)).toEqual([
    expect.objectContaining({ amount: -30 }),
  ]);
  expect(orders).toHaveLength(count + 1);

  await button(phone, '查看订单').tap();
  await expect(phone.top.getByText('保温杯').first()).toBeVisible();
  // The way back leads from the orders over the success page to the order page, which must offer
  // no second payment, and then to the trial itself.
  await phone.goBack();
  await phone.goBack();
  await expect(phone.top.getByText('订单已支付')).toBeVisible();
  await phone.goBack();
  await expect(button(phone, '您已参加本期每日试，敬请期待下期')).toBeDisabled();
});

test('who has gone on to another page is not called away from it to order a trial', async ({
  phone,
  city,
}) => {
  await open(phone, '保温杯');
  const answer = city.hold(trialSettlement);
  await button(phone, '立刻试').tap();
  await phone.go('kqapp://open/city-app/aboutus.html');
  // The other page must be open before the settlement is answered. Otherwise the trial would still
  // be in front, and moving on to the order page would be right.
  await expect.poll(() => phone.pages()).toHaveLength(2);
  answer();
  await phone.settled();
  // Still two pages: the late answer has opened no third one over the page that the user chose.
  expect(await phone.pages()).toHaveLength(2);
  await phone.goBack();
  await expect(button(phone, '立刻试')).toBeEnabled();
});

test('what closes while another page is open cannot be ordered any more', async ({ phone, city }) => {
  await open(phone, '保温杯');
  await button(phone, '立刻试').tap();
  await choose(phone, '试豆支付');
  // The trial has less than two hours left, so 120 minutes take it past its end while the order
  // page is open.
  await phone.passTime(2 * HOUR);
  await button(phone, '确认支付').tap();
  await phone.showsToast('本期每日试已结束');
  await phone.settled();
  // Counted after the page has settled, so that a second message for the same tap would show up
  // here.
  expect(await phone.asked('showShortBottom')).toHaveLength(1);
  // The trial page cannot ask the city again, and must still know that the time is over.
  city.fail(trialDetail, { status: 500 });
  await phone.goBack();
  await expect(button(phone, '已结束')).toBeDisabled();
});

test('a trial opens on the screen when its time comes', async ({ phone }) => {
  await open(phone, '山核桃');
  await expect(button(phone, '即将开始')).toBeDisabled();
  // Nothing is reloaded: the button has to change on the open page once the phone has heard of the
  // new time.
  await phone.passTime(3 * HOUR);
  await expect(button(phone, '立刻试')).toBeEnabled();
});

test('a trial whose payment was cancelled waits in the orders, and is not ordered again', async ({
  phone,
  city,
}) => {
  await open(phone, '晴雨伞', { payment: 'refused' });
  await button(phone, '立刻试').tap();
  await phone.top.locator('has-default-addr-info-display').tap();
  await phone.top.getByRole('button', { name: '王建国' }).tap();
  await expect(phone.top.locator('has-default-addr-info-display')).toContainText('王建国（爸爸）');
  // The blanks around the remark are there to be cut off. The order below must carry 要蓝色 without
  // them.
  await phone.top.getByRole('textbox', { name: '留言：' }).fill(' 要蓝色 ');
  await choose(phone, '微信');
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();
  // Leaving the failed payment must lead to an order that is marked as placed, not back to a form
  // that could send it again. The single request below confirms it.
  await button(phone, '返回').tap();
  await expect(phone.top.getByRole('heading', { name: '订单已提交' })).toBeVisible();
  expect(city.asked(orderTrial).map(({ parameters }) => parameters)).toEqual([
    expect.objectContaining({ ADDR_ID: '8002', MEMO: '要蓝色', CARRY_MODE: expect.any(String) }),
  ]);
});

// Two changes that make the next order differ from the lost one. A page that only recognised an
// identical order would miss the place that is already taken.
for (const [what, change] of [
  ['a remark', (phone: StoryPhone) => phone.top.getByRole('textbox', { name: '留言：' }).fill('要蓝色')],
  [
    'another address',
    async (phone: StoryPhone) => {
      await phone.top.locator('has-default-addr-info-display').tap();
      await phone.top.getByRole('button', { name: '王建国' }).tap();
    },
  ],
] as const) {
  test(`who thinks of ${what} after a trial got lost comes to the order that keeps their place`, async ({
    phone,
  }) => {
    await loseTrial(phone);
    await change(phone);
    // A remark is sent with the next tap on the pay button. Another address needs no tap, as
    // choosing it already makes the page ask the city again.
    if (what === 'a remark') await button(phone, '确认支付').tap();
    await phone.showsToast('您已参加本期每日试，敬请期待下期');
    await button(phone, '立即付款').tap();
    await phone.screen.getByText('微信').tap();
    await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  });
}

test('an order that is in the way opens once, also when the price comes late', async ({ phone, city }) => {
  await loseTrial(phone);
  await phone.top.getByRole('textbox', { name: '留言：' }).fill('要蓝色');
  // The tap leads to the existing order while the settlement is still open, so two answers can
  // each point to the same order.
  const priceComes = city.hold(trialSettlement, { once: true });
  await button(phone, '确认支付').tap();
  await expect(button(phone, '立即付款')).toBeVisible();
  // Taken before the settlement is released. A higher count afterwards shows that the page has
  // looked through the orders once more, and only then does a single visit to `orderdetail` mean
  // something.
  const asked = city.asked(orderList).length;
  priceComes();
  await expect.poll(() => city.asked(orderList).length).toBeGreaterThan(asked);
  await phone.settled();
  expect((await phone.addresses()).filter((address) => address.includes('orderdetail'))).toHaveLength(1);
});

test('a shared link shows its trial; who is not logged in is asked to, and a fault is no missing trial', async ({
  phone,
  city,
}) => {
  // A refusal without a text. The page must offer another try and not claim that the trial does
  // not exist.
  city.refuse(trialDetail, '400011', '', { once: true });
  await phone.open(`trial-app/trialskudetail.html?_tv=false&skuId=${idOf(city, '晴雨伞')}`);
  await expect(phone.top.getByText('加载失败')).toBeVisible();
  await button(phone, '重试').tap();
  await expect(phone.top.getByRole('heading', { name: '晴雨伞' }).last()).toBeVisible();
  await button(phone, '立刻试').tap();
  await expect.poll(async () => (await phone.pages()).at(-1)).toContain('city-app/login.html');
  expect(city.asked(trialSettlement)).toEqual([]);
  // Taken before the login. The count must rise by exactly one, for the single look at the trial
  // that follows it.
  const asked = city.asked(trialDetail).length;
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await button(phone, '登录').tap();
  await button(phone, '分享').first().tap();
  expect(city.asked(trialDetail)).toHaveLength(asked + 1);
  await expect.poll(() => phone.asked('doOnekeyShare')).toHaveLength(1);
  // The fourth value of the request is the address to share. It must name the trial in its query,
  // since the store of this phone does not travel with a link.
  const [[, , , address]] = (await phone.asked('doOnekeyShare')) as [string[]];
  expect(new URL(address!).searchParams.get('skuId')).toBe(idOf(city, '晴雨伞'));
});

test('what the shop has left for its own checkout is no trial', async ({ phone, city }) => {
  // The shop's goods lie in the store that all pages share. The order page for trials must not
  // take them for its own.
  await phone.open('trial-app/trialpreorder.html', { loggedIn: true, store: settledGoods(city, ['绿茶']) });
  await expect(phone.top.getByText('没有待确认的订单')).toBeVisible();
  await expect(button(phone, '确认支付')).toHaveCount(0);
});

test('the store and the beans stay when another address is taken in a city that leaves them out', async ({
  phone,
  city,
}) => {
  await open(phone, '保温杯');
  await button(phone, '立刻试').tap();
  const beans = phone.top.getByText(`${userOf(city).beans.balance}试豆`);
  await expect(beans).toBeVisible();
  const DAY_SKU = { DAY_SKU_ID: idOf(city, '保温杯'), SKU_NUM: 1, TITLE: '蓝色保温杯' };
  // Set after the first settlement is on the screen. This one has no store name and no balance,
  // and both must be kept from before.
  city.answer(trialSettlement, { DAY_SKU, COUNT_FEE: 30, STORE_NAME: null } as never);
  await phone.top.locator('has-default-addr-info-display').tap();
  await phone.top.getByRole('button', { name: '王建国' }).tap();
  // The new title proves that the second answer has been drawn. Without waiting for it, the two
  // checks below could pass on the old state.
  await expect(phone.top.getByText('蓝色保温杯')).toBeVisible();
  await expect(phone.top.getByText('湖畔生活馆')).toBeVisible();
  await expect(beans).toBeVisible();
});
