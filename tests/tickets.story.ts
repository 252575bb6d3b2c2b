/*
 * Browser stories in which the resident "wang" buys electronic bus tickets, shows their codes to a
 * reader and goes on to the next one. The `phone` and `city` fixtures give a story a desk of its
 * own. A story sets how the city or the phone behaves, acts on the page in front, then checks the
 * screen as well as the requests that the city has recorded. Holds and faults have to be in place
 * before the tap that they are for. Tickets can also be put straight into the resident's orders,
 * which spares a story the purchase. The last group runs with WeChat's user agent and works on the
 * bare browser page.
 */
import { ticketPrice } from '../contract/olderTickets';
import { orderDetail } from '../contract/orders';
import { orderTickets, recordTickets, ticketGoods, ticketState } from '../contract/tickets';
import { SESSION_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { TicketOrder } from '../simulator/city/tickets/TicketOrder';
import { drag } from './drag';
import { button, expect, type StoryPhone, test, wechat } from './story';

const DETAILS = 'bus-app/TicketDetails.html';

/**
 * The cards of a pile are read in document order: the first `.card` is the one on top, so "the
 * next ticket" in these stories means that another element has become the first.
 */
const pile = (phone: StoryPhone) => phone.top.locator('card-stack');
/** What lies on top. */
const card = (phone: StoryPhone) => pile(phone).locator('.card').first();
/**
 * An image that is missing and one that is hidden both count as hidden here, so `toBeHidden` holds
 * in either case.
 */
const code = (phone: StoryPhone) => phone.top.getByRole('img', { name: '二维码', exact: true });

/**
 * The text includes the label 票码, so stories compare it with `toContainText` when they know the
 * bare number.
 */
const number = (phone: StoryPhone) => card(phone).getByText(/^票码/);

/** Tickets of the resident "wang" that were bought together. */
function buy(city: CityServer, quantity: number): { orderNo: string; numbers: string[] } {
  const user = city.residents.withPhone(wang.phone)!;
  // The order number is fixed, so a city can take one such order only if `ORDER_NO` is to stay
  // unambiguous. The order goes directly into the resident's list, without any request, and so
  // does not count in `city.asked(orderTickets)`.
  const order = new TicketOrder('2026010100009', 2_00, city.now(), quantity);
  user.ticketOrders.push(order);
  return { orderNo: order.orderNo, numbers: order.tickets.map(({ number }) => number) };
}

test('who taps once more while the paid ticket is opening buys nothing more', async ({ phone, city }) => {
  await phone.open('bus-app/toPay.html', { loggedIn: true, scene: { payment: 'paid' } });
  // The phone now keeps the request to open a page waiting. The address is recorded all the same,
  // which is how the story knows that the payment is through while the buying page still lies in
  // front.
  const open = await phone.hold('open');
  await button(phone, '确认购买').tap();
  await expect.poll(() => phone.lastAddress()).toContain('paySuccess');
  // `force` skips Playwright's wait for a button that can be used. Without it the tap would hang
  // on a disabled button instead of showing what a hasty second tap does.
  await button(phone, '确认购买').tap({ force: true });
  // A second order would have to reach the city by now. Only then is the held page let go, and the
  // count below is worth something.
  await phone.settled();
  await open();
  await expect(phone.top.getByText('支付成功')).toBeVisible();
  expect(city.asked(orderTickets)).toHaveLength(1);
});

test('a ticket that is no longer on sale gives way to those that are', async ({ phone, city }) => {
  await phone.open('bus-app/toPay.html', { loggedIn: true });
  await phone.top.getByRole('radio', { name: /^3元/ }).tap();
  const SKU_MAP = { '730400': { skuid: '730400', list_price: 4, sale_price: 4 } };
  // The goods change after the 3 yuan ticket was chosen, so the page offers something that the
  // city no longer has. The refusal comes once, and the total of 4 yuan shows that the page has
  // fetched the goods again and moved to the one that is left.
  city.answer(ticketGoods, { SKU_MAP });
  city.refuse(orderTickets, 'BRT100001', '请选择票价', { once: true });
  await button(phone, '确认购买').tap();
  await phone.showsToast('请选择票价');
  await expect(phone.top.getByText('共4元')).toBeVisible();
});

// The counts follow from wang's 2 tickets at the start: 3 bought make 5, 2 ridden leave 3, and of
// the new order 3 - 2 = 1 is still usable.
test('two people buy three tickets, ride one after the other, and the list says what is left', async ({
  phone,
  city,
}) => {
  await phone.open('', { loggedIn: true, scene: { payment: 'paid' } });
  await button(phone, '电子票').tap();
  await expect(phone.top.getByRole('heading')).toHaveText('我的电子票 共2张');
  await phone.top.getByRole('radio', { name: /^3元/ }).tap();
  await button(phone, '增加').tap();
  await button(phone, '增加').tap();
  // 2.70 yuan each.
  await expect(phone.top.getByText('共8.1元')).toBeVisible();
  // The answer to the order is held back so that the double click and the forced tap all fall into
  // the time in which the first order is under way. One request with a quantity of 3 has to come
  // of it.
  const ordered = city.hold(orderTickets);
  await button(phone, '确认购买').dblclick();
  await button(phone, '确认购买').tap({ force: true });
  ordered();
  await expect(phone.top.getByText('支付成功')).toBeVisible();
  await expect(phone.top.locator('.amount')).toHaveText('8.10元');
  expect(city.asked(orderTickets).map(({ parameters }) => parameters)).toEqual([
    { SKU_ID: '730300', QUANTITY: 3, PAYMENT: 'ALIPAY' },
  ]);

  await button(phone, '返回首页').tap();
  await button(phone, '电子票').tap();
  await expect(phone.top.getByRole('heading')).toHaveText('我的电子票 共5张');
  await phone.top.getByRole('button', { name: /可用3张/ }).tap();

  // The first one rides, and hands the phone to the second.
  await expect(card(phone)).toContainText('可用3张');
  // The number is read before the scan, as later the card on top is another one and there would be
  // nothing to compare it with.
  const first = (await number(phone).textContent())!;
  expect(await phone.scanCode()).toContain('请上车');
  await expect(card(phone)).toContainText('扫码成功');
  // The same code a second time: the reader has to turn it down, since a ticket serves for one
  // ride.
  expect(await phone.scanCode()).toContain('无效');
  // The second click of the pair must not skip a ticket. After the next ride one is still left,
  // which the button 下一张票 proves.
  await button(phone, '下一张票').dblclick();
  await expect(card(phone)).toContainText('可用2张');
  await expect(number(phone)).not.toHaveText(first);
  expect(await phone.scanCode()).toContain('请上车');
  await expect(card(phone)).toContainText('扫码成功');
  await expect(button(phone, '下一张票')).toBeVisible();

  await phone.goBack();
  await expect(phone.top.getByRole('heading')).toHaveText('我的电子票 共3张');
  await expect(phone.top.getByRole('button', { name: /￥3 .*可用1张/ })).toBeVisible();
  // This button is in the phone's title bar, outside the page's frame, and is therefore looked for
  // on `screen` and not on `top`.
  await phone.screen.getByRole('button', { name: '失效票' }).tap();
  await expect(phone.top.locator('e-ticket').first()).toContainText('已使用');
});

test('a second order that does not arrive is not taken for the first, whose money is on its way', async ({
  phone,
  city,
}) => {
  // With `paymentsAfter` the money of the first order takes its time. The page says 支付成功
  // meanwhile, and the story goes back to buy again in just that gap.
  await phone.open('bus-app/toPay.html', {
    loggedIn: true,
    scene: { payment: 'paid', paymentsAfter: 20_000 },
  });
  await button(phone, '确认购买').tap();
  await expect(phone.top.getByText('支付成功')).toBeVisible();
  await phone.goBack();
  // The second order gets no answer. If the page took the first order for it, it would pay or
  // report success. Instead it asks for another try, and `doPayment` stays at the one request of
  // the first order.
  city.fail(orderTickets, 'nothing', { once: true });
  await button(phone, '确认购买').tap();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
  expect(await phone.asked('doPayment')).toHaveLength(1);
});

test('a ticket stays usable without reception, and a taken one is never seen as usable again', async ({
  phone,
  city,
}) => {
  const { orderNo, numbers } = buy(city, 3);
  await phone.open(`${DETAILS}?ORDER_NO=${orderNo}`, { loggedIn: true });
  await expect(code(phone)).toBeVisible();
  // One question about the ticket's state is kept open. Its answer is let go only after the city
  // has gone offline, and what it says must not undo the scan that follows.
  const late = city.hold(ticketState, { once: true });
  await expect.poll(() => city.asked(ticketState).length).toBeGreaterThan(0);
  // The order counts: the question must have been asked before the connection goes, or there would
  // be no late answer to deal with.
  city.change({ online: false });
  late();
  expect(await phone.scanCode()).toContain('请上车');
  await expect(code(phone)).toBeVisible();

  // Somebody else wants to get on.
  await drag(phone.browserPage, pile(phone), -90, 0);
  // A pull of 90 to the left is too short, and the first card stays on top. The one of 200 below
  // brings up the second.
  await expect(number(phone)).toContainText(numbers[0]!);
  await drag(phone.browserPage, pile(phone), -200, 0);
  await expect(number(phone)).toContainText(numbers[1]!);
  expect(await phone.scanCode()).toContain('请上车');
  // Being offline is no reason to bother the rider with a message, since the codes still work.
  await expect(phone.toast).toBeEmpty();

  city.change({ online: true });
  // With the connection back, the city confirms the second ticket. The next card is then the third
  // and not the first, which was also taken while offline.
  await expect(card(phone)).toContainText('扫码成功');
  await button(phone, '下一张票').tap();
  await expect(number(phone)).toContainText(numbers[2]!);
  expect(await phone.scanCode()).toContain('请上车');
  await expect(button(phone, '返回首页')).toBeVisible();
});

test('a ticket from the list is still there when the phone has loaded its page anew', async ({
  phone,
  city,
}) => {
  buy(city, 7);
  await phone.open('bus-app/toPay.html', { loggedIn: true });
  await phone.top.getByRole('button', { name: /可用7张/ }).tap();
  const before = await number(phone).textContent();
  // `reload` comes back once the frame has navigated. The assertion then waits for the card, whose
  // number must be the one from before, although all 7 tickets are usable.
  await phone.reload();
  await expect(number(phone)).toHaveText(before!);
});

test('a code that could be drawn neither by the phone nor by the page comes with the next look', async ({
  phone,
  city,
}) => {
  const { orderNo } = buy(city, 1);
  // Both ways to a code are closed: the page cannot load its library, and the `silent` phone does
  // not answer `encodeQRCode`.
  await phone.browserPage.route('**/libraries/qrcode.js', (route) => route.abort());
  // The clock is installed before the page opens, so that the page's timers run on it and 6
  // seconds can be skipped below.
  await phone.browserPage.clock.install();
  await phone.open(`${DETAILS}?ORDER_NO=${orderNo}`, { loggedIn: true, scene: { silent: true } });
  // The page has to have asked the phone before the clock jumps. Otherwise its wait might begin
  // only after the jump and never run out.
  await expect.poll(() => phone.asked('encodeQRCode')).toHaveLength(1);
  await phone.browserPage.clock.fastForward(6000);
  await phone.settled();
  await expect(code(phone)).toBeHidden();
  // The phone's scene is unchanged. What differs on the way back is that the library can be loaded
  // again, so the page must try once more when it returns to the front.
  await phone.browserPage.unroute('**/libraries/qrcode.js');
  await phone.go('kqapp://open/index3.html');
  await phone.goBack();
  await expect(code(phone)).toBeVisible();
  expect(await phone.scanCode()).toContain('请上车');
});

test('a session that dies under a ticket leaves it there, and leads to one login', async ({
  phone,
  city,
}) => {
  const { orderNo } = buy(city, 1);
  await phone.open(`${DETAILS}?ORDER_NO=${orderNo}`, { loggedIn: true });
  await expect(code(phone)).toBeVisible();
  // The session ends in the city alone. The page still has its key in the store and learns of the
  // end from an answer.
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await expect.poll(() => phone.lastAddress()).toContain('login.html');
  await phone.goBack();
  await expect(code(phone)).toBeVisible();
  expect(await phone.scanCode()).toContain('请上车');
  // Returning from the login without logging in must not lead there a second time, so the count
  // covers the whole story.
  expect((await phone.addresses()).filter((address) => address.includes('login.html'))).toHaveLength(1);
});

test('tickets that did not come are asked for again, and none at all is said so', async ({ phone, city }) => {
  const { orderNo } = buy(city, 1);
  city.fail(recordTickets, { status: 500 }, { once: true });
  // The store holds a piece of JSON that breaks off. Parsing it unguarded would throw, and the
  // `phone` fixture fails a story that leaves errors behind.
  await phone.open(`${DETAILS}?ORDER_NO=${orderNo}`, { loggedIn: true, store: { TICKET: '{"ORDER' } });
  await button(phone, '重试').tap();
  await expect(code(phone)).toBeVisible();
  expect(await phone.scanCode()).toContain('请上车');
  // The only ticket was used by the scan above, so the same order now has nothing to show.
  await phone.open(`${DETAILS}?ORDER_NO=${orderNo}`, { loggedIn: true });
  await expect(phone.top.getByText('没有可用的电子车票')).toBeVisible();
});

/**
 * Each row has the phone's behaviour, the text on the result page and the toast. Just one of the
 * last two is set, and it decides what the story waits for.
 */
const payments = [
  ['refused', undefined, '支付失败'],
  ['unanswered', '支付成功', undefined],
] as const;

for (const [payment, result, toast] of payments) {
  test(`a payment that is ${payment} is no success by itself`, async ({ phone, city }) => {
    await phone.open('bus-app/toPay.html', { loggedIn: true, scene: { payment } });
    await phone.top.getByRole('button', { name: /支付方式/ }).tap();
    // The choice of how to pay is the phone's own list, not part of the page.
    await phone.screen.getByRole('option', { name: '微信' }).tap();
    await button(phone, '确认购买').tap();
    if (toast) await phone.showsToast(toast);
    else await expect(phone.top.getByText(result)).toBeVisible();
    // A refusal is clear, so the city is not asked about the order (0). Without an answer from the
    // phone the page has to ask it (1).
    expect(city.asked(orderDetail)).toHaveLength(result ? 1 : 0);
    expect(city.asked(orderTickets)).toHaveLength(1);
  });
}

test('tickets that the phone has paid stay paid, however slow the city is', async ({ phone, city }) => {
  // This hold is not released: the city does not answer about the order for the whole story.
  city.hold(orderDetail);
  await phone.browserPage.clock.install();
  await phone.open('bus-app/paySuccess.html?money=8.10&number=1', { loggedIn: true });
  await expect.poll(() => city.asked(orderDetail)).toHaveLength(1);
  // The jump comes after the request was seen, so that the page's wait has begun. When it runs out
  // a retry is offered, but the heading must not turn into a failure.
  await phone.browserPage.clock.fastForward(9000);
  await expect(button(phone, '重试')).toBeVisible();
  await expect(phone.top.getByRole('heading')).toHaveText('支付成功');
});

test('documents of an earlier time sell, show and count tickets as today', async ({ phone, city }) => {
  // Older document names, each with the present script that it loads. The routes stand in for
  // those documents, and the trailing `*` lets addresses with a query such as `?ORDER_NO=` match
  // too.
  const scripts = { buy: 'toPay', ride: 'TicketDetails' };
  for (const [name, script] of Object.entries(scripts)) {
    await phone.browserPage.route(`**/bus-app/${name}.html*`, (route) =>
      route.fulfill({
        contentType: 'text/html; charset=utf-8',
        body: `<!doctype html>
          <meta name="viewport" content="width=device-width">
          <script>APP_BRTTICKET_BUY_SUCCESS = 'app_card_recharge_success'</script>
          <button>确认购买</button>
          <script src="js/${script}.js"></script>`,
      }),
    );
  }
  // The second value of an event is JSON text. Parsing it makes the comparison independent of the
  // order of its keys.
  const events = async () => {
    const asked = (await phone.asked('doRecordEvent')) as [string, string][];
    return asked.map(([event, about]) => [event, JSON.parse(about)]);
  };

  // More than come with the first page of the list.
  buy(city, 12);
  // 12 tickets from `buy` and wang's own 2 make 14. The 3 bought below, at 2 yuan each, bring them
  // to 17.
  await phone.open('bus-app/buy.html', { loggedIn: true, scene: { payment: 'paid' } });
  await expect(phone.top.getByRole('heading')).toHaveText('我的电子票 共14张');
  expect(city.asked(ticketPrice)[0]!.query.get('citycode')).toBe('330799');
  await button(phone, '增加').tap();
  await button(phone, '增加').tap();
  await expect(phone.top.getByText('共6元')).toBeVisible();
  // The document brings a button of this name itself. A tap needs exactly one match, so the script
  // must not leave a second one beside its own.
  await button(phone, '确认购买').tap();
  await expect(phone.top.locator('.amount')).toHaveText('6.00元');
  const about = { COUNT: '3', PAYMENT: '支付宝' };
  expect(await events()).toEqual([
    ['bus_ticket_pay', about],
    ['bus_ticket_pay_success', about],
  ]);
  await phone.goBack();
  await expect(phone.top.getByRole('heading')).toHaveText('我的电子票 共17张');
  await phone.screen.getByRole('button', { name: '失效票' }).tap();
  await expect(phone.top.getByText('已使用').first()).toBeVisible();

  // The last order in the list is the one just bought through the page, with its 3 unused tickets.
  const { orderNo } = city.residents.withPhone(wang.phone)!.ticketOrders.at(-1)!;
  await phone.restart(`bus-app/ride.html?ORDER_NO=${orderNo}`, { loggedIn: true });
  await expect(card(phone)).toContainText('可用3张');
  await expect(code(phone)).toBeVisible();
  expect(await phone.scanCode()).toContain('请上车');
  await expect(card(phone)).toContainText('扫码成功');
  await expect(card(phone).locator('abs-ad')).toBeVisible();
  expect(await events()).toContainEqual(['bus_ticket_payments_success', { LINE_ID: '3', LINE_NAME: '3路' }]);
  await button(phone, '下一张票').tap();
  await expect(card(phone)).toContainText('可用2张');
  // Those that serve come first, and the one that was taken is still among them.
  await phone.reload();
  await expect(pile(phone).locator('.card')).toHaveCount(3);
  await expect(card(phone)).toContainText('可用2张');

  // The first two ticket numbers over all orders: one that the page is to show, and one that is
  // later put in its place.
  const [CNO, other] = city.residents
    .withPhone(wang.phone)!
    .ticketOrders.flatMap(({ tickets }) => tickets.map((ticket) => ticket.number));
  const left = (ticket: object) => ({
    Ticket_details: JSON.stringify({ STATE: 1, QRCODE_CNO: '1', ...ticket }),
  });
  await phone.restart('bus-app/ride.html', { loggedIn: true, store: left({ CNO }) });
  await expect(number(phone)).toContainText(CNO!);
  // Another page could overwrite the entry while this one is open. After the reload the page must
  // still show the ticket that it began with, not the one that the store now names.
  await phone.browserPage.evaluate((store) => Object.assign(localStorage, store), left({ CNO: other }));
  await phone.reload();
  await expect(number(phone)).toContainText(CNO!);
});

test.describe('in WeChat', () => {
  test.use(wechat);

  test('who has logged in buys tickets that WeChat itself pays, and finds the way home', async ({
    phone,
    page,
    city,
  }) => {
    await page.route('https://res.wx.qq.com/**', (route) =>
      route.fulfill({
        contentType: 'text/javascript',
        body: `window.wx = {
          config() {}, error() {}, ready(run) { run(); },
          chooseWXPay({ timestamp, cancel, success }) {
            this.asked && Number.isInteger(timestamp) ? success() : cancel();
            this.asked = true;
          },
        };`,
      }),
    );
    await phone.openInBrowser('bus-app/toPay.html');
    // Within this story the name hides the helper `number`. A locator searches anew at each use,
    // so this one also finds the field on the second visit to the login.
    const number = page.getByRole('textbox', { name: '请输入手机号码' });
    await expect(number).toBeVisible();
    await expect(page.getByAltText('微信登录')).toHaveCount(0);
    // Who goes back without a login is not sent there again.
    await page.goBack();
    await page.getByRole('button', { name: '登录' }).tap();
    await number.fill(wang.phone);
    await page.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
    await page.getByRole('button', { name: '登录', exact: true }).tap();

    await expect(page.getByRole('heading')).toHaveText('我的电子票 共2张');
    await page.getByRole('button', { name: '确认购买' }).tap();
    await expect(page.getByRole('status')).toHaveText('支付失败');
    expect(city.asked(orderTickets)[0]!.parameters).toMatchObject({ PAYMENT: 'WXJSPAY' });

    await page.getByRole('button', { name: '确认购买' }).tap();
    await expect(page.getByText('支付成功')).toBeVisible();
    await page.getByRole('button', { name: '返回首页' }).tap();
    await expect(page).toHaveURL(/wx_index\.html/);
  });

  test('where WeChat refuses to pay, nobody orders', async ({ phone, page, city }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    // This visit only fills the store with a login. The bare page that follows has the same origin
    // and finds it there.
    await phone.open('', { loggedIn: true });
    await phone.openInBrowser('bus-app/toPay.html');
    await page.getByRole('button', { name: '确认购买' }).tap();
    await expect(page.getByRole('status')).toHaveText('暂时无法支付，请稍后再试');
    // The check for WeChat's script has to come before the order: a request here would leave an
    // order that nobody can pay.
    expect(city.asked(orderTickets)).toEqual([]);
  });
});
