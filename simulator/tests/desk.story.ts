/*
 * Follows one notice page through two settings: the simulated phone, whose network goes and comes
 * back, and a desktop browser served by Vite's development server. Both get their data from the
 * same desk.
 */
import { createServer } from 'vite';
import { messageList } from '../../contract/messages';
import { expect, test } from './story';

test('a page says that the network is lost, and shows the user their own notices once it is back', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/notice.html', { loggedIn: true, scene: { online: false } });
  await expect(phone.toast).toHaveText('网络好像开小差咯');
  // While offline, no request for messages may have reached the city.
  expect(city.asked(messageList)).toEqual([]);

  phone.desk.isOnline = true;
  await phone.browserPage.reload();
  await expect(phone.top.getByText('3路、27路临时绕行')).toBeVisible();
});

test('a page works in a desktop browser beside the desk', async ({ phone, page }) => {
  // The build before the stories has left "production" here.
  process.env.NODE_ENV = 'development';
  // Port 0 takes any free port, the separate cache folder keeps apart from Vite's usual one, and
  // the proxy sends the page's city calls to the desk.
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
