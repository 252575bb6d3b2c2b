import type { ApiCall } from '../contract/ApiCall';
import { type CardKind, CardState, rideCode, virtualCardList } from '../contract/cards';
import { TradeType, tradeList } from '../contract/trades';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { holders } from '../simulator/city/cards/holders';
import { PhoneCard } from '../simulator/city/cards/PhoneCard';
import { wang } from '../simulator/city/Residents';
import { expect, type StoryPhone, test } from './story';

const CARDS = 'buscard-app/cardinfo.html';

const code = (phone: StoryPhone) => phone.top.getByRole('img', { name: '消费码', exact: true });
const balance = (phone: StoryPhone) => phone.top.locator('.balance');
const tap = (phone: StoryPhone, name: string) => phone.top.getByRole('button', { name }).tap();
const brightness = (phone: StoryPhone) =>
  phone.screen.evaluate((screen) => (screen as HTMLElement & { brightness: number }).brightness);

async function fillLogin(phone: StoryPhone, holder: { phone: string }): Promise<void> {
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(holder.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
}

async function logIn(phone: StoryPhone, holder: { phone: string }): Promise<void> {
  await tap(phone, '登录');
  await fillLogin(phone, holder);
}

test('one tap on the home page and the code is there, bright; after a ride comes what it has cost', async ({
  phone,
}) => {
  await phone.open('', { loggedIn: true });
  const normal = await brightness(phone);
  await tap(phone, '云卡');
  await expect(code(phone)).toBeInViewport({ ratio: 1 });
  await expect.poll(() => brightness(phone)).toBe(255);
  const before = await balance(phone).locator('b').textContent();

  expect(await phone.scanCode()).toContain('请上车');
  await expect(phone.top.locator('.amount')).toHaveText(/^￥\d+\.\d\d$/);
  await expect.poll(() => brightness(phone)).toBe(normal);

  await tap(phone, '付款方式');
  await expect(phone.top.getByText('乘坐公交').first()).toBeVisible();
  await phone.goBack();

  await phone.goBack();
  await expect(balance(phone).locator('b')).not.toHaveText(before!);
  await expect(code(phone)).toBeInViewport({ ratio: 1 });
  await expect.poll(() => brightness(phone)).toBe(255);
  await phone.goBack();
  await expect.poll(() => brightness(phone)).toBe(normal);
});

/** Gives wang another card, with 50 yuan on it. */
function giveSecondCard(
  city: CityServer,
  kind: CardKind = 'zdk_buscard',
  number = '9801000099999999',
): PhoneCard {
  const second = new PhoneCard(kind, number, CardState.open);
  second.move({ orderNo: '1', type: TradeType.recharge, time: city.now(), amount: 50_00 });
  city.residents.withPhone(wang.phone)!.cards.push(second);
  return second;
}

test('the way from a ride leads to the bill of the card that has paid it', async ({ phone, city }) => {
  const second = giveSecondCard(city);
  await phone.open(CARDS, { loggedIn: true });
  await phone.top.getByRole('tab').last().tap();
  await expect(code(phone).last()).toBeInViewport({ ratio: 1 });
  expect(await phone.scanCode()).toContain('余额48.20元');
  await tap(phone, '付款方式');
  await expect.poll(() => city.asked(tradeList)[0]?.parameters.CARD_NO).toBe(second.number);
});

test('the chosen card pays, in whatever order the city names them', async ({ phone, city }) => {
  giveSecondCard(city);
  await phone.open(CARDS, { loggedIn: true });
  await phone.top.getByRole('tab').last().tap();
  await expect(balance(phone).last()).toBeInViewport({ ratio: 1 });
  city.residents.withPhone(wang.phone)!.cards.reverse();
  await phone.go('kqapp://open/index3.html');
  await phone.goBack();
  await expect.poll(() => city.asked(virtualCardList)).toHaveLength(2);
  await phone.settled();
  await expect(code(phone).last()).toBeInViewport({ ratio: 1 });
  expect(await phone.scanCode()).toContain('余额48.20元');
});

test('a staff card and a bus card with one number have codes of their own', async ({ phone, city }) => {
  const busCard = city.residents.withPhone(wang.phone)!.cards[0]!;
  const staffCard = giveSecondCard(city, 'zdk_staffcard', busCard.number);
  const before = busCard.balance;
  await phone.open(CARDS, { loggedIn: true });
  await expect(code(phone).first()).toBeInViewport({ ratio: 1 });
  expect(await phone.scanCode()).toContain('请上车');
  expect([busCard.balance, staffCard.balance < 50_00]).toEqual([before, true]);
});

test('who wants to ride and has to log in first sees the code right after; who does not log in stays at home', async ({
  phone,
}) => {
  await phone.open('');
  await tap(phone, '云卡');
  await expect(phone.top.getByRole('textbox', { name: '请输入密码' })).toBeVisible();
  await phone.goBack();
  await expect(phone.top.getByText('附近车站')).toBeVisible();

  await tap(phone, '云卡');
  await fillLogin(phone, holders.driver);
  await expect(code(phone).first()).toBeInViewport({ ratio: 1 });
});

test('in a slow city each card has its code with the first answer, also when it is chosen without reception', async ({
  phone,
  city,
}) => {
  const session = city.residents.logIn(city.residents.withPhone(holders.driver.phone)!);
  await phone.open(CARDS, {
    store: { [SESSION_KEY]: session, [USER_KEY]: '{"IS_LOGIN":"1"}' },
    scene: { answersAfter: 4000 },
  });
  await expect(code(phone)).toHaveCount(2);
  expect(city.asked(rideCode)).toHaveLength(2);

  city.change({ online: false });
  await phone.top.getByRole('tab', { name: '公交云卡' }).tap();
  await expect(code(phone).last()).toBeInViewport({ ratio: 1 });
});

test('a tap asks for card and code anew when nothing was heard for a while, as after a tunnel', async ({
  phone,
  city,
}) => {
  const calls: ApiCall<unknown, unknown>[] = [virtualCardList, rideCode];
  for (const call of calls) city.hold(call, { once: true });
  await phone.open(CARDS, { loggedIn: true });
  for (const call of calls) {
    await expect.poll(() => city.asked(call)).toHaveLength(1);
    await expect(async () => {
      // After the tap that counts the button may be gone before the city has heard of it.
      if (city.asked(call).length < 2)
        await phone.top.getByRole('button', { name: '正在获取消费码' }).tap({ timeout: 1000 });
      expect(city.asked(call)).toHaveLength(2);
    }).toPass();
  }
  await expect(code(phone)).toBeVisible();
});

test('without reception the card is there as it was last, and its code as soon as there can be one', async ({
  phone,
}) => {
  await phone.open(CARDS, { loggedIn: true });
  await expect(code(phone)).toBeVisible();
  await phone.open(CARDS, { scene: { online: false } });
  await expect(balance(phone)).toContainText('上次余额');
  await expect(phone.top.getByText('网络不佳，恢复后自动更新')).toBeVisible();
  phone.desk.city.change({ online: true });
  await expect(code(phone)).toBeVisible();
  await expect(balance(phone)).not.toContainText('上次余额');
});

test('who is not logged in is asked for nothing but a login, and then sees the cards', async ({
  phone,
  city,
}) => {
  await phone.open(CARDS);
  await logIn(phone, holders.driver);
  await expect(phone.top.getByRole('tab', { selected: true })).toHaveText('员工卡');
  await expect(code(phone).first()).toBeInViewport({ ratio: 1 });
  expect(city.asked(virtualCardList)).toHaveLength(1);
});

test('in the evening the code is there, and not what the ride of the morning has cost', async ({ phone }) => {
  await phone.open(CARDS, { loggedIn: true });
  await expect(code(phone)).toBeVisible();
  const page = phone.top.locator('body');
  // The phone is back in the pocket before the city tells of the ride.
  await page.evaluate(() => {
    document.dispatchEvent(new Event('pause'));
    Object(window).onCardPush('2026010100001');
  });
  await phone.passTime(9 * 60);
  await page.evaluate(() => document.dispatchEvent(new Event('resume')));
  await phone.settled();
  expect(await phone.pages()).toHaveLength(1);
  await expect(code(phone)).toBeVisible();
});

test('who was logged out by the city sees so, and is not sent to the login unasked', async ({
  phone,
  city,
}) => {
  await phone.open(CARDS, { loggedIn: true });
  await expect(code(phone)).toBeVisible();
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  // The refusal of the code comes first.
  const answer = city.hold(virtualCardList, { once: true });
  await phone.open(CARDS);
  await expect(phone.top.getByText('暂无可用的消费码')).toBeVisible();
  answer();
  await expect(phone.top.getByText('登录后即可扫码乘车')).toBeVisible();
  expect(await phone.addresses()).toEqual([]);
});

test('a frozen card gets no code and no buttons, and asks for no money', async ({ phone, city }) => {
  await phone.open(CARDS);
  await logIn(phone, holders.frozen);
  await expect(phone.top.getByText('此卡已冻结，暂时不能乘车')).toBeVisible();
  await expect(phone.top.getByText('0.00')).toBeVisible();
  await expect(phone.top.getByText('请先充值')).toHaveCount(0);
  await expect(phone.top.getByRole('button')).toHaveCount(0);
  expect(city.asked(rideCode)).toEqual([]);
});
