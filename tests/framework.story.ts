import type { Locator } from '@playwright/test';
import { updateUser } from '../contract/account';
import { addAddress } from '../contract/addresses';
import { adList } from '../contract/ads';
import { reportLoss } from '../contract/applications';
import { cityNewsList } from '../contract/cityNews';
import { addFeedback } from '../contract/feedback';
import { messageList, unreadMessageCount } from '../contract/messages';
import { OrderState, orderList } from '../contract/orders';
import { rechargeDetail } from '../contract/recharge';
import { refundList } from '../contract/refunds';
import { ReplyCode } from '../contract/replyCodes';
import { getCoupon } from '../contract/shopCoupons';
import { orderTickets } from '../contract/tickets';
import { undoneTasks } from '../domain/points/undoneTasks';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import { chen, wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { bundlePlainScript } from '../tools/bundlePlainScript';
import { deeds } from './deeds';
import { expect, type StoryPhone, test } from './story';

const deadSession = { [SESSION_KEY]: 'LONGGONE', [USER_KEY]: '{"IS_LOGIN":"1"}' };

const password = (phone: StoryPhone) => phone.top.getByRole('textbox', { name: '请输入密码' });
const noticeToRead = (phone: StoryPhone) => phone.top.getByRole('button', { name: '未读 3路、27路临时绕行' });

const loginsOpened = async (phone: StoryPhone) =>
  (await phone.addresses()).filter((address) => address.includes('city-app/login.html')).length;

async function logIn(phone: StoryPhone, user = wang): Promise<void> {
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(user.phone);
  await password(phone).fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
}

test('several calls that a dead session fails open the login once, and a login brings the page to life', async ({
  phone,
  city,
}) => {
  const answers = [adList, cityNewsList].map((call) => {
    city.refuse(call, '400004', '登录已失效，请重新登录', { once: true });
    return city.hold(call, { once: true });
  });
  await phone.open('city-app/service.html', { store: deadSession });
  await expect.poll(() => city.asked(adList).length + city.asked(cityNewsList).length).toBe(2);
  for (const answer of answers) answer();
  await logIn(phone);
  await expect(phone.top.locator('news-cell').first()).toBeVisible();
  expect(await loginsOpened(phone)).toBe(1);
});

test('who closes the login is left alone until they ask for something', async ({ phone, city }) => {
  await phone.open('city-app/notice.html?_rv=true', { store: deadSession });
  await expect(password(phone)).toBeVisible();
  // The phone may load the page below anew meanwhile.
  await phone.reload(1);
  await expect.poll(() => city.asked(messageList).length).toBe(2);
  await phone.goBack();
  await expect(phone.top.getByText('请登录')).toBeVisible();
  expect(await loginsOpened(phone)).toBe(1);

  await phone.pullDown();
  await logIn(phone);
  await expect(noticeToRead(phone)).toBeVisible();
  expect(await loginsOpened(phone)).toBe(2);
});

test('what a page was opened for is there for its user only, also when it is loaded anew under the login', async ({
  phone,
  city,
}) => {
  const [address] = city.residents.withPhone(wang.phone)!.addresses;
  const store = { lpckkgcj445vcsopkn: JSON.stringify(address) };
  await phone.open('city-app/newaddr.html?biz=editaddr', { loggedIn: true, store });
  const receiver = phone.top.getByRole('textbox', { name: '姓名' });
  await expect(receiver).toHaveValue(address!.NAME);
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await phone.top.getByRole('button', { name: '保存', exact: true }).tap();
  await expect(password(phone)).toBeVisible();
  await phone.reload(1);
  await phone.goBack();
  await phone.top.getByRole('button', { name: '登录后继续' }).tap();
  await logIn(phone);
  await expect(receiver).toHaveValue(address!.NAME);

  await phone.browserPage.evaluate((key) => localStorage.removeItem(key), USER_KEY);
  await phone.reload();
  await phone.top.getByRole('button', { name: '登录后继续' }).tap();
  await logIn(phone, chen);
  // Whoever has no address to correct chooses one of their own.
  await expect(phone.top.getByRole('button', { name: '新增收货地址' })).toBeVisible();
});

test('a result that waits needs a login, and tells after it; the city’s home needs none', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/home.html', { store: deadSession });
  await phone.settled();
  expect(city.asked(unreadMessageCount)).toHaveLength(1);
  expect(await loginsOpened(phone)).toBe(0);

  const recharge = { COIN: '50元', PRICE: '45', ORDER_ID: '1', PAYMENT: 'WXPAY', STAFF: '-1' };
  const store = { ...deadSession, recharge: JSON.stringify(recharge) };
  await phone.restart('buscard-app/rechargesuccess.html', { store });
  await expect(password(phone)).toBeVisible();
  city.answer(rechargeDetail, { OUT_TRADE_NO: '1', PAY_FEE: '45.00', TRADE_TIME: '', PAYMENT: 4 });
  await logIn(phone);
  await expect(phone.top.getByRole('heading', { name: '公交云卡充值成功' })).toBeVisible();
});

