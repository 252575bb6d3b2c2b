import { planRoute } from '../contract/bus';
import { placeNamed, positionOf } from '../simulator/city/bus/places';
import { type MyPosition, positions } from '../simulator/phone/positions';
import { button, expect, type StoryPhone, test, wechat } from './story';

const START = 'bus-app/lineDetails.html';

const plansOf = (from: string, to: string) => {
  const [start, end] = [positionOf(placeNamed(from)), positionOf(placeNamed(to))];
  return (
    `bus-app/routePlan.html?START_ADRESS=${from}&START_LOACTION_LNG=${start.LONGITUDE}` +
    `&START_LOACTION_LAT=${start.LATITUDE}&END_ADRESS=${to}&END_LOACTION_LNG=${end.LONGITUDE}` +
    `&END_LOACTION_LAT=${end.LATITUDE}`
  );
};

const plan = ({ top }: StoryPhone, name: string | RegExp) => top.locator('plan-summary', { hasText: name });

/** The steps of the plan that is in sight. */
const shownSteps = ({ top }: StoryPhone) => top.locator('article:not([inert]) plan-steps');

async function choosePlace(phone: StoryPhone, field: string | RegExp, name: string): Promise<void> {
  await button(phone, field).tap();
  await phone.top.getByRole('textbox').fill(name);
  await button(phone, name).tap();
}

test('from here to a place: the plans, the steps of one, and the line that comes', async ({
  phone,
  city,
}) => {
  await phone.open(START);
  const search = phone.screen.getByRole('button', { name: '搜索', exact: true });
  await search.tap();
  await phone.showsToast('输入目的地');
  await choosePlace(phone, '输入目的地', '高铁南站');
  await expect(button(phone, '高铁南站')).toBeVisible();
  await search.tap();

  await expect(phone.screen.getByText('我的位置 → 高铁南站')).toBeVisible();
  await expect(plan(phone, /^\s*1路/)).toHaveText(/共7站·票价2元/);
  await phone.top.getByRole('tab', { name: '少站点' }).tap();
  await expect(plan(phone, /K8/).first()).toBeVisible();
  expect(city.asked(planRoute).map(({ parameters }) => parameters)).toMatchObject([
    { START_LONGITUDE: '119.65', START_LATITUDE: '29.08', QUERY_NUMBER: 5, LINE_TYPE: 1 },
    { LINE_TYPE: 2 },
  ]);

  await plan(phone, /^\s*1路/).tap();
  await expect(phone.top.getByRole('tab', { selected: true })).toHaveText('线路二');
  await button(phone, '1路 公交车').tap();
  await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
});

test('a way with a change shows where to get on, change and get off', async ({ phone }) => {
  await phone.open(plansOf('泓岭大学', '市政府'));
  await plan(phone, /2路\s*1路/).tap();
  const steps = shownSteps(phone);
  await expect(steps.locator('.stop')).toHaveText([
    /上\s*泓岭大学/,
    /下\s*人民广场/,
    /换\s*人民广场/,
    /下\s*市政府/,
  ]);
  await steps.getByText('6站').tap();
  await expect(steps.getByText('人民医院')).toBeVisible();

  await phone.top.getByRole('tab', { name: '线路一' }).tap();
  await expect(steps.getByText('K8 公交车')).toBeVisible();
  await phone.top.getByRole('tab', { name: '线路二' }).tap();
  await expect(steps.getByText('2路 公交车')).toBeVisible();
  await expect(steps.getByText('人民医院')).toBeHidden();
});

test('who comes back to the plans after a while finds them, with the buses of now', async ({
  phone,
  city,
}) => {
  const nextBuses = phone.top.locator('plan-summary .next').filter({ visible: true });
  await phone.open(plansOf('人民广场', '高铁南站'));
  await plan(phone, /^\s*1路/).tap();
  await button(phone, '1路 公交车').tap();
  await expect(phone.top.locator('.from')).toHaveText(/人民广场/);
  await phone.passTime(10);
  // The phone has needed the memory of the page below.
  await phone.reload(1);

  await phone.goBack();
  await expect(button(phone, '1路 公交车')).toBeVisible();
  await expect(nextBuses).toHaveCount(0);

  city.refuse(planRoute, '12', '系统繁忙', { once: true });
  await phone.goBack();
  await expect(plan(phone, /^\s*1路/)).toHaveText(/暂无车辆信息/);
  await expect.poll(() => city.asked(planRoute)).toHaveLength(2);
  await phone.settled();
  const answer = city.hold(planRoute);
  await plan(phone, /^\s*1路/).tap();
  await expect(button(phone, '1路 公交车')).toBeVisible();
  await phone.goBack();
  await expect(plan(phone, /^\s*1路/)).toHaveText(/暂无车辆信息/);
  answer();
  await expect(plan(phone, /^\s*1路/)).toHaveText(/距离|到站/);
});

test('a plan opens its own steps, whatever was planned above it', async ({ phone }) => {
  const planAbove = async () => {
    await phone.go(`kqapp://open/${plansOf('泓岭大学', '市政府')}`);
    await plan(phone, /2路\s*1路/).tap();
    await expect(shownSteps(phone)).toContainText('泓岭大学');
  };
  await phone.open(plansOf('人民广场', '高铁南站'));
  await expect(plan(phone, /^\s*1路/)).toBeVisible();
  await planAbove();
  for (const _ of [1, 2]) await phone.goBack();
  await plan(phone, /^\s*1路/).tap();
  await expect(shownSteps(phone)).toHaveText(/上\s*人民广场/);

  await planAbove();
  await phone.reload(2);
  for (const _ of [1, 2]) await phone.goBack();
  await expect(shownSteps(phone)).toHaveText(/上\s*人民广场/);
});

