import { busesFromStation, type LineBody, queryLine } from '../contract/bus';
import { expect, test } from './story';

const LINE_12 = 'bus-app/Line.html?BUS_DIRECTION=1&NAME=12&ID=1012';

test('somebody at a stop sees when the bus comes, looks from another stop, and turns round', async ({
  phone,
  city,
}) => {
  await phone.open(LINE_12);
  const { top } = phone;
  await expect(phone.screen.getByText('12路', { exact: true })).toBeVisible();
  await expect(top.locator('.from')).toHaveText(/人民广场/);
  await expect(top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  await expect(top.getByText('票价：全程 2.00 元')).toBeVisible();

  await top.getByRole('button', { name: /站 滨江花园/ }).tap();
  await expect(top.locator('.from')).toHaveText(/滨江花园/);
  await expect.poll(() => city.asked(busesFromStation).length).toBeGreaterThan(0);
  await expect(top.locator('.metres').last()).toHaveText(/^约\d+m$/);

  await top.getByRole('button', { name: '换向' }).tap();
  await expect(top.locator('.ends')).toHaveText('中心医院(新院)→铁路新村');
  await expect(top.locator('.from')).toHaveText(/人民广场/);
  expect(await phone.stored('SUBROUTE_DIRECTION_1012')).toBe('2');
});

test('a position that comes late still counts', async ({ phone, page }) => {
  await page.clock.install();
  await phone.open('bus-app/lineDetails.html');
  const find = await phone.hold('getCurrentPosition');
  await phone.go(`kqapp://open/${LINE_12}`);
  await expect(phone.top.getByRole('button', { name: '换向' })).toBeVisible();
  await page.clock.fastForward(5000);
  await expect(phone.top.locator('.from')).toHaveText(/铁路新村/);
  await find();
  await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
});

for (const [name, fare] of [
  ['大学城环线', '票价：全程 1.00 元'],
  // The city tells no price.
  ['高新区接驳专线', ''],
] as const) {
  test(`${name} runs one way only, and is found all the same`, async ({ phone }) => {
    await phone.open('bus-app/SearchCar.html');
    await phone.top.getByRole('textbox').fill(name);
    await phone.top.getByRole('button', { name, exact: true }).tap();
    await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站|等待/);
    await expect(phone.top.locator('.hours span')).toHaveText(['首 06:30', '末 21:30', fare]);
    expect(await phone.asked('showShortBottom')).toEqual([]);
  });
}

test('who asks again while the city is silent sees a line that runs one way only, and the way back that came late', async ({
  phone,
  city,
}) => {
  const askAgain = async (count: number) => {
    await expect.poll(() => city.asked(queryLine)).toHaveLength(count);
    await expect(async () => {
      await phone.top.getByRole('button', { name: '刷新' }).tap();
      expect(city.asked(queryLine)).toHaveLength(count + 1);
    }).toPass();
  };
  const answer = city.hold(queryLine);
  await phone.open('bus-app/Line.html?BUS_DIRECTION=2&NAME=大学城环线&ID=1203');
  await askAgain(1);
  answer();
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站|等待/);
  expect(await phone.asked('showShortBottom')).toEqual([]);

  await phone.open(LINE_12);
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  const begun = city.asked(queryLine).length;
  city.fail(queryLine, 'nothing');
  const fail = city.hold(queryLine, { once: true });
  await phone.top.getByRole('button', { name: '换向' }).tap();
  await expect.poll(() => city.asked(queryLine)).toHaveLength(begun + 1);
  city.forgetScenes();
  const late = city.hold(queryLine, { once: true });
  await askAgain(begun + 1);
  city.fail(queryLine, 'nothing');
  fail();
  await expect(phone.top.locator('.ends')).toHaveText('铁路新村→中心医院(新院)');
  late();
  await expect(phone.top.locator('.ends')).toHaveText('中心医院(新院)→铁路新村');
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  const looks = city.asked(busesFromStation).length;
  await expect.poll(() => city.asked(busesFromStation).length).toBeGreaterThan(looks);
  await expect(phone.top.locator('.ends')).toHaveText('中心医院(新院)→铁路新村');
});

test('a line is starred, read about, and left for the lines at its stop', async ({ phone }) => {
  await phone.open(LINE_12);
  const star = phone.top.getByRole('button', { name: '收藏' });
  await star.tap();
  await phone.showsToast('收藏成功');
  await expect(star).toHaveAttribute('aria-pressed', 'true');

  await phone.top.getByText('12路部分站点临时调整').tap();
  await expect(phone.top.getByText('滨江花园站暂停停靠')).toBeVisible();
  await phone.screen.getByRole('button', { name: '返回' }).tap();

  await phone.top.getByRole('button', { name: '同站线路' }).tap();
  await expect(phone.screen.getByText('人民广场', { exact: true })).toBeVisible();
  await expect(phone.top.getByRole('button', { name: '收藏12路' }).first()).toHaveAttribute(
    'aria-pressed',
    'true',
  );
});

test('without reception the line of the last visit is there', async ({ phone }) => {
  await phone.open(LINE_12);
  await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
  await phone.open(LINE_12, { scene: { online: false } });
  await expect(phone.top.getByRole('button', { name: /站 人民广场/ })).toBeVisible();
  await phone.showsToast('网络好像开小差咯');
  await expect(phone.top.getByText('网络不佳，恢复后自动更新')).toBeVisible();
});

