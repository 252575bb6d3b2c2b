import type { Page } from '@playwright/test';
import { busesFromPosition, wechatPageConfig, wechatPageLogin } from '../contract/bus';
import { expect, test, wechat } from './story';

const LINE_12 = 'bus-app/Line.html?BUS_DIRECTION=1&NAME=12&ID=1012';

/** Runs before the page's own scripts. */
const before = (page: Page, content: string) => page.addInitScript({ content });

test.describe('in WeChat', () => {
  test.use(wechat);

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
