import { addLineFeedback, lineFeedbackTypes } from '../contract/bus';
import { FAVOURITE_LINES_KEY } from '../domain/bus/storeKeys';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { button, expect, test } from './story';

const HOME = '';
const LINE_12 = 'bus-app/Line.html?BUS_DIRECTION=1&NAME=12&ID=1012';
const CORRECTION = 'bus-app/correction.html?SEGMENT_ID=10121';

test('a line starred on its own page has its star at home and opens from the favourites', async ({
  phone,
}) => {
  await phone.open(LINE_12);
  await expect(phone.top.locator('.from')).toBeVisible();
  await button(phone, '收藏').tap();
  await phone.showsToast('收藏成功');

  await phone.open(HOME);
  const homeStar = phone.top.locator('kq-star-button[on]').first();
  await expect(homeStar).toHaveAttribute('label', '收藏12路');
  await expect(homeStar).toBeInViewport();
  await button(phone, '收藏').tap();
  await phone.top.locator('collection-view').getByText('铁路新村 - 中心医院(新院)').tap();
  await expect(phone.top.locator('.from')).toBeVisible();
  await button(phone, '收藏').tap();
  await phone.showsToast('取消收藏');

  await phone.goBack();
  await expect(phone.top.getByText('暂无线路收藏')).toBeVisible();
  await phone.goBack();
  await expect(phone.top.locator('city-bus-module section').first()).toBeVisible();
  await expect(homeStar).toBeHidden();
});

test('favourites stand the newest first; a star takes its line away, and the rest stays in place', async ({
  phone,
}) => {
  const favourites = Array.from({ length: 25 }, (_, index) => ({
    SUBROUTE_ID: index + 1,
    SUBROUTE_NAME: String(index + 1),
    BUS_START_STATION: '火车站',
    BUS_END_STATION: '东门',
    START_TIME: '--',
    END_TIME: '--',
    PRICE: '2.00',
    TYPE: 1,
    GOTO_URL: `Line.html?BUS_DIRECTION=1&NAME=${index + 1}&ID=${index + 1}`,
  }));
  await phone.open('bus-app/collection.html', {
    store: { history_versions: '1.0', [FAVOURITE_LINES_KEY]: JSON.stringify(favourites) },
  });
  const rows = phone.top.locator('bus-line-module');
  await expect(rows).toHaveCount(12);
  await expect(rows.first()).toContainText('25路');
  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(24);

  await button(phone, '收藏5路').tap();
  await phone.showsToast('取消收藏');
  await expect(rows.filter({ hasText: '5路' })).toHaveCount(2);
  await phone.top.getByText('4路', { exact: true }).tap();
  await expect(button(phone, '纠错')).toBeVisible();
  await phone.goBack();
  await expect(phone.top.getByText('4路', { exact: true })).toBeInViewport();

  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(24);
  await expect(rows.last()).toContainText('1路');
  await expect(phone.top.getByText('已显示全部')).toBeVisible();
});

test('a saved place gets a name of the user’s own, and keeps it when nothing is typed', async ({ phone }) => {
  await phone.open('bus-app/lineDetails.html');
  await button(phone, '添加地点').tap();
  await phone.top.getByRole('textbox').fill('体育中心');
  await button(phone, '体育中心').tap();

  const rename = async (place: string, name: string) => {
    await button(phone, `管理${place}`).tap();
    await button(phone, '自定义名称').tap();
    await expect(phone.top.getByRole('textbox', { name: '请输入自定义名称...' })).toBeFocused();
    await phone.browserPage.keyboard.type(name);
    await button(phone, '完成').tap();
  };
  await rename('体育中心', '健身房健身房健身房健身房');
  await rename('健身房健身房健身房健', '  ');
  await expect(button(phone, '健身房健身房健身房健 体育中心')).toBeVisible();
});

