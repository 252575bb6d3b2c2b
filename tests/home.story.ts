import { nearbyStations } from '../contract/bus';
import { cityNewsList } from '../contract/cityNews';
import { messageList, readMessage } from '../contract/messages';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { gate } from '../simulator/gate';
import { positions } from '../simulator/phone/positions';
import { expect, type StoryPhone, test } from './story';

const HOME = '';
const [square, , park] = positions;

/** The card of line 1 at the nearest station, with the next bus in it. */
const line1 = (phone: StoryPhone) => phone.top.locator('bus-line-module').filter({ hasText: '1路' }).first();

test('who opens the app at a stop sees its lines and their next buses, and keeps one', async ({ phone }) => {
  await phone.open(HOME, { loggedIn: true });
  await expect(phone.top.locator('city-bus-module section').first()).toContainText('人民广场');
  await expect(line1(phone)).toContainText(/\d站|到站/);
  await expect(phone.top.getByRole('button', { name: '消息，3条未读' })).toBeVisible();

  await phone.top.getByRole('button', { name: '收藏1路' }).first().tap();
  await phone.showsToast('收藏成功');
  await phone.browserPage.reload();
  await expect(phone.top.getByRole('button', { name: '收藏1路' }).first()).toHaveAttribute(
    'aria-pressed',
    'true',
  );

  await line1(phone).getByText('1路').tap();
  await expect
    .poll(() => phone.lastAddress())
    .toMatch(/^kqapp:\/\/open\/bus-app\/Line\.html\?BUS_DIRECTION=2&NAME=1&ID=1001&STOP_ID=\d+/);
});

test('without reception the lines of each usual stop are there, and the next bus soon after it is back', async ({
  phone,
}) => {
  for (const position of [park, square]) {
    await phone.open(HOME, { scene: { position } });
    await expect(phone.top.locator('city-bus-module section').first()).toContainText(position!.poi);
  }

  await phone.open(HOME, { scene: { position: park, online: false } });
  await expect(phone.top.locator('city-bus-module section').first()).toContainText('东湖公园');
  await expect(phone.top.getByText('网络不佳，恢复后自动更新')).toBeVisible();
  const line2 = phone.top.locator('bus-line-module').filter({ hasText: '2路' }).first();
  await expect(line2).not.toContainText(/\d站|到站/);

  phone.desk.isOnline = true;
  await expect(line2).toContainText(/\d站|到站/);
});

test('a tap on the header counts even when it comes before the page', async ({ phone }) => {
  const script = gate();
  await phone.browserPage.route(/assets\/home/, (route) => script.opened.then(() => route.continue()));
  const opened = phone.open(HOME);
  await phone.top.getByRole('button', { name: '线路规划' }).tap();
  script.open();
  await opened;
  await expect.poll(() => phone.lastAddress()).toContain('bus-app/lineDetails.html');
});

test('two quick taps open one page, and one scanner however late it comes', async ({ phone }) => {
  await phone.open(HOME, { scene: { scan: '4711' } });
  const scan = await phone.hold('scanQRCode');
  await phone.top.getByRole('button', { name: '扫一扫' }).dblclick();
  await scan();
  await phone.showsToast('无法识别的二维码');
  expect(await phone.asked('scanQRCode')).toHaveLength(1);

  await phone.top.getByRole('button', { name: '收藏', exact: true }).dblclick();
  await expect.poll(() => phone.addresses()).toHaveLength(1);
  await expect(phone.top.getByText('附近车站')).toHaveCount(0);
  expect(await phone.addresses()).toHaveLength(1);
});

test('a phone that cannot find itself is asked five times, then left alone', async ({ phone, city }) => {
  await phone.open(HOME, { scene: { position: { ...square!, longitude: 0, latitude: 0 } } });
  await expect(phone.top.getByText('暂时无法定位').first()).toBeVisible();
  expect(await phone.asked('getCurrentPosition')).toHaveLength(5);
  expect(await phone.asked('stopService')).toHaveLength(1);
  expect(city.asked(nearbyStations)).toEqual([]);
});

for (const [code, opened] of [
  ['module=city-app&page=notice', 'kqapp://open/city-app/notice.html?_rv=true&_tv=true'],
  ['kqapp://pop/city-app/login.html', undefined],
  ['module=phone&page=news', undefined],
  ['module=city-app&page=../phone/news', undefined],
  ['javascript:alert(1)', undefined],
] as const) {
  test(`a scanned "${code}" ${opened ? 'opens' : 'is refused'}`, async ({ phone }) => {
    await phone.open(HOME, { loggedIn: true, scene: { scan: code } });
    await phone.top.getByRole('button', { name: '扫一扫' }).tap();
    if (opened) await expect.poll(() => phone.lastAddress()).toContain(opened);
    else await phone.showsToast('无法识别的二维码');
    expect(await phone.addresses()).toHaveLength(opened ? 1 : 0);
  });
}

