import { applicationList } from '../contract/applications';
import { TradeState, TradeType, tradeDetail, tradeList } from '../contract/trades';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { holders } from '../simulator/city/cards/holders';
import { wang } from '../simulator/city/Residents';
import { expect, type StoryPhone, test } from './story';

const CARDS = 'buscard-app/cardinfo.html';
const DETAIL = 'buscard-app/consumedetail.html';

const trades = (phone: StoryPhone) => phone.top.locator('consume-record-module');
const months = (phone: StoryPhone) => phone.top.getByRole('heading');

async function openBill(phone: StoryPhone): Promise<void> {
  const { number } = phone.desk.city.residents.withPhone(wang.phone)!.cards[0]!;
  await phone.open('buscard-app/consumerecord.html', { loggedIn: true, store: { iyyrlboejkh1t0: number } });
}

test('what was ridden and recharged stands in the bill, each with its detail', async ({ phone }) => {
  await phone.open(CARDS, { loggedIn: true, scene: { payment: 'paid' } });
  await expect(phone.top.getByRole('img', { name: '消费码', exact: true })).toBeVisible();
  await phone.scanCode();
  const price = phone.top.locator('.amount');
  await expect(price).toHaveText(/^￥\d/);
  const paid = (await price.textContent())!.slice(1);
  await phone.goBack();

  await phone.top.getByRole('button', { name: '充值' }).tap();
  await phone.top.getByRole('radio', { name: /^50元/ }).tap();
  await phone.top.getByRole('radio', { name: '微信' }).tap();
  await phone.top.getByRole('button', { name: /^支付/ }).tap();
  await expect(phone.top.getByRole('heading', { name: '公交云卡充值成功' })).toBeVisible();

  await phone.open(CARDS);
  await phone.screen.getByRole('button', { name: '消费记录' }).tap();
  await expect(trades(phone).nth(0)).toContainText(/公交云卡充值\s*\+50\.00\s*今天/);
  await expect(trades(phone).nth(1)).toContainText(`-${paid}`);
  await trades(phone).nth(0).tap();
  await expect(phone.top.getByText('微信支付')).toBeVisible();
  await expect(phone.top.locator('.amount')).toHaveText('+50');
  await phone.top.getByRole('button', { name: '对此单有疑问' }).tap();
  await expect.poll(() => phone.lastAddress()).toMatch(/^tel:./);

  // The bill lies open until the next day.
  await phone.passTime(24 * 60);
  await phone.goBack();
  await expect(trades(phone).nth(0)).toContainText('昨天');
});

test('a long bill goes on page by page, and each month has one title', async ({ phone, city }) => {
  await openBill(phone);
  const all = city.residents.withPhone(wang.phone)!.cards[0]!.movements.length;
  await expect(async () => {
    await phone.top.locator('html').evaluate(({ scrollHeight }) => scrollTo(0, scrollHeight));
    expect(await trades(phone).count()).toBe(all);
  }).toPass();
  const titles = await months(phone).allTextContents();
  expect(new Set(titles.map((title) => title.trim().slice(0, 7))).size).toBe(titles.length);
  expect(city.asked(tradeList)[1]!.parameters).toEqual({ CARD_NO: expect.any(String), PAGE_INDEX: 2 });
});

test('no trade is missing when the city counts months, and some of these have none', async ({
  phone,
  city,
}) => {
  const month = (MONTH: string, trades: number) => ({
    MONTH,
    PAY_FEE: 0,
    REFUND_FEE: 0,
    TRADE_DETAIL: Array.from({ length: trades }, (_, index) => ({
      OUT_TRADE_NO: `${MONTH}-${index}`,
      TRADE_NO: '',
      TRADE_DETAIL_TYPE: TradeType.ride,
      PAY_FEE: 2,
      TRADE_TIME: `${MONTH}-01 08:00:00`,
      STATE: TradeState.done,
    })),
  });
  const pages = [[month('2018-04', 4)], [month('2018-03', 0)], [month('2018-02', 1)]];
  city.answer(tradeList, ({ PAGE_INDEX }) => ({ COUNT: 3, LIST: pages[PAGE_INDEX - 1] ?? [] }));
  await openBill(phone);
  await expect(months(phone)).toHaveText([/2018-04/, /2018-03/, /2018-02/]);
  await expect(trades(phone)).toHaveCount(5);
});

test('who is logged out under the bill of a staff card logs in and reads it on', async ({ phone, city }) => {
  const { number } = city.residents.withPhone(holders.driver.phone)!.cards[1]!;
  const store = {
    iyyrlboejkh1t0: number,
    hpcwydmlcx68tc41dy45y6vvv8: 'zdk_staffcard',
    [SESSION_KEY]: 'ended',
  };
  await phone.open('buscard-app/consumerecord.html', { loggedIn: true, store });
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(holders.driver.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
  const recharge = trades(phone).filter({ hasText: '员工卡充值' });
  await expect(recharge).toContainText('+100.00');
  await recharge.tap();
  await expect(phone.top.locator('consume-record-detail-view')).toContainText('员工卡充值');
});

test('a trade of a type that nobody knows is not asked for', async ({ phone, city }) => {
  const consumetradeno = JSON.stringify({ OUT_TRADE_NO: '1', TRADE_NO: '2' });
  await phone.open(DETAIL, { loggedIn: true, store: { consumetradeno, consumetradetype: '99' } });
  await expect(phone.top.getByText('暂无内容')).toBeVisible();
  expect(city.asked(tradeDetail)).toEqual([]);
});

test('the card centre leads to the applications, the losses and to recharging', async ({ phone, city }) => {
  const title = (name: string) => phone.screen.getByRole('heading', { name, exact: true });
  await phone.open('buscard-app/cardcenter.html', { loggedIn: true });
  await phone.top.getByRole('button', { name: '挂失记录' }).tap();
  await expect(title('挂失列表')).toBeVisible();
  await expect(phone.top.getByText('卡号：9800010009')).toBeVisible();
  expect(city.asked(applicationList)).toEqual([]);

  await phone.goBack();
  await phone.top.getByRole('button', { name: '办卡记录' }).tap();
  await expect(title('办卡记录')).toBeVisible();
  await phone.top.getByRole('button', { name: '开卡失败' }).tap();
  await expect(phone.top.getByText('一寸照片不符合要求')).toBeVisible();

  await phone.goBack();
  await phone.goBack();
  await phone.top.getByRole('button', { name: '公交卡充值' }).tap();
  await expect.poll(() => phone.asked('openCardRecharge')).toHaveLength(1);
});

test('a message leads to the bill, the applications and an ordinary card, whatever was looked at before', async ({
  phone,
}) => {
  const title = (name: string) => phone.screen.getByRole('heading', { name, exact: true });
  await phone.open('buscard-app/cardcenter.html', { loggedIn: true });
  for (const [entry, shown] of [
    [/^挂失记录/, '挂失列表'],
    [/^挂失补办业务/, '挂失办理'],
  ] as const) {
    await phone.top.getByRole('button', { name: entry }).tap();
    await expect(title(shown)).toBeVisible();
    await phone.goBack();
  }

  await phone.go('kqapp://open/city-app/notice.html');
  for (const [notice, shown] of [
    [/您的公交卡已寄出/, '办卡记录'],
    [/在家也能办公交卡/, '普通A卡办理'],
    [/云卡充值成功/, '账单'],
  ] as const) {
    await phone.top.getByRole('button', { name: notice }).tap();
    await expect(title(shown)).toBeVisible();
    if (shown === '账单') await expect(trades(phone).first()).toBeVisible();
    else await phone.goBack();
  }
});