/** The document of a page, counted from the one at the bottom. */
const covered = ({ browserPage }: StoryPhone, place: number) =>
  browserPage.locator('phone-page').nth(place).locator('iframe').contentFrame();

/** Sends off a form that lies over another page. Gives what it says below its result. */
async function sendForm(phone: StoryPhone, isLoadedAnew: boolean, scene?: Partial<Scene>): Promise<Locator> {
  const { store, fill, button, seen } = deeds.find(({ call }) => call === reportLoss)!;
  await phone.open('index3.html', { loggedIn: true, store: store!(phone.desk.city), scene });
  await phone.go('kqapp://open/buscard-app/cardapply.html');
  await fill!(phone);
  await button(phone).tap();
  await expect(seen(phone)).toBeVisible();
  if (isLoadedAnew) await phone.reload(1);
  const done = covered(phone, 1).getByText('已提交');
  await done.waitFor({ state: 'attached' });
  return done;
}

for (const [what, isLoadedAnew, coveredIsVisible] of [
  ['is done', false, false],
  ['was loaded anew', true, false],
  ['was loaded anew and takes itself for visible', true, true],
] as const) {
  test(`below its result a form that ${what} closes alone`, async ({ phone }) => {
    await sendForm(phone, isLoadedAnew, { coveredIsVisible });
    await phone.settled();
    expect(await phone.pages()).toHaveLength(3);
    await phone.goBack();
    await expect.poll(() => phone.pages()).toHaveLength(1);
    await phone.settled();
    expect(await phone.pages()).toEqual([expect.stringContaining('index3.html')]);
  });
}

for (const isLoadedAnew of [false, true]) {
  test(`a form that ${isLoadedAnew ? 'was loaded anew' : 'is done'} leads back, though the phone never says "resume"`, async ({
    phone,
  }) => {
    const done = await sendForm(phone, isLoadedAnew);
    await phone.browserPage.evaluate(() => {
      const [, form] = window.phone!.screen.querySelectorAll('phone-page');
      form!.fire = () => {};
    });
    await phone.goBack();
    await expect(done).toBeVisible();
    await phone.top.getByRole('button', { name: '返回' }).dblclick();
    await expect.poll(() => phone.pages()).toEqual([expect.stringContaining('index3.html')]);
  });
}

test('who has a phone with a wrong clock is told so on every page, and goes on once it is right', async ({
  phone,
  city,
}) => {
  const toldSo = () => phone.showsToast(/请核对手机时间后重试/);
  city.refuse('*', ReplyCode.badSignature, '请核对手机时间后重试');
  await phone.open('city-app/login.html?_tv=false');
  await phone.top.getByRole('button', { name: '短信验证码登录' }).tap();
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  const askForCode = () => phone.top.getByRole('button', { name: '获取验证码' }).tap();
  await askForCode();
  // It may be the connection: a text message is not asked for twice by itself.
  await phone.showsToast('网络好像开小差咯');
  await askForCode();
  await toldSo();

  for (const address of ['city-app/notice.html', 'bus-app/Line.html?NAME=12&ID=1012']) {
    await phone.restart(address, { loggedIn: true });
    await toldSo();
  }
  city.forgetScenes();
  await expect(phone.top.getByRole('button', { name: '换向' })).toBeVisible();
});

test('where answers take now a second, now four, lists are asked for once', async ({ phone, city }) => {
  await phone.open('city-app/notice.html', { loggedIn: true, scene: { answersAfter: 4000 } });
  await expect(phone.top.getByRole('button').first()).toBeVisible();
  city.change({ answersAfter: 1200 });
  await phone.go('kqapp://open/shop-app/refundlist.html');
  await expect.poll(() => city.asked(refundList)).toHaveLength(1);
  await phone.settled();
  city.change({ answersAfter: 4000 });
  await phone.go('kqapp://open/shop-app/orderlist.html');
  await expect(phone.top.locator('order-list-order-module').first()).toBeVisible();
  expect(city.asked(orderList)).toHaveLength(1);
});

