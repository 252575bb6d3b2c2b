import { pathToFileURL } from 'node:url';
import { createServer } from 'vite';
import { messageList } from '../contract/messages';
import { timeText } from '../simulator/city/times';
import { expect, test } from './story';

test('a page says that the network is lost, and shows the user their own notices once it is back', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/notice.html', { loggedIn: true, scene: { online: false } });
  await phone.showsToast('网络好像开小差咯');
  expect(city.asked(messageList)).toEqual([]);

  phone.desk.isOnline = true;
  await phone.browserPage.reload();
  await expect(phone.top.getByText('3路、27路临时绕行')).toBeVisible();
});

test('beside the phone a tester opens pages, sees what they ask, sends messages and takes the network', async ({
  phone,
  page,
}) => {
  await phone.open('index3.html', { loggedIn: true });
  await page.getByLabel('Page').fill('city-app/notice.html');
  await page.getByText('Open page').click();
  await expect(phone.top.getByText('3路、27路临时绕行')).toBeVisible();
  await page.getByRole('list').getByText('/user/message/list').last().click();
  const details = page.getByText('"PAGE_INDEX": 1').filter({ visible: true });
  await expect(details).toBeVisible();
  await page.getByText('Open page').click();
  await expect(page.getByRole('list').getByText('/user/message/list')).toHaveCount(2);
  await expect(details).toBeVisible();

  await page.getByLabel('Push message').fill('末班车提前');
  await page.getByRole('button', { name: 'Push' }).click();
  await expect(phone.screen.getByRole('button', { name: '末班车提前' })).toBeVisible();

  await page.getByLabel('Network').uncheck();
  await expect.poll(() => phone.desk.isOnline).toBe(false);
  await page.reload();
  await expect(page.getByLabel('Network')).not.toBeChecked();
});

test('a page opens from a folder without a server', async ({ page }) => {
  const login = pathToFileURL(`${process.env.OUT_DIR || 'dist'}/city-app/login.html`).href;
  await page.goto(login);
  await expect(page.getByRole('button', { name: '登录', exact: true })).toBeVisible();
  // So does one that old links look for in the login page.
  await page.goto('about:blank');
  await page.goto(`${login}?x=1#newaddr:`);
  await expect(page.getByRole('button', { name: '保存', exact: true })).toBeVisible();
});

test('phone and city have one time, and at first it is noon', async ({ phone, city }) => {
  await phone.open('index3.html');
  const hour = () => phone.top.locator('body').evaluate(() => new Date().toLocaleString('sv').slice(0, 13));
  expect(await hour()).toMatch(/ 12$/);
  await phone.passTime(3 * 24 * 60);
  await expect.poll(hour).toBe(timeText(city.now()).slice(0, 13));
});

test.describe('far from the city', () => {
  test.use({ timezoneId: 'Pacific/Honolulu' });

  test('a user finds the trial open, and the order waiting for as long as the city says', async ({
    phone,
  }) => {
    await phone.open('trial-app/trial.html', { loggedIn: true });
    await expect(phone.top.locator('daily-module')).toContainText(/本次每日试还剩.*01:5\d:\d\d/s);

    await phone.restart('shop-app/orderlist.html?select=1&_sel=1', { loggedIn: true });
    await phone.top.getByText('晴雨伞').tap();
    await expect(phone.top.getByText(/^交易(2\d|30)分钟后自动关闭$/)).toBeVisible();
  });
});

test('a page works in a desktop browser beside the desk', async ({ phone, page }) => {
  const server = await createServer({
    cacheDir: 'node_modules/.vite/stories',
    server: { port: 0, proxy: { '/city-api': phone.desk.url } },
  });
  await server.listen();
  await page.goto(server.resolvedUrls!.local[0]!);
  await page.getByRole('link', { name: 'city-app/notice.html' }).click();
  await expect(page.getByText('3路、27路临时绕行')).toBeVisible({ timeout: 20_000 });
  await server.close();
});
