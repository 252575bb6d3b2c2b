import { linesOfStation } from '../contract/bus';
import { placeNamed, positionOf } from '../simulator/city/bus/places';
import { expect, type StoryPhone, test } from './story';

const square = placeNamed('人民广场');
const { LONGITUDE, LATITUDE } = positionOf(square);
const STATION =
  `bus-app/siteDetails.html?NAME=${square.name}&ID=${square.number}1` +
  `&START_LOACTION_LNG=${LONGITUDE}&START_LOACTION_LAT=${LATITUDE}`;

const goTo = async ({ top }: StoryPhone, name: string) => {
  await top.getByRole('button', { name: '请输入目的站' }).tap();
  await top.getByRole('textbox').fill(name);
  await top.getByRole('button', { name, exact: true }).tap();
};

test('a station shows the direction that the user saw last, and leads to another station', async ({
  phone,
}) => {
  await phone.open(STATION, { store: { SUBROUTE_DIRECTION_1012: '2' } });
  await expect(phone.top.getByText('中心医院(新院) - 铁路新村')).toBeInViewport();
  await expect(phone.top.getByText('铁路新村 - 中心医院(新院)')).not.toBeInViewport();

  const line12 = phone.top.locator('bus-line-module').filter({ hasText: '中心医院(新院) - 铁路新村' });
  await line12.getByRole('button', { name: '12路换向' }).tap();
  await expect(phone.top.getByText('铁路新村 - 中心医院(新院)')).toBeInViewport({ ratio: 1 });
  await expect.poll(() => phone.stored('SUBROUTE_DIRECTION_1012')).toBe('1');

  await goTo(phone, '人民广场');
  await phone.showsToast('起终点不能完全相同');

  await goTo(phone, '东湖公园');
  await expect
    .poll(() => phone.lastAddress())
    .toMatch(
      /routePlan\.html\?START_ADRESS=人民广场&START_LOACTION_LNG=119.65&.*&END_ADRESS=东湖公园&END_LOACTION_LNG=119/,
    );
});

test('without a position the lines are there too', async ({ phone, city }) => {
  await phone.open(STATION, { scene: { gps: false } });
  await expect(phone.top.getByText('12路').first()).toBeVisible();
  expect(city.asked(linesOfStation)[0]!.parameters).toMatchObject({
    LONGITUDE: '',
    LATITUDE: '',
    PAGE_INDEX: 1,
  });
});

test('a station opened without reception fills as soon as there is some', async ({ phone }) => {
  const offline = phone.top.getByText('网络不佳，恢复后自动更新').filter({ visible: true });
  await phone.open(STATION, { scene: { online: false } });
  await expect(offline).toHaveCount(1);
  phone.desk.isOnline = true;
  await expect(phone.top.getByText('12路').first()).toBeVisible();

  // Who comes back without reception hears that this is old news, and sees no bus that was there then.
  await phone.top.getByRole('button', { name: '请输入目的站' }).tap();
  await expect(phone.top.getByRole('textbox')).toBeVisible();
  await phone.passTime(10);
  phone.desk.isOnline = false;
  await phone.goBack();
  await expect(phone.top.getByText('12路').first()).toBeVisible();
  await expect(phone.top.locator('.next.far')).toHaveCount(0);
  await expect(offline).toHaveCount(1);
  phone.desk.isOnline = true;
  await expect(offline).toHaveCount(0);
  await expect(phone.top.locator('.next.far').first()).toBeVisible();
});
