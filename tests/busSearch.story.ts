import type { Page } from '@playwright/test';
import { searchBus } from '../contract/bus';
import { expect, type StoryPhone, test, wechat } from './story';

const SEARCH = 'bus-app/SearchCar.html';

const row = (phone: StoryPhone, name: string) => phone.top.getByRole('button', { name, exact: true });
const field = (phone: StoryPhone) => phone.top.getByRole('textbox');
const history = async (phone: StoryPhone) => JSON.parse((await phone.stored('searchData')) ?? '{}');

/** Types as a Chinese keyboard does: letters that become a word when the user picks it. */
async function spell(page: Page, letters: string): Promise<{ pick(word: string): Promise<unknown> }> {
  const keyboard = await page.context().newCDPSession(page);
  const end = letters.length;
  await keyboard.send('Input.imeSetComposition', { text: letters, selectionStart: end, selectionEnd: end });
  return { pick: (word) => keyboard.send('Input.insertText', { text: word }) };
}

test('who types one digit has the line with the next tap, and later without typing', async ({ phone }) => {
  await phone.open(SEARCH);
  await expect(phone.top.getByText('您可以搜索')).toBeVisible();
  await expect(field(phone)).toBeFocused();
  await phone.browserPage.keyboard.type('1');
  await row(phone, '12路').tap();
  await expect(phone.top.locator('.from')).toBeVisible();
  expect(await phone.lastAddress()).toBe('kqapp://open/bus-app/Line.html?BUS_DIRECTION=2&NAME=12路&ID=1012');

  await phone.open(SEARCH);
  await expect(phone.top.getByText('搜索历史')).toBeVisible();
  await row(phone, '12路').tap();
  await expect(phone.top.locator('.from')).toBeVisible();
  expect(Object.values(await history(phone))).toEqual([
    { url: 'Line.html?BUS_DIRECTION=2&NAME=12路&ID=1012', name: '12路', img_class: 'icon-bus' },
  ]);
});

test('suggestions stay until newer ones are there, and no late answer takes their place', async ({
  phone,
  city,
}) => {
  await phone.open(SEARCH);
  await field(phone).fill('火车站');
  await expect(row(phone, '火车站东广场')).toBeVisible();

  const answerLate = city.hold(searchBus, { once: true });
  await field(phone).fill('人民');
  await expect.poll(() => city.asked(searchBus).length).toBe(2);
  await expect(row(phone, '火车站东广场')).toBeVisible();
  await field(phone).fill('K8');
  await expect(row(phone, 'K8')).toBeVisible();
  answerLate();

  const answerLater = city.hold(searchBus, { once: true });
  await field(phone).fill('人民');
  await expect.poll(() => city.asked(searchBus).length).toBe(4);
  await phone.top.getByRole('button', { name: '清空' }).tap();
  await expect(phone.top.getByText('您可以搜索')).toBeVisible();
  answerLater();
  await phone.settled();
  await expect(phone.top.getByText('您可以搜索')).toBeVisible();
  await expect(row(phone, '人民广场')).toBeHidden();
});

test('a word that ends with the touch of a row leaves the row where it is', async ({ phone, city }) => {
  await phone.open(SEARCH);
  await expect(field(phone)).toBeFocused();
  await spell(phone.browserPage, '路口');
  const station = phone.top.getByRole('button', { name: /路口$/ }).first();
  const row = await station.elementHandle();
  await station.dispatchEvent('touchmove');
  await expect(field(phone)).not.toBeFocused();
  await phone.settled();
  expect(await row!.evaluate((button) => button.isConnected)).toBe(true);
  expect(city.asked(searchBus)).toHaveLength(1);
});

test('half a Chinese word does not empty the list', async ({ phone, city }) => {
  await phone.open(SEARCH);
  await expect(field(phone)).toBeFocused();
  const word = await spell(phone.browserPage, 'huoche');
  await expect.poll(() => city.asked(searchBus).length).toBe(1);
  await phone.settled();
  await expect(phone.top.getByText('您可以搜索')).toBeVisible();
  await word.pick('火车');
  await expect(row(phone, '火车站')).toBeVisible();
});

test('the search goes on when the network is back, at once with the search key', async ({ phone }) => {
  await phone.open(SEARCH);
  await expect(field(phone)).toBeFocused();
  phone.desk.isOnline = false;
  await field(phone).fill('1');
  await expect(phone.top.getByRole('alert')).toHaveText('网络好像开小差咯');
  await expect(phone.top.getByText('网络不佳，恢复后自动更新')).toBeVisible();
  phone.desk.isOnline = true;
  await field(phone).press('Enter');
  await expect(row(phone, '1路')).toBeVisible({ timeout: 1000 });
  await expect(phone.top.getByRole('alert')).toBeHidden();
  await expect(field(phone)).not.toBeFocused();

  phone.desk.isOnline = false;
  await field(phone).fill('2');
  await expect(phone.top.getByRole('alert')).toBeVisible();
  phone.desk.isOnline = true;
  await expect(row(phone, '2路')).toBeVisible();
});