test('a line opened without reception shows as soon as there is some', async ({ phone }) => {
  await phone.open(LINE_12, { scene: { online: false } });
  await phone.showsToast('网络好像开小差咯');
  phone.desk.isOnline = true;
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
});

test('a bus that was there ten minutes ago is not shown as if it were there', async ({ phone, city }) => {
  await phone.open(LINE_12);
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  await phone.top.getByRole('button', { name: '同站线路' }).tap();
  await expect(phone.top.getByRole('button', { name: '请输入目的站' })).toBeVisible();
  await phone.passTime(10);
  const answer = city.hold(busesFromStation);
  await phone.goBack();
  await expect(phone.top.locator('.buses')).toHaveText('正在刷新···');
  answer();
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);

  // After a short visit nothing is asked yet, and nothing says so.
  await phone.top.getByRole('button', { name: '同站线路' }).tap();
  await expect(phone.top.getByRole('button', { name: '请输入目的站' })).toBeVisible();
  await phone.goBack();
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  await expect(phone.top.getByText('正在刷新···')).toHaveCount(0);
});

test('a way back that is not to be had leaves the line as it was', async ({ phone, city }) => {
  await phone.open(LINE_12);
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  const turnRoundInVain = async (why: string) => {
    await phone.top.getByRole('button', { name: '换向' }).tap();
    await phone.showsToast(why);
    await expect(phone.top.locator('.ends')).toHaveText('铁路新村→中心医院(新院)');
    await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
  };
  city.refuse(queryLine, 'BUS100001', '');
  await turnRoundInVain('没有找到这条线路');
  city.answer(queryLine, { BUS_STATIONS: [] } as unknown as LineBody);
  await turnRoundInVain('没有找到这个方向的线路');
});

test('until the way back is there, nobody stars or reports the way there instead', async ({
  phone,
  city,
}) => {
  await phone.open(LINE_12);
  await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
  const answer = city.hold(queryLine);
  await phone.top.getByRole('button', { name: '换向' }).tap();
  await expect(phone.top.locator('.ends')).toHaveText('中心医院(新院)→铁路新村');
  const star = phone.top.getByRole('button', { name: '收藏' });
  await expect(star).toBeDisabled();
  await expect(phone.top.getByRole('button', { name: '纠错' })).toBeDisabled();
  answer();
  await star.tap();
  await phone.showsToast('收藏成功');
  expect(await phone.stored('fegiuSDGIbkjd')).toContain('"TYPE":2');
});

test('a line shows its own notice, whatever lines were opened from it', async ({ phone }) => {
  await phone.open(LINE_12);
  await expect(phone.top.getByText('12路部分站点临时调整')).toBeVisible();
  await phone.go('kqapp://open/bus-app/Line.html?NAME=K8&ID=1108');
  await phone.top.getByText('K8路加密班次').tap();
  await expect(phone.top.getByText('每10分钟一班')).toBeVisible();
  for (const _ of [1, 2]) await phone.goBack();
  await phone.top.getByText('12路部分站点临时调整').tap();
  await expect(phone.top.getByText('滨江花园站暂停停靠')).toBeVisible();
});

test('a notice that has ended since the last visit goes', async ({ phone }) => {
  const line9 = 'bus-app/Line.html?BUS_DIRECTION=1&NAME=9&ID=1009';
  const notice = phone.top.getByText('9路早市期间绕行');
  await phone.open(line9);
  await expect(notice).toBeVisible();
  await phone.passTime(150);
  await phone.open(line9);
  await expect(phone.top.locator('.buses')).toHaveText(/\d\s*站|进站|到站/);
  await expect(notice).toBeHidden();
});

test('the ad that floats over a line is closed for the day, on all lines', async ({ phone }) => {
  const floating = phone.top.locator('.floating');
  await phone.open(LINE_12);
  await floating.getByRole('button', { name: '关闭广告' }).tap();
  await expect(floating).toBeHidden();
  await phone.open('bus-app/Line.html?BUS_DIRECTION=1&NAME=K8&ID=1108');
  await expect(phone.top.locator('.banner')).toBeVisible();
  await expect(floating).toBeHidden();
});

test('in a desktop browser the same pages lead to one another', async ({ phone, page }) => {
  await phone.openInBrowser(LINE_12);
  await expect(page.locator('.from')).toHaveText(/铁路新村/);
  await page.getByRole('button', { name: '收藏' }).click();
  await expect(page.getByRole('status').filter({ hasText: '收藏成功' })).toBeVisible();

  // Who turns round and looks from another stop finds both again.
  const turned = '中心医院(新院)→铁路新村';
  await page.getByRole('button', { name: '换向' }).click();
  await expect(page.locator('.from')).toHaveText(/中心医院/);
  await page.getByRole('button', { name: /站 滨江花园/ }).click();
  await page.getByRole('button', { name: '同站线路' }).click();
  await page.goBack();
  await expect(page.locator('.ends')).toHaveText(turned);
  await expect(page.locator('.from')).toHaveText(/滨江花园/);

  await page.getByRole('button', { name: '同站线路' }).click();
  await page.getByText('铁路新村 - 中心医院(新院)').click();
  await expect(page).toHaveURL(/Line\.html\?.*STOP_ID=/);
  await page.goBack();
  await expect(page.getByRole('button', { name: '收藏12路' }).first()).toHaveAttribute(
    'aria-pressed',
    'true',
  );
});
