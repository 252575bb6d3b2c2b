import { drawDetail, drawSettlement, orderTries, winnerList } from '../contract/draws';
import { wang } from '../simulator/city/Residents';
import { settledTries } from './settledTries';
import { button, expect, type StoryPhone, test } from './story';

const SHOWN_ISSUE = 'wqeirncbxjh3212fdw';
const DRAWN_ORDER = 'fasdfasfoiewrwqn365';

const CUP = 'trial-app/tryluckdetail.html?_tv=false&skuId=9103&issue=5';
const UMBRELLA = 'trial-app/tryluckdetail.html?_tv=false&skuId=9102&issue=4';

const row = (phone: StoryPhone, label: string) => phone.top.locator('list-row', { hasText: label });

/** Chooses one of the quick counts, and goes on to the order. */
async function choose(phone: StoryPhone, tries: string): Promise<void> {
  await button(phone, '立刻试').first().tap();
  await button(phone, tries).tap();
  await button(phone, '立刻试').last().dblclick();
}

test('who takes all tries pays them once, however fast they tap, and finds the issue announced', async ({
  phone,
  city,
}) => {
  const user = city.residents.withPhone(wang.phone)!;
  const before = user.beans.movements.length;
  await phone.open(CUP, { loggedIn: true });
  await choose(phone, '10');
  await expect(phone.top.getByText('实付：200试豆')).toBeVisible();
  expect(await phone.addresses()).toHaveLength(1);
  await button(phone, '确认支付').tap();
  expect(city.asked(orderTries)).toEqual([]);
  await phone.top.getByRole('radio', { name: '试豆支付' }).tap();
  await button(phone, '确认支付').dblclick();
  await expect.poll(() => phone.lastAddress()).toContain('trial-app/trylucksuccess.html');
  expect(city.asked(orderTries)).toHaveLength(1);
  // The task "try your luck" may have earned some by now.
  const paid = user.beans.movements.slice(before).filter(({ amount }) => amount < 0);
  expect(paid.map(({ amount }) => amount)).toEqual([-200]);
  expect(await phone.stored(DRAWN_ORDER)).toBe(user.orders.at(-1)!.id);

  await expect.poll(() => phone.pages()).toHaveLength(3);
  await phone.goBack();
  await expect(phone.top.getByRole('heading', { name: '订单已支付' })).toBeVisible();
  await phone.goBack();
  await expect(phone.top.getByText('已揭晓')).toBeVisible();
  await expect(phone.top.getByText('获奖者')).toBeVisible();
  await row(phone, '您的幸运号码').tap();
  await expect(phone.top.getByText('10000010', { exact: true })).toBeVisible();
});

test('when others were quicker the user takes what is left, and sees its price before it is ordered', async ({
  phone,
  city,
}) => {
  const { screen } = phone;
  await phone.open(UMBRELLA, { loggedIn: true });
  await expect(phone.top.getByText('剩余人次：20')).toBeVisible();
  await phone.passTime(45);
  await choose(phone, '20');
  await expect(screen.getByText(/^试手气剩余数量不足，还剩1\d人次,是否购买1\d人次$/)).toBeVisible();
  await screen.getByRole('button', { name: '取消' }).tap();
  await expect(phone.top.getByText(/^剩余人次：1\d$/)).toBeVisible();
  await button(phone, '立刻试').last().tap();
  await expect(button(phone, '确认支付')).toBeVisible();

  await phone.passTime(90);
  await phone.top.getByRole('radio', { name: '试豆支付' }).tap();
  await button(phone, '确认支付').tap();
  const question = screen.getByText(/是否购买\d+人次$/);
  const [left] = /\d+(?=人次$)/.exec((await question.textContent())!)!;
  const asked = city.asked(drawSettlement).length;
  await screen.getByRole('button', { name: '取消' }).tap();
  await button(phone, '确认支付').tap();
  expect(city.asked(drawSettlement)).toHaveLength(asked);
  const settled = city.hold(drawSettlement);
  await screen.getByRole('button', { name: '确定' }).tap();
  expect(city.asked(orderTries)).toHaveLength(2);
  const ordered = city.hold(orderTries);
  settled();
  await expect(row(phone, '参与人次')).toContainText(left);
  await expect(phone.top.getByText(`实付：${Number(left) * 3}试豆`)).toBeVisible();
  ordered();
  await expect.poll(() => phone.lastAddress()).toContain('trial-app/trylucksuccess.html');
  expect(city.asked(orderTries).map(({ parameters }) => parameters.SKU_NUM)).toEqual([
    expect.any(Number),
    expect.any(Number),
    Number(left),
  ]);
});

test('when nothing is left nothing is ordered', async ({ phone, city }) => {
  await phone.open(UMBRELLA, { loggedIn: true });
  await expect(phone.top.getByText('剩余人次：20')).toBeVisible();
  await phone.passTime(24 * 60);
  await choose(phone, '5');
  await phone.screen.getByText('试手气剩余数量不足，还剩0人次', { exact: true }).waitFor();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(phone.screen.getByText('试手气剩余数量不足')).toHaveCount(0);
  expect(city.asked(drawSettlement)).toHaveLength(1);
  expect(await phone.addresses()).toEqual([]);
});

test('the records of an issue stay its own after a look at the latest one', async ({ phone }) => {
  await phone.open('trial-app/tryluckdetail.html?_tv=false&skuId=9102&issue=2');
  await expect(phone.top.getByText('您未参与本期试手气')).toBeVisible();
  await button(phone, '马上参与').tap();
  await expect(phone.top.getByText('期号：4')).toBeVisible();
  await phone.goBack();
  await row(phone, '本期所有参与记录').tap();
  await expect.poll(() => phone.lastAddress()).toContain('trial-app/tryluckjoinrecord.html');
  expect(await phone.stored(SHOWN_ISSUE)).toBe('2');
});