test('who was logged out while they wrote is led to the login by each tap in the title bar', async ({
  phone,
  city,
}) => {
  const order = city.residents
    .withPhone(wang.phone)!
    .orders.find(({ state }) => state === OrderState.toBeCommented)!;
  const store = { comentarydsalfjwi: order.id };
  await phone.open('shop-app/commentary.html', { loggedIn: true, store });
  await phone.top.getByRole('textbox').first().fill('很好用');
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  const publish = phone.screen.getByRole('button', { name: '发布', exact: true });
  for (const _ of [1, 2]) {
    await publish.tap();
    await expect(password(phone)).toBeVisible();
    await phone.goBack();
    await expect(phone.top.getByRole('textbox').first()).toHaveValue('很好用');
  }
});

test('who only clicks, as screen readers do, is led to the login each time too', async ({ phone, city }) => {
  await phone.open('index3.html');
  for (const { what, call, page, come, fill, button } of deeds) {
    if (![addAddress, addFeedback, getCoupon, orderTickets].some((each) => each === call)) continue;
    await phone.restart(page, { loggedIn: true });
    await come?.(phone);
    await fill?.(phone);
    await button(phone).waitFor();
    await phone.settled();
    city.residents.logOut((await phone.stored(SESSION_KEY))!);
    for (const _ of [1, 2]) {
      await button(phone).dispatchEvent('click');
      await expect(password(phone), what).toBeVisible();
      await phone.goBack();
    }
  }
});

test('a form stays, and busy, until the phone has opened its result', async ({ phone, city }) => {
  const { store, fill, button } = deeds.find(({ call }) => call === reportLoss)!;
  await phone.open('buscard-app/cardapply.html', { loggedIn: true, store: store!(city) });
  await fill!(phone);
  const open = await phone.hold('open');
  await button(phone).tap();
  await phone.showsToast('提交成功');
  await expect(phone.top.getByText('已提交')).toHaveCount(0);
  await button(phone).tap({ force: true });
  await open();
  await expect(phone.top.getByRole('heading', { name: '提交成功' })).toBeVisible();
  expect(city.asked(reportLoss)).toHaveLength(1);
  expect(await phone.pages()).toHaveLength(2);
});

test('a bill that waits for its user bears that the phone shows it again', async ({ phone }) => {
  await phone.open('buscard-app/consumerecord.html', { loggedIn: true, store: { iyyrlboejkh1t0: '1' } });
  await phone.go('kqapp://open/index3.html');
  await phone.browserPage.evaluate((key) => localStorage.removeItem(key), USER_KEY);
  await phone.reload(1);
  const wait = covered(phone, 0).getByText('登录后继续');
  await wait.waitFor({ state: 'attached' });
  await phone.goBack();
  await expect(wait).toBeVisible();
});

test('a long page scrolls', async ({ phone }) => {
  await phone.open('city-app/notice.html', { loggedIn: true });
  await expect(noticeToRead(phone)).toBeInViewport();
  await noticeToRead(phone).hover();
  await phone.browserPage.mouse.wheel(0, 300);
  await expect(noticeToRead(phone)).not.toBeInViewport();
});

test.describe('laid out as web views do', () => {
  test.use({ isMobile: true });

  test('a list of 1,000 rows never loses its place', async ({ phone, page }) => {
    await page.goto(`${phone.desk.url}/zdk/static/`);
    await page.addScriptTag({ content: (await bundlePlainScript('tests/longList.ts')).js });
    const { jumps } = await page.evaluate(() => window.scrollLongList());
    expect(jumps).toBe(0);
  });
});

