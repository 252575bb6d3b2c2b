import { addAddress, addressList, updateAddress } from '../contract/addresses';
import { wang } from '../simulator/city/Residents';
import { button, expect, field, type StoryPhone, test } from './story';

const CHOICE = 'city-app/addrlist.html?biz=addrchoose';

const saveItem = (phone: StoryPhone) =>
  phone.screen.getByRole('button', { name: '保存', exact: true }).first();

async function pickArea(phone: StoryPhone): Promise<void> {
  await button(phone, /地区/).tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
}

test('a new address is written down once, and the list below shows it', async ({ phone, city }) => {
  await phone.open(CHOICE, { loggedIn: true });
  await button(phone, '新增收货地址').tap();
  await field(phone, '姓名').fill(' 林小满 ');
  await field(phone, '电话').fill('13812345678');
  await field(phone, '详细地址').fill('花园路1号');
  await button(phone, '保存').tap();
  await phone.showsToast('请选择所在地区！');

  await pickArea(phone);
  await button(phone, '保存').dblclick();
  await expect(button(phone, /^林小满/)).toBeVisible();
  expect(city.asked(addAddress).map(({ parameters }) => parameters)).toMatchObject([
    { NAME: '林小满', PHONE: '13812345678', DETAIL_ADDR: '花园路1号', IS_DEFAULT: '0' },
  ]);
});

test('above a new address nobody hears that the list below did not come', async ({ phone, city }) => {
  const answer = city.hold(addressList, { once: true });
  city.fail(addressList, { status: 500 }, { once: true });
  await phone.open(CHOICE, { loggedIn: true });
  await button(phone, '新增收货地址').tap();
  await field(phone, '姓名').fill('林小满');
  const failure = () => phone.browserPage.waitForResponse((response) => response.status() === 500);
  const first = failure();
  answer();
  await first;
  city.fail(addressList, { status: 500 }, { once: true });
  await Promise.all([failure(), phone.reload(1)]);
  await saveItem(phone).tap();
  await phone.showsToast(/电话/);
  expect(await phone.asked('showShortBottom')).toHaveLength(1);
});

test('an address that is edited keeps its area and stays the default, until it is deleted', async ({
  phone,
  city,
}) => {
  await phone.open(CHOICE, { loggedIn: true });
  await button(phone, '编辑').first().tap();
  await field(phone, '姓名').fill('王满满');
  await saveItem(phone).tap();
  await expect(button(phone, /^王满满/)).toBeVisible();
  expect(city.asked(updateAddress)[0]?.parameters).toMatchObject({ AREA_CODE: '980102', IS_DEFAULT: '1' });

  await button(phone, '编辑').first().tap();
  await button(phone, '删除地址').tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(button(phone, /^王满满/)).toBeHidden();
});

test('an address that was deleted elsewhere can be saved as a new one, and deleting it again is no fault', async ({
  phone,
  city,
}) => {
  const user = city.residents.withPhone(wang.phone)!;
  await phone.open(CHOICE, { loggedIn: true });
  await button(phone, '编辑').first().tap();
  user.addresses.shift();
  await saveItem(phone).tap();
  await expect(button(phone, '删除地址')).toBeHidden();
  await saveItem(phone).tap();
  await phone.showsToast('地址保存成功');
  expect(user.addresses.map(({ NAME }) => NAME)).toEqual(['王建国（爸爸）', wang.nickname]);

  await button(phone, '编辑').first().tap();
  user.addresses = [];
  await button(phone, '删除地址').tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(phone.top.getByText('还没有收货地址')).toBeVisible();
});

test('the form of the login page takes any phone number, and keeps the default address unless told', async ({
  phone,
  city,
}) => {
  await phone.open('city-app/login.html#newaddr:', { loggedIn: true });
  await expect(phone.screen.getByText('新增收货地址')).toBeVisible();
  await saveItem(phone).tap();
  await phone.showsToast('请选择所在地区！');
  await pickArea(phone);
  await field(phone, '收件人').fill('林'.repeat(16));
  await saveItem(phone).tap();
  await phone.showsToast('收件人不得超过15字');
  await field(phone, '收件人').fill('林');
  await field(phone, '手机号码').fill('0571-87654321');
  await field(phone, '详细地址').fill('花园路1号');
  await saveItem(phone).dblclick();
  await phone.showsToast('地址添加成功！');
  expect(city.asked(addAddress).map(({ parameters }) => parameters)).toMatchObject([
    { NAME: '林', PHONE: '0571-87654321', IS_DEFAULT: '0' },
  ]);

  const [address] = city.residents
    .withPhone(wang.phone)!
    .addresses.filter(({ IS_DEFAULT }) => !Number(IS_DEFAULT));
  const store = { lpckkgcj445vcsopkn: JSON.stringify(address) };
  await phone.restart('city-app/login.html#editaddr:', { loggedIn: true, store });
  await field(phone, '收件人').fill('');
  await button(phone, '保存并设为默认地址').tap();
  await phone.showsToast('收件人不能为空');
  await field(phone, '收件人').fill('王');
  await saveItem(phone).tap();
  await expect.poll(() => city.asked(updateAddress)).toHaveLength(1);
  await phone.restart('city-app/login.html#editaddr:', { loggedIn: true, store });
  await button(phone, '保存并设为默认地址').tap();
  await expect.poll(() => city.asked(updateAddress)).toHaveLength(2);
  expect(city.asked(updateAddress).map(({ parameters }) => parameters.IS_DEFAULT)).toEqual(['0', '1']);
});

test('who wants to edit an address without saying which chooses it first', async ({ phone }) => {
  await phone.open('city-app/login.html#editaddr:', { loggedIn: true });
  await button(phone, /^王小满/).tap();
  await expect(field(phone, '姓名')).toHaveValue('王小满');
});

test('who has no address yet can add one, also after the list has failed', async ({ phone, city }) => {
  city.answer(addressList, () => ({ COUNT: 0, LIST: [] }));
  await phone.open('city-app/addrlist.html', { loggedIn: true });
  await expect(phone.top.getByText('还没有收货地址')).toBeVisible();
  await expect(button(phone, '新增收货地址')).toBeVisible();
});