test('the longer list grows page by page, and the page below opens what is chosen there', async ({
  phone,
  city,
}) => {
  await phone.open(SEARCH);
  await field(phone).fill('路');
  await row(phone, '查看更多车站').tap();
  await expect(row(phone, '北山路口')).toBeVisible();
  const rows = phone.top.locator('list-row');
  await expect(rows).toHaveCount(15);
  await rows.last().scrollIntoViewIfNeeded();
  await expect.poll(() => rows.count()).toBeGreaterThan(15);
  expect(city.asked(searchBus).slice(1, 3)).toMatchObject([
    { parameters: { IMPORT: '路', PAGE_INDEX: '1', PAGE_CAPACITY: '15' } },
    { parameters: { IMPORT: '路', PAGE_INDEX: '2', PAGE_CAPACITY: '15' } },
  ]);

  expect(await phone.asked('setRefreshFlag')).toContainEqual([true]);

  await phone.top.getByRole('button', { name: '清空' }).tap();
  await expect(rows).toHaveCount(0);
  await field(phone).fill('中心医院');
  await row(phone, '中心医院(新院)').tap();
  await expect.poll(() => phone.lastAddress()).toMatch(/siteDetails\.html\?NAME=中心医院\(新院\)&ID=\d+&/);
  expect(await phone.stored('SearchCar_search')).toBeNull();
  expect((await history(phone))[0].name).toBe('中心医院(新院)');
});

test('what is chosen above a page counts, though the phone has to load that anew', async ({ phone }) => {
  await phone.open(SEARCH);
  const loadsAnew = () =>
    phone.browserPage.evaluate(() => {
      const below = [...window.phone!.screen.querySelectorAll('phone-page')].at(-2)!;
      below.seeAgain = () => below.reload();
    });
  await field(phone).fill('路');
  await row(phone, '查看更多车站').tap();
  await expect(row(phone, '北山路口')).toBeVisible();
  await loadsAnew();
  await row(phone, '北山路口').tap();

  await row(phone, '请输入目的站').tap();
  await field(phone).fill('东湖公园');
  await expect(row(phone, '东湖公园')).toBeVisible();
  await loadsAnew();
  await row(phone, '东湖公园').tap();
  await expect
    .poll(() => phone.lastAddress())
    .toMatch(/routePlan\.html\?START_ADRESS=北山路口&.*&END_ADRESS=东湖公园&/);
});

test('a history is emptied only when the user confirms it', async ({ phone }) => {
  const line = { url: 'Line.html?BUS_DIRECTION=2&NAME=K8&ID=1108', name: 'K8', img_class: 'icon-bus' };
  await phone.open(SEARCH, {
    store: { history_versions: '1.0', searchData: JSON.stringify({ 0: line }) },
  });
  for (const answer of ['取消', '确定']) {
    await expect(row(phone, 'K8')).toBeVisible();
    await phone.top.getByRole('button', { name: '清空历史搜索' }).tap();
    await expect(phone.screen.getByText('您确认要清空搜索历史吗？')).toBeVisible();
    await phone.screen.getByRole('button', { name: answer, exact: true }).tap();
  }
  await expect(phone.top.getByText('您可以搜索')).toBeVisible();
  expect(await phone.stored('searchData')).toBeNull();
});

test('a place for home comes from the search or from where the user is', async ({ phone }) => {
  const home = {
    name: '',
    address: '回家',
    default: '回家',
    text: '设置家的位置',
    icon: { left_className: 'icon-myhome', right_className: '' },
    GOTO_URL: 'END_ADRESS=回家&END_LOACTION_LNG=&END_LOACTION_LAT',
  };
  const work = { ...home, default: '上班' };
  const start = () =>
    phone.open('bus-app/search.html?text=输入地点', {
      store: {
        history_versions: '1.0',
        user_address: JSON.stringify([home, work]),
        changeFegiuSDGIbkjd: JSON.stringify(home),
      },
    });
  const saved = async () => JSON.parse((await phone.stored('user_address'))!);

  await start();
  await field(phone).fill('东门');
  await row(phone, '东门').tap();
  await expect.poll(() => phone.stored('changeFegiuSDGIbkjd')).toBeNull();
  expect(await saved()).toEqual([
    {
      ...home,
      name: '回家',
      address: '东门',
      icon: { left_className: 'icon-myhome', right_className: 'iconfont icon-more' },
      GOTO_URL: expect.stringMatching(/^END_ADRESS=东门&END_LOACTION_LNG=119\.\d+&END_LOACTION_LAT=29\.\d+$/),
    },
    work,
  ]);

  await start();
  // Who does not want to wait for the phone types a name.
  const findPosition = await phone.hold('getCurrentPosition');
  await row(phone, '我的位置').tap();
  await field(phone).fill('东');
  await expect(row(phone, '东门')).toBeVisible();
  await findPosition();
  await phone.settled();
  await expect(row(phone, '东门')).toBeVisible();

  await row(phone, '我的位置').tap();
  await expect.poll(() => phone.stored('changeFegiuSDGIbkjd')).toBeNull();
  expect((await saved())[0].address).toBe('云台区人民路1号');
  expect(Object.keys(JSON.parse((await phone.stored('user_address_history'))!))).toEqual(['0', '1']);
});

test.describe('in WeChat', () => {
  test.use(wechat);

  test('the longer list leads to the station that was chosen there', async ({ phone, page }) => {
    await page.route('https://res.wx.qq.com/**', (route) => route.abort());
    await page.goto(`${phone.desk.url}/bus-app/wx_index.html`);
    await page.getByRole('textbox').fill('路');
    await page.getByRole('button', { name: '查看更多车站' }).tap();
    // Two quick taps go back no further than one.
    await page.getByRole('button', { name: '南环路口' }).dblclick();
    await expect(page).toHaveURL(/siteDetails\.html\?NAME=/);
    await page.goBack();
    await expect(page.getByText('搜索历史')).toBeVisible();
    await page.getByRole('button', { name: '南环路口' }).tap();
    await expect(page).toHaveURL(/siteDetails\.html\?NAME=/);
  });
});