test('a list goes on until a page of it is empty, however few entries the city counts', async ({
  phone,
  city,
}) => {
  const all = Array.from({ length: 25 }, (_, index) => ({
    MESSAGE_ID: String(index),
    TITLE: `第${index + 1}条`,
    CREATE_TIME: '2018-03-09 14:05:00',
    CONTENT: '',
    LOGO: '',
    JUMP_URL: '',
    STATE: 1,
  }));
  city.answer(messageList, ({ PAGE_INDEX }) => ({
    COUNT: 15,
    LIST: all.slice(10 * PAGE_INDEX - 10, 10 * PAGE_INDEX),
  }));
  await phone.open('city-app/notice.html', { loggedIn: true });
  await expect(async () => {
    await phone.top.locator('html').evaluate(({ scrollHeight }) => scrollTo(0, scrollHeight));
    await expect(phone.top.getByText('已显示全部')).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(phone.top.locator('notice-cell')).toHaveCount(25);
  expect(city.asked(messageList)).toHaveLength(4);
});

test('a call of the former session that fails late does not end the new one', async ({ phone, city }) => {
  await phone.open('city-app/nickname.html', { loggedIn: true });
  const save = phone.top.getByRole('button', { name: '保存' });
  const answer = city.hold(updateUser, { once: true });
  await save.tap();
  await expect.poll(() => city.asked(updateUser).length).toBe(1);

  const former = (await phone.stored(SESSION_KEY))!;
  city.residents.logOut(former);
  await phone.go('kqapp://pop/city-app/login.html');
  await logIn(phone);
  await expect(save).toBeDisabled();
  const session = await phone.stored(SESSION_KEY);
  expect(session).not.toBe(former);

  answer();
  await expect(save).toBeEnabled();
  expect(await phone.stored(SESSION_KEY)).toBe(session);
  expect(await loginsOpened(phone)).toBe(1);
});

test('what was there last time is shown at once, and gives way to what is new', async ({ phone, city }) => {
  const ad = (name: string) => phone.top.getByRole('img', { name });
  const now = { START_TIME: '2018-01-01', END_TIME: '2099-01-01' };
  const PIC_URL = `${city.url}/city-pictures/60x40/ad.svg`;
  const show = (NAME: string) =>
    city.answer(adList, { COUNT: 1, CN_NAME: '', LIST: [{ NAME, PIC_URL, PIC_GOTO: '', ...now }] });

  show('绿色出行');
  await phone.open('city-app/service.html');
  await expect(ad('绿色出行')).toBeVisible();

  const answer = city.hold(adList);
  show('雨天慢行');
  await phone.open('city-app/service.html');
  await expect(ad('绿色出行')).toBeVisible();
  answer();
  await expect(ad('雨天慢行')).toBeVisible();
  await expect(ad('绿色出行')).toHaveCount(0);
});

test('a call that completes a point task is celebrated before the page closes', async ({ phone, city }) => {
  city.residents.withPhone(wang.phone)!.password = '';
  await phone.open('city-app/notice.html', {
    loggedIn: true,
    store: { [undoneTasks.key]: '{"44959712":"T2"}' },
  });
  await phone.go('kqapp://open/city-app/setloginpwd.html');
  await phone.top.getByRole('textbox', { name: '请输入新登录密码' }).fill('sunny8');
  await phone.top.getByRole('textbox', { name: '请确认新登录密码' }).fill('sunny8');
  await phone.top.getByRole('button', { name: '确定' }).tap();

  await expect(phone.top.getByText('恭喜您完成新手任务：设置登录密码')).toBeVisible();
  await phone.top.getByRole('button', { name: '关闭' }).tap();
  await expect(noticeToRead(phone)).toBeVisible();
  expect(await phone.stored(undoneTasks.key)).not.toContain('"44959712"');
});

test('a phone that forgets its scanner keeps nobody from scanning once the page is seen again', async ({
  phone,
}) => {
  const scan = phone.top.getByRole('button', { name: '扫一扫' });
  await phone.open('');
  await phone.hold('scanQRCode');
  await scan.tap();
  await scan.tap();
  await expect.poll(() => phone.asked('scanQRCode')).toHaveLength(1);
  await phone.go('kqapp://open/city-app/service.html');
  await expect(phone.top.locator('news-cell').first()).toBeVisible();
  await phone.goBack();
  await expect(async () => {
    await scan.tap();
    expect(await phone.asked('scanQRCode')).toHaveLength(2);
  }).toPass();
});

test('a dialog that went without an answer is asked again at the next touch', async ({ phone }) => {
  const line = { url: 'Line.html?BUS_DIRECTION=2&NAME=K8&ID=1108', name: 'K8', img_class: 'icon-bus' };
  await phone.open('bus-app/SearchCar.html', {
    store: { history_versions: '1.0', searchData: JSON.stringify({ 0: line }) },
  });
  await phone.hold('showDialog');
  const clear = phone.top.getByRole('button', { name: '清空历史搜索' });
  await clear.dblclick();
  await expect.poll(() => phone.asked('showDialog')).toHaveLength(1);
  await expect(async () => {
    await clear.tap();
    expect(await phone.asked('showDialog')).toHaveLength(2);
  }).toPass();
});

test('a tap and a refused call that both want a login open one', async ({ phone, city }) => {
  await phone.open('city-app/notice.html', { store: deadSession });
  await expect(password(phone)).toBeVisible();
  await phone.goBack();
  const refuse = city.hold(messageList);
  await phone.top.getByRole('button', { name: '登录' }).tap();
  refuse();
  await expect(password(phone)).toBeVisible();
  await phone.settled();
  expect(await loginsOpened(phone)).toBe(2);
  expect(await phone.pages()).toHaveLength(2);
});
