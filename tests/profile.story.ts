import { changeIcon, updateUser } from '../contract/account';
import { pointTaskDone } from '../contract/points';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { chen, wang } from '../simulator/city/Residents';
import { button, expect, type StoryPhone, test } from './story';

const MY = 'city-app/my.html?_tv=false';
/** The row with the user's picture, name and number. */
const ME = new RegExp(wang.nickname!);

const back = (phone: StoryPhone) => phone.screen.getByRole('button', { name: '返回' }).last().tap();

/** Chooses the first photo of the phone as the user's picture. */
async function choosePicture(phone: StoryPhone): Promise<void> {
  await button(phone, '点击修改头像').tap();
  await phone.screen.getByRole('checkbox').first().tap();
  await phone.screen.getByRole('button', { name: '完成' }).tap();
}

test('a new name and a new picture are seen on "my" at once, and earn beans', async ({ phone, city }) => {
  await phone.open('', { loggedIn: true });
  await phone.screen.getByRole('tab').last().tap();
  await button(phone, ME).tap();
  await choosePicture(phone);
  await phone.showsToast('头像更新成功');
  await phone.top.getByRole('button', { name: '关闭' }).tap();

  await button(phone, /^昵称/).tap();
  const name = phone.top.getByRole('textbox', { name: '昵称' });
  await expect(name).toHaveValue(wang.nickname!);
  await name.fill('');
  await button(phone, '保存').tap();
  await phone.showsToast('请输入昵称');
  await name.fill(' 阿满 ');
  await button(phone, '保存').dblclick();
  await phone.top.getByRole('button', { name: '关闭' }).tap();
  await expect(button(phone, '昵称 阿满')).toBeVisible();

  await back(phone);
  await expect(button(phone, /^阿满/)).toBeVisible();
  const [{ ICON }] = city.asked(changeIcon).map(({ parameters }) => parameters) as [{ ICON: string }];
  await expect(phone.top.locator('cache-image[loaded] img')).toHaveAttribute('src', ICON);
  expect(city.asked(updateUser).map(({ parameters }) => parameters)).toEqual([{ NICK_NAME: '阿满' }]);
  expect(city.asked(pointTaskDone)).toHaveLength(2);
});

test('sex and birthday', async ({ phone, city }) => {
  await phone.open('city-app/personalinfo.html', { loggedIn: true });
  await button(phone, '性别 女').tap();
  await phone.screen.getByRole('button', { name: '取消' }).tap();
  await button(phone, '性别 女').tap();
  await phone.screen.getByRole('button', { name: '男' }).tap();
  await phone.showsToast('性别更新成功');

  const birthday = phone.top.getByLabel('生日');
  city.refuse(updateUser, '300001', '请稍后再试');
  await birthday.fill('1970-01-01');
  await phone.showsToast('请稍后再试');
  city.forgetScenes();
  await birthday.fill('2999-01-01');
  await phone.showsToast('小主,你穿越了吧~');
  await expect(birthday).toHaveValue(wang.birthday!);
  await birthday.fill('');
  await phone.showsToast('生日更新成功');
  expect(city.asked(updateUser).map(({ parameters }) => parameters)).toEqual([
    { SEX: 1 },
    { BIRTHDAY: '1970-01-01' },
    { BIRTHDAY: '' },
  ]);
});

test('who only looks at their birthday keeps it, however the city writes it', async ({ phone, city }) => {
  const user = city.residents.withPhone(wang.phone)!;
  await phone.open('city-app/personalinfo.html');
  for (const [birthday, shown] of [
    ['1992/5/21', '1992-05-21'],
    ['0000-00-00', ''],
    ['壬申年四月十九', ''],
    ['1992-05-21 00:00:00', '1992-05-21'],
  ] as const) {
    user.birthday = birthday;
    await phone.restart('city-app/personalinfo.html', { loggedIn: true });
    await phone.top.getByLabel('生日').focus();
    await phone.top.getByLabel('生日').blur();
    await phone.settled();
    expect(city.asked(updateUser), birthday).toEqual([]);
    await expect(phone.top.getByLabel('生日')).toHaveValue(shown);
  }
  await phone.top.getByLabel('生日').fill('2999-01-01');
  await phone.showsToast('小主,你穿越了吧~');
  await expect(phone.top.getByLabel('生日')).toHaveValue('1992-05-21');
});

test('an iPhone sends a birthday when its picker closes, and none that nobody chose', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/personalinfo.html', { loggedIn: chen, scene: { agent: 'iphone' } });
  const birthday = phone.top.getByLabel('生日');
  const today = await birthday.evaluate(() => new Date().toLocaleDateString('sv'));
  await birthday.fill(today);
  await birthday.blur();
  await expect(birthday).toHaveValue('');
  for (const day of [today, '1992-05-20', '1992-05-21']) await birthday.fill(day);
  await birthday.blur();
  await phone.showsToast('生日更新成功');
  expect(city.asked(updateUser).map(({ parameters }) => parameters)).toEqual([{ BIRTHDAY: '1992-05-21' }]);
});

test('a picture that does not arrive changes nothing; one that nobody chose is no failure', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/personalinfo.html', { loggedIn: true, scene: { failingUploads: 1 } });
  await button(phone, '点击修改头像').tap();
  await phone.screen.getByRole('button', { name: '取消' }).tap();
  await expect(button(phone, '点击修改头像')).toBeEnabled();
  expect(await phone.asked('showShortBottom')).toEqual([]);
  await choosePicture(phone);
  await phone.showsToast('图片上传失败！');
  expect(city.asked(changeIcon)).toEqual([]);
});

test('who is not logged in is led there by what is theirs, and calls the service without', async ({
  phone,
}) => {
  await phone.open(MY);
  await button(phone, /^客服/).tap();
  await expect(phone.screen.getByText('拨打电话')).toBeVisible();
  await phone.screen.getByRole('button', { name: '好' }).tap();

  await button(phone, '我的公交IC卡').tap();
  await phone.top.getByRole('textbox', { name: '请输入手机号码' }).fill(wang.phone);
  await phone.top.getByRole('textbox', { name: '请输入密码' }).fill('abc123');
  await button(phone, /^登录/).tap();
  await expect(button(phone, ME)).toBeVisible();
  await button(phone, '我的公交IC卡').dblclick();
  await expect(phone.screen.getByText('公交卡充值')).toBeVisible();
  expect(await phone.asked('openCardRecharge')).toEqual([['U100001', await phone.stored(SESSION_KEY)]]);
});

test('a session that dies under a change leads to the login', async ({ phone, city }) => {
  await phone.open(MY, { loggedIn: true });
  await button(phone, ME).tap();
  await expect(button(phone, '性别 女')).toBeVisible();
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await button(phone, '性别 女').tap();
  await phone.screen.getByRole('button', { name: '男' }).tap();
  await expect(phone.top.getByRole('textbox', { name: '请输入密码' })).toBeVisible();
  await phone.goBack();
  await expect(button(phone, '登录')).toBeVisible();
});
