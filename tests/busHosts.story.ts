import type { Page } from '@playwright/test';
import {
  addLineFeedback,
  busesFromPosition,
  linesOfStation,
  wechatPageConfig,
  wechatPageLogin,
} from '../contract/bus';
import { expect, test, wechat } from './story';

const LINE_12 = 'bus-app/Line.html?BUS_DIRECTION=1&NAME=12&ID=1012';

/** Runs before the page's own scripts. */
const before = (page: Page, content: string) => page.addInitScript({ content });

/** Moves a finger over the page. */
async function swipe(page: Page, across: number, down: number): Promise<void> {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: string, part?: number) =>
    screen.send('Input.dispatchTouchEvent', {
      type: type as 'touchMove',
      touchPoints: part === undefined ? [] : [{ x: 300 + across * part, y: 200 + down * part }],
    });
  await touch('touchStart', 0);
  for (const part of [0.1, 0.3, 0.6, 1]) await touch('touchMove', part);
  await touch('touchEnd');
}

test.describe('in WeChat', () => {
  test.use(wechat);

  test('who pulls a list down sees what is new, and a swipe to the side is no pull', async ({
    phone,
    page,
    city,
  }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    await page.goto(`${phone.desk.url}/bus-app/siteDetails.html?NAME=人民广场&ID=1301`);
    await expect(page.locator('bus-line-module').first()).toBeVisible();
    const sign = page.getByRole('status', { name: '刷新中...' });

    await swipe(page, -200, 130);
    await swipe(page, 0, 60);
    expect(city.asked(linesOfStation)).toHaveLength(1);
    const answer = city.hold(linesOfStation, { once: true });
    await swipe(page, 20, 200);
    await expect(sign).toBeVisible();
    answer();
    await expect(sign).toBeHidden();
    expect(city.asked(linesOfStation)).toHaveLength(2);
  });

  test('a line counts from the stop nearby, and a login that began here ends here', async ({
    phone,
    page,
    city,
  }) => {
    await page.route('https://res.wx.qq.com/**', (route) =>
      route.fulfill({
        contentType: 'text/javascript',
        body: `window.wx = {
          config() {}, error() {}, ready(run) { run(); },
          getLocation({ success }) { success({ longitude: 119.65, latitude: 29.0800001234 }); },
        };`,
      }),
    );
    await before(page, 'sessionStorage.setItem("wechatLoginState", "mine")');

    await page.goto(`${phone.desk.url}/${LINE_12}&code=C1&state=mine`);
    await expect(page.locator('.from')).toHaveText(/人民广场/);
    expect(city.asked(busesFromPosition)[0]!.parameters).toMatchObject({
      LONGITUDE: '119.65',
      LATITUDE: '29.080000',
    });
    expect(city.asked(wechatPageConfig)).toHaveLength(1);
    await expect.poll(() => phone.stored('VENMARSESSION')).toMatch(/\S/);
    expect(decodeURI(page.url())).toBe(`${phone.desk.url}/${LINE_12}`);

    await page.goto(`${phone.desk.url}/${LINE_12}&code=C2&state=foreign`);
    await expect(page.locator('.from')).toHaveText(/人民广场/);
    expect(city.asked(wechatPageLogin)).toHaveLength(1);
  });

  test('who reports an error logs in as often as the city wants, types once, and is back at the line', async ({
    phone,
    page,
    city,
  }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    let codes = 0;
    await page.route('https://open.weixin.qq.com/**', (route) => {
      const asked = new URL(route.request().url()).searchParams;
      const location = `${asked.get('redirect_uri')}&code=C${++codes}&state=${asked.get('state')}`;
      // At first they want to think about it.
      return codes === 1
        ? route.fulfill({ body: 'WeChat' })
        : route.fulfill({ status: 302, headers: { location } });
    });
    const text = page.getByRole('textbox', { name: '请输入遇到的问题' });
    const report = async () => {
      await page.getByRole('radio', { name: '其他问题' }).tap();
      await page.getByRole('button', { name: '提交' }).tap();
    };

    await page.goto(`${phone.desk.url}/${LINE_12}`);
    await page.getByRole('button', { name: '纠错' }).tap();
    await expect(page.getByText('WeChat')).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL(/Line\.html/);

    city.fail(wechatPageLogin, { status: 500 }, { once: true });
    await page.getByRole('button', { name: '纠错' }).tap();
    await page.getByRole('button', { name: '重试' }).tap();
    await text.fill('末班车没来');
    city.fail(addLineFeedback, { status: 403 }, { once: true });
    await report();
    await expect.poll(() => city.asked(wechatPageLogin)).toHaveLength(3);
    await expect(text).toHaveValue('末班车没来');
    await report();
    await expect(page).toHaveURL(/Line\.html/);
    await expect(page.locator('.ends')).toBeVisible();
    expect(city.asked(addLineFeedback)).toHaveLength(2);
  });

  test('a report whose answer was lost can go out again', async ({ phone, page, city }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    await phone.open('index.html', { loggedIn: true });
    await page.goto(`${phone.desk.url}/bus-app/correction.html?SEGMENT_ID=12`);
    await page.getByRole('radio', { name: '其他问题' }).tap();
    await page.getByRole('textbox', { name: '请输入遇到的问题' }).fill('末班车没来');
    city.fail(addLineFeedback, { status: 500 }, { once: true });
    const submit = page.getByRole('button', { name: '提交' });
    await submit.tap();
    await expect(page.getByText(/暂时无法确认是否成功/)).toBeVisible();
    await expect(submit).toBeEnabled();
    page.on('dialog', (question) => question.accept());
    await submit.tap();
    await expect.poll(() => city.asked(addLineFeedback)).toHaveLength(2);
  });
});

test('in a browser the way back leads to the station that a way began at', async ({ phone, page }) => {
  await phone.openInBrowser('bus-app/siteDetails.html?NAME=人民广场&ID=1301');
  await page.getByRole('button', { name: '请输入目的站' }).click();
  await page.getByRole('textbox').fill('东门');
  await page.getByRole('button', { name: '东门', exact: true }).click();
  await expect(page).toHaveURL(/routePlan\.html/);
  await page.goBack();
  await expect(page).toHaveURL(/siteDetails\.html/);
  await expect(page.locator('bus-line-module').first()).toBeVisible();
});

test('in the older shell a line opens, and its pages go to the shell', async ({ phone, page }) => {
  await before(
    page,
    `window.opened = [];
    window.kq_navigation = {
      getCache: (answer) => answer(''), setCache() {},
      pushWindows: (address) => opened.push(address), presentWindow: (address) => opened.push(address),
    };`,
  );
  await page.route('**/bridge.js', (route) =>
    route.fulfill({
      contentType: 'text/javascript',
      body: 'document.dispatchEvent(new Event("deviceready"))',
    }),
  );
  await page.goto(`${phone.desk.url}/${LINE_12}`);
  await expect(page.locator('.from')).toHaveText(/铁路新村/);
  await page.getByRole('button', { name: '同站线路' }).dblclick();
  await page.getByRole('button', { name: '纠错' }).dblclick();
  expect(await page.evaluate('opened')).toEqual([
    expect.stringMatching(/^siteDetails\.html\?NAME=铁路新村&ID=/),
    '../city-app/login.html?backtoroot=1',
  ]);
});