test('a scanned web address opens as every outside one does: with the time, or not at all', async ({
  phone,
}) => {
  const opened: string[] = [];
  await phone.browserPage.route(/^https:.*example/, (route) => {
    opened.push(route.request().url());
    return route.fulfill({ body: '' });
  });
  const scan = () => phone.top.getByRole('button', { name: '扫一扫' }).tap();
  await phone.open(HOME, { scene: { scan: 'https://baidu.example/walk' } });
  await scan();
  await expect.poll(() => phone.asked('scanQRCode')).toHaveLength(1);
  await phone.startAgain(HOME, { scan: ' https://hongling.example/walk?to=%E6%A1%A5 桥' });
  await scan();
  await expect
    .poll(() => opened[0])
    .toMatch(/^https:\/\/hongling\.example\/walk\?to=%E6%A1%A5%20%E6%A1%A5&t=\d+$/);
});

test('who is logged out by the city can log in again at once', async ({ phone }) => {
  await phone.open(HOME, { loggedIn: true });
  await expect(phone.top.getByRole('button', { name: '消息，3条未读' })).toBeVisible();
  await expect.poll(() => phone.asked('registerPushListener')).toHaveLength(1);
  await phone.push('90001', '您的账号已在另一台手机登录');
  await expect(phone.screen.getByText('您的账号已在另一台手机登录')).toBeVisible();
  expect(await phone.stored(SESSION_KEY)).toBe('');
  await expect(
    phone.top.getByRole('button', { name: '消息', exact: true, includeHidden: true }),
  ).toBeAttached();

  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect.poll(() => phone.addresses()).toEqual(['kqapp://pop/city-app/login.html?backtoroot=1']);
});

test('news opens outside: a headline in the phone, news of the city in the host for web pages', async ({
  phone,
  city,
}) => {
  await phone.open(HOME);
  await phone.top.getByRole('button', { name: '松湖公园环湖步道全线贯通' }).tap();
  await expect(phone.screen.getByText('全长 12 公里的环湖步道今日开放')).toBeVisible();

  const news = {
    NEWS_ID: '1',
    DESCRIPTION: '',
    PAGE_VIEWS: 0,
    TITLE: '<b>夜班车</b>&amp;早班车增加',
    CREATE_TIME: '2018-03-09 14:05:00',
    GOTO: 'https://hongling.example/n',
  };
  const BIG_PIC = `${city.url}/city-pictures/60x40/night.svg`;
  city.answer(cityNewsList, { COUNT: 1, LIST: [{ ...news, SMALL_PIC: 'null', BIG_PIC }] });
  await phone.open('city-app/service.html');
  await expect(phone.top.locator('news-cell img')).toHaveAttribute('src', BIG_PIC);
  await phone.top.getByText('夜班车&早班车增加').tap();
  await expect.poll(() => phone.addresses()).toEqual([expect.stringContaining('city-app/outpage.html')]);
  expect(JSON.parse((await phone.stored('outpagejo'))!)).toMatchObject({
    url: news.GOTO,
    title: '夜班车&早班车增加',
  });
});

test('an unread notice opens and is marked as read, unless the city does not mark it or wants a login', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/notice.html', { loggedIn: true });
  const detour = phone.top.getByRole('button', { name: '未读 3路、27路临时绕行' });
  const answer = city.hold(readMessage, { once: true });
  city.refuse(readMessage, 'MSG100002', '系统繁忙，请稍后再试', { once: true });
  for (const look of ['unmarked', 'refused', 'marked']) {
    if (look === 'refused') city.refuse(readMessage, '400004', '登录已失效，请重新登录', { once: true });
    await detour.tap();
    // The list's row has the same texts, but no heading.
    await expect(phone.top.getByRole('heading', { name: '3路、27路临时绕行' })).toBeVisible();
    answer();
    await phone.screen.getByRole('button', { name: '返回' }).last().tap();
  }
  await expect(phone.top.getByRole('button', { name: /^未读/ })).toHaveCount(2);
  expect(city.asked(readMessage).map(({ parameters }) => parameters)).toEqual(
    Array(3).fill({ MESSAGE_ID: '5001' }),
  );
});

test('a notice whose link was mistyped can be read', async ({ phone }) => {
  await phone.open('city-app/notice.html', { loggedIn: true });
  await phone.top.getByRole('button', { name: '电子票使用说明' }).tap();
  await expect(phone.top.getByRole('heading', { name: '电子票使用说明' })).toBeVisible();
});

test('a notice without title, picture and link shows no "null" and opens', async ({ phone, city }) => {
  const bare = {
    MESSAGE_ID: 7,
    TITLE: null,
    CREATE_TIME: '2018-03-09 14:05:00',
    CONTENT: '请注意',
    LOGO: null,
  };
  city.answer(messageList, () => ({ COUNT: 1, LIST: [{ ...bare, JUMP_URL: 'null', STATE: '1' }] }) as never);
  await phone.open('city-app/notice.html', { loggedIn: true });
  await expect(phone.top.locator('notice-cell')).toHaveText(/^\s*2018-03-09\s*请注意\s*$/);
  await phone.top.locator('notice-cell').tap();
  await expect(phone.top.getByText('2018-03-09 14:05:00')).toBeVisible();
});