test('in a browser too, the way to the latest issue leads there', async ({ phone }) => {
  await phone.openInBrowser('trial-app/trylucklist.html');
  const { browserPage } = phone;
  await browserPage
    .getByRole('button', { name: /幸运号码/ })
    .first()
    .tap();
  const issue = browserPage.getByText(/^期号：/);
  const drawn = (await issue.textContent())!;
  await browserPage.getByRole('button', { name: '马上参与' }).tap();
  await expect(issue).not.toHaveText(drawn);
});

test('after the last issue of a draw no other is offered', async ({ phone }) => {
  await phone.open('trial-app/tryluckdetail.html?_tv=false&skuId=9113&issue=1');
  await expect(phone.top.getByText('获奖者')).toBeVisible();
  await expect(button(phone, '马上参与')).toBeDisabled();
  await expect(phone.top.getByText('最新一期')).toHaveCount(0);
});

test('an issue between its last try and its winner can neither be joined nor left for the latest', async ({
  phone,
  city,
}) => {
  city.answer(drawDetail, { TITLE: '台灯', LUCK_SKU_STATE: 2, LATEST_ISSUE: '4' } as never);
  await phone.open(UMBRELLA);
  await expect(phone.top.getByRole('heading', { name: '台灯' })).toBeVisible();
  await expect(phone.top.getByRole('button', { name: /立刻试|马上参与/ })).toHaveCount(0);
});

test('who is not logged in chooses first, logs in, and goes on', async ({ phone, city }) => {
  await phone.open(UMBRELLA);
  await choose(phone, '5');
  await expect.poll(() => phone.lastAddress()).toContain('city-app/login.html');
  expect(city.asked(drawSettlement)).toEqual([]);
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await button(phone, '登录').tap();
  await expect(phone.top.getByText(/^我的试豆：[1-9]/)).toBeVisible();
  await button(phone, '立刻试').last().tap();
  await expect(phone.top.getByText('实付：15试豆')).toBeVisible();
});

test('tries for money are paid by phone; what beans have not paid waits among the orders', async ({
  phone,
  city,
}) => {
  const open = (payMode: 1 | 2) =>
    phone.open('trial-app/tryluckpreorder.html', {
      loggedIn: true,
      store: settledTries(payMode),
      scene: { payment: 'paid' },
    });
  await open(2);
  await expect(phone.top.getByText('￥0.30', { exact: true })).toBeVisible();
  await expect(phone.top.getByText('实付：￥1.50')).toBeVisible();
  await expect(phone.top.getByText('试豆')).toHaveCount(0);
  await expect(phone.top.getByRole('textbox')).toHaveCount(0);
  await phone.top.getByRole('radio', { name: '微信' }).tap();
  await button(phone, '确认支付').tap();
  await expect.poll(() => phone.lastAddress()).toContain('trial-app/trylucksuccess.html');
  expect((await phone.asked('doRecordEvent')).at(-1)![0]).toBe('try_luck_pay_success');

  await open(1);
  city.answer(orderTries, { OUT_OF_STOCK: 0, ORDER_ID: '7', STATE: 0 });
  await phone.top.getByRole('radio', { name: '试豆支付' }).tap();
  await button(phone, '确认支付').tap();
  // The page below has a button of that name too.
  await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();
  await button(phone, '我的订单').tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/orderlist.html');

  await open(1);
  city.answer(orderTries, { OUT_OF_STOCK: 0, ORDER_ID: '7' });
  await phone.top.getByRole('radio', { name: '试豆支付' }).tap();
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '正在确认付款' })).toBeVisible();
});

test('a yes that says nothing of the order is not taken for one', async ({ phone, city }) => {
  await phone.open('trial-app/tryluckpreorder.html', { loggedIn: true, store: settledTries(1) });
  city.answer(orderTries, {} as never);
  await phone.top.getByRole('radio', { name: '试豆支付' }).tap();
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '暂时无法确认订单是否提交' })).toBeVisible();
});

test('a draw that waits for its money is paid from the orders, though the phone says nothing of it', async ({
  phone,
}) => {
  await phone.open('trial-app/tryluckpreorder.html', {
    loggedIn: true,
    store: settledTries(2),
    scene: { payment: 'refused' },
  });
  await phone.top.getByRole('radio', { name: '微信' }).tap();
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();
  await button(phone, '我的订单').tap();
  await phone.browserPage.evaluate(() => {
    window.phone!.scene.payment = 'unanswered';
  });
  await button(phone, '付款').first().tap();
  await phone.screen.getByText('微信', { exact: true }).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
});

test('the list of draws says once that it cannot load, and shows new winners to who comes back', async ({
  phone,
  city,
}) => {
  city.fail('*', { status: 500 });
  await phone.open('trial-app/trylucklist.html');
  await expect(button(phone, '重试')).toBeVisible();
  await expect.poll(() => phone.asked('showShortBottom')).toHaveLength(1);
  city.forgetScenes();
  await button(phone, '重试').tap();
  await phone.top.locator('try-sku-cell').first().tap();
  await expect.poll(() => phone.lastAddress()).toContain('tryluckdetail');
  const asked = city.asked(winnerList).length;
  await phone.goBack();
  await expect.poll(() => city.asked(winnerList)).toHaveLength(asked + 1);
});