test('home is one tap away once it has a place, until it is deleted', async ({ phone }) => {
  await phone.open(START);
  await choosePlace(phone, /^回家/, '东湖花园');
  await button(phone, /^回家/).tap();
  await expect(phone.screen.getByText('我的位置 → 东湖花园')).toBeVisible();
  await expect(plan(phone, /2路/).first()).toBeVisible();
  await phone.screen.getByRole('button', { name: '返回' }).tap();

  await button(phone, '管理回家').tap();
  await button(phone, '自定义名称').tap();
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://pop/bus-app/add_search_name.html');
  expect(JSON.parse((await phone.stored('changeFegiuSDGIbkjd'))!)).toMatchObject({ address: '东湖花园' });

  await phone.open(START);
  await button(phone, '管理回家').tap();
  await button(phone, '删除地址').tap();
  await expect(button(phone, /回家.*设置家的位置/)).toBeVisible();
  await button(phone, /我的位置.*东湖花园/).tap();
  await expect(phone.screen.getByText('我的位置 → 东湖花园')).toBeVisible();
});

test('a way begins at a position that comes late', async ({ phone, page }) => {
  await page.clock.install();
  await phone.open('bus-app/SearchCar.html');
  const find = await phone.hold('getCurrentPosition');
  await phone.go(`kqapp://open/${START}`);
  await choosePlace(phone, '输入目的地', '高铁南站');
  await page.clock.fastForward(5000);
  await expect(button(phone, '我的位置 定位失败')).toBeVisible();
  await find();
  await phone.screen.getByRole('button', { name: '搜索', exact: true }).tap();
  await expect(phone.screen.getByText('我的位置 → 高铁南站')).toBeVisible();
});

test('a way planned earlier begins where the user is now', async ({ phone, city }) => {
  const square = positionOf(placeNamed('人民广场'));
  const way = {
    START_ADRESS: '我的位置',
    END_ADRESS: '人民广场',
    END_LOACTION_LNG: String(square.LONGITUDE),
    END_LOACTION_LAT: String(square.LATITUDE),
  };
  const store = { history_versions: '1.0', routePlanDate: JSON.stringify([way]) };
  const planAgain = async (position: MyPosition) => {
    await phone.open(START, { store, scene: { position } });
    await button(phone, /我的位置.*人民广场/).tap();
  };
  await planAgain(positions[0]!);
  await phone.showsToast('起终点不能完全相同');

  await planAgain(positions[1]!);
  await expect.poll(() => city.asked(planRoute).length).toBe(1);
  expect(city.asked(planRoute)[0]!.parameters).toMatchObject({
    START_LONGITUDE: String(positions[1]!.longitude),
  });
  expect(JSON.parse((await phone.stored('routePlanDate'))!)).toEqual([way]);
});

test('the plans come when the network is back; some ways have none', async ({ phone }) => {
  await phone.open(plansOf('人民广场', '高铁南站'), { scene: { online: false } });
  await expect(phone.top.getByText('网络不佳，恢复后自动更新')).toBeVisible();
  phone.desk.isOnline = true;
  await expect(plan(phone, /1路/).first()).toBeVisible();

  await phone.open(plansOf('云岫山南门', '开发区管委会'));
  await expect(phone.top.getByText('没有适合换乘的路线')).toBeVisible();
});

test('in a desktop browser both ends come from the search', async ({ phone, page }) => {
  await phone.openInBrowser(START);
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  for (const [field, place] of [
    ['我的位置 定位失败', '人民广场'],
    ['输入目的地', '高铁南站'],
  ] as const) {
    await tap(field);
    await page.getByRole('textbox').fill(place);
    await tap(place);
  }
  await tap('交换起点和终点');
  await tap('搜索');
  await expect(page).toHaveTitle('高铁南站 → 人民广场');
  await expect(page.locator('plan-summary').first()).toHaveText(/K8|1路/);

  // The way back leads past what was chosen.
  const chosen = page.getByRole('tab', { selected: true });
  await page.getByRole('tab', { name: '少站点' }).tap();
  await page.locator('plan-summary').first().tap();
  await page.getByRole('tab', { name: '线路二' }).tap();
  await expect(chosen).toHaveText('线路二');
  await page
    .locator('article:not([inert])')
    .getByRole('button', { name: /公交车$/ })
    .first()
    .tap();
  await expect(page).toHaveURL(/Line\.html/);
  await page.goBack();
  await expect(chosen).toHaveText('线路二');
  await page.goBack();
  await expect(chosen).toHaveText('少站点');
});

test.describe('in WeChat', () => {
  test.use(wechat);

  test('the second tab is still there after a search', async ({ phone, page }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    await page.goto(`${phone.desk.url}/bus-app/wx_index.html`);
    await page.getByRole('tab', { name: '线路规划' }).tap();
    await page.getByRole('button', { name: '交换起点和终点' }).tap();
    await page.getByRole('button', { name: '输入起点' }).tap();
    await page.getByRole('textbox').fill('高铁南站');
    await page.getByRole('button', { name: '高铁南站', exact: true }).tap();
    await expect(page.getByRole('tab', { selected: true })).toHaveText('线路规划');
    await expect(page.getByRole('button', { name: '高铁南站' })).toBeVisible();
  });
});