test('a wrong stop is reported with a photo', async ({ phone, city }) => {
  await phone.open(LINE_12, { loggedIn: true });
  await expect(phone.top.locator('.from')).toBeVisible();
  await button(phone, '纠错').tap();

  const type = phone.top.getByRole('radio', { name: '站点位置有误' });
  const submit = button(phone, '提交');
  await type.tap();
  await type.tap();
  await expect(submit).toBeDisabled();
  await type.tap();
  await submit.tap();
  await phone.showsToast('请输入遇到的问题');
  await phone.top.getByRole('textbox', { name: '请输入遇到的问题' }).fill('站牌已移到路口东侧');
  await phone.top.getByRole('textbox', { name: '手机号码' }).fill('1380000000');
  await submit.tap();
  await phone.showsToast('请输入正确的手机号码');
  await phone.top.getByRole('textbox', { name: '手机号码' }).fill('');

  const camera = button(phone, '添加照片');
  for (const photo of [1, 2, 3, 4]) {
    await camera.tap();
    await phone.screen.getByRole('checkbox', { name: `照片 ${photo}` }).tap();
    await phone.screen.getByRole('button', { name: '完成' }).tap();
    await expect(phone.top.getByAltText(`照片${photo}`)).toBeVisible();
  }
  await expect(camera).toBeHidden();
  for (const photo of [4, 3, 1]) await button(phone, `删除照片${photo}`).tap();
  await expect(camera).toBeVisible();

  await submit.tap();
  await phone.showsToast('提交成功');
  await expect(phone.top.locator('.from')).toBeVisible();
  const [report, ...more] = city.asked(addLineFeedback).map(({ parameters }) => parameters);
  expect(more).toEqual([]);
  expect(report).toEqual({
    SEGMENT_ID: 10121,
    TYPE_ID: '1',
    TYPE: '站点位置有误',
    CONTENT: '站牌已移到路口东侧',
    PIC_LIST: [expect.stringMatching(/^http:.*\/bus\/\d+_river\.jpg$/)],
  });
  const photo = new URL(report!.PIC_LIST![0]!).pathname;
  expect((await phone.browserPage.request.get(phone.desk.url + photo)).ok()).toBe(true);
});

test('a phone that refuses access to photos says so', async ({ phone }) => {
  await phone.open(CORRECTION, { loggedIn: true, scene: { photos: [] } });
  await button(phone, '添加照片').tap();
  await phone.showsToast('调起图片插件失败！');
  await expect(button(phone, '添加照片')).toBeVisible();
});

test('a report whose photo or text gets lost on the way stays as it was written', async ({ phone, city }) => {
  await phone.open(CORRECTION, { loggedIn: true, scene: { online: false, failingUploads: 1 } });
  await phone.showsToast('网络好像开小差咯');
  phone.desk.isOnline = true;
  await button(phone, '重试').tap();
  await phone.top.getByRole('radio', { name: '其他问题' }).tap();
  await phone.top.getByRole('textbox', { name: '请输入遇到的问题' }).fill('末班车没来');
  await button(phone, '添加照片').tap();
  await phone.screen.getByRole('checkbox', { name: '照片 1' }).tap();
  await phone.screen.getByRole('button', { name: '完成' }).tap();
  await button(phone, '提交').tap();
  await phone.showsToast('oss上传失败');
  expect(city.asked(addLineFeedback)).toEqual([]);

  await button(phone, '删除照片1').tap();
  city.fail(addLineFeedback, { status: 500 }, { once: true });
  await button(phone, '提交').tap();
  await phone.showsToast(/暂时无法确认是否成功/);
  await button(phone, '提交').tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await phone.showsToast('提交成功');
  expect(city.asked(addLineFeedback)[1]!.parameters).toEqual({
    SEGMENT_ID: 10121,
    TYPE_ID: '6',
    TYPE: '其他问题',
    CONTENT: '末班车没来',
  });
});

for (const { who, loggedIn = true, status, store } of [
  { who: 'is not logged in', loggedIn: false },
  { who: 'is refused', status: 403 },
  { who: 'has a session that has ended', store: { [SESSION_KEY]: 'ended' } },
]) {
  test(`who ${who} and closes the login is back at the line`, async ({ phone, city }) => {
    if (status) city.fail(lineFeedbackTypes, { status });
    await phone.open(LINE_12, { loggedIn, store });
    await phone.go('kqapp://open/bus-app/correction.html');
    await expect.poll(() => phone.lastAddress()).toContain('city-app/login.html');
    await expect(phone.top.locator('input').first()).toBeVisible();
    await phone.goBack();
    await expect(phone.top.locator('.from')).toBeVisible();
  });
}
