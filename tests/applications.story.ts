import {
  applicationFee,
  applyForCard,
  applyForVirtualCard,
  cancelVirtualCardApplication,
  payApplication,
  reportLoss,
} from '../contract/applications';
import { SESSION_KEY } from '../framework/runtime/store/session';
import { holders } from '../simulator/city/cards/holders';
import { wang } from '../simulator/city/Residents';
import { button, choose, expect, field, type StoryPhone, test } from './story';

const FORM = 'buscard-app/cardapply.html';
const CARDS = 'buscard-app/cardinfo.html';
const ID_NUMBER = '11010519491231002x';

const shownPhoto = (phone: StoryPhone, name: string) => button(phone, name).locator('img');
const send = (phone: StoryPhone) => button(phone, /^提交/);

async function expectWord(phone: StoryPhone, text: string): Promise<void> {
  await phone.showsToast(text);
}

/** Taps a cell and chooses one of the phone's photos for it. */
async function givePhoto(phone: StoryPhone, cell: string, photo = 0): Promise<void> {
  await button(phone, cell).tap();
  await phone.screen.getByRole('checkbox').nth(photo).tap();
  await phone.screen.getByRole('button', { name: '完成' }).tap();
}

/** Fills in who applies for a card of plastic. */
async function fillPerson(phone: StoryPhone): Promise<void> {
  await field(phone, '真实姓名').fill(' 林晓岚 ');
  await field(phone, '手机号码').fill('13800138000');
  await field(phone, '身份证号').fill(ID_NUMBER);
}

/** Opens the form for an ordinary card, and fills it in. */
async function openFilled(phone: StoryPhone): Promise<void> {
  await phone.open(FORM, { loggedIn: true, store: { cardType: '0' } });
  await fillPerson(phone);
  await field(phone, '邮寄地址').fill('柳岸路8号');
  await givePhoto(phone, '点击上传身份证');
  await expectWord(phone, '身份证上传成功！');
}

async function logIn(phone: StoryPhone, { phone: number }: { phone: string }): Promise<void> {
  await field(phone, '请输入手机号码').fill(number);
  await field(phone, '请输入密码').fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
}

test("an elder's card is applied for and paid once, and on its way some days later", async ({
  phone,
  city,
}) => {
  await phone.open('buscard-app/cardcenter.html', { loggedIn: true, scene: { payment: 'paid' } });
  await button(phone, /^老人C卡办理/).tap();
  await expect(phone.screen.getByRole('heading', { name: 'C卡(老人卡)办理' })).toBeVisible();
  await send(phone).tap();
  await expectWord(phone, '请输入您的姓名');
  await expect(field(phone, '真实姓名')).toBeFocused();
  await fillPerson(phone);
  await field(phone, '邮寄地址').fill('柳岸路8号'.repeat(13));
  await send(phone).tap();
  await expectWord(phone, '邮寄地址内容不得多于60个字符');
  await field(phone, '邮寄地址').fill('柳岸路8号');
  await givePhoto(phone, '点击上传身份证');
  await expectWord(phone, '身份证上传成功！');
  await givePhoto(phone, '点击上传一寸照');
  await expectWord(phone, '一寸照上传成功！');
  await send(phone).tap();
  await expectWord(phone, '请上传您的《老年优待证》');
  await givePhoto(phone, '点击上传《老人优待证》');
  await expectWord(phone, '老人优待证上传成功！');
  await expect(phone.top.locator('.price')).toHaveText('18元');
  await choose(phone, '周边(12元)');
  await choose(phone, '租赁(200元)');
  await expect(phone.top.locator('.price')).toHaveText('222元');
  await send(phone).dblclick();

  await expect(button(phone, '确认支付')).toBeVisible();
  await expect(phone.top.getByText('222.00元')).toBeVisible();
  // Who looks at the form once more and sends it again pays the same application.
  await phone.goBack();
  await send(phone).tap();
  await button(phone, '确认支付').tap();
  await expectWord(phone, '请选择支付方式');
  await choose(phone, '微信');
  await button(phone, '确认支付').dblclick();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(city.asked(payApplication)).toHaveLength(1);
  expect(city.asked(applyForCard).map(({ parameters }) => parameters)).toEqual([
    expect.objectContaining({ REAL_NAME: '林晓岚', ID_CARD_NUMBER: ID_NUMBER.toUpperCase() }),
  ]);

  await phone.screen.getByRole('button', { name: '完成' }).tap();
  await expect.poll(() => phone.pages()).toEqual([expect.stringContaining('buscard-app/cardcenter.html')]);
  await button(phone, '办卡记录').tap();
  const record = phone.top.locator('card-record-cell').filter({ hasText: '222.00元' });
  await expect(record).toContainText('已支付');
  await record.tap();
  await expect(phone.top.getByText('收卡地址')).toBeVisible();
  await phone.passTime(4 * 24 * 60);
  await phone.goBack();
  await expect(record).toContainText('已发货');
});

test('a card that costs nothing is applied for once, and its record says how it stands', async ({
  phone,
  city,
}) => {
  await phone.open('buscard-app/cardcenter.html', { loggedIn: true, store: { cardType: '3' } });
  await phone.go(`kqapp://open/${FORM}`);
  await fillPerson(phone);
  await field(phone, '邮寄地址').fill('柳岸路8号');
  await givePhoto(phone, '点击上传身份证');
  await givePhoto(phone, '点击上传一寸照');
  await expectWord(phone, '一寸照上传成功！');
  await expect(phone.top.locator('.price')).toHaveText('0元');
  city.lose(applyForCard, { once: true });
  await send(phone).tap();
  await expect(phone.top.getByText('已支付')).toBeVisible();
  expect(city.asked(applyForCard)).toHaveLength(1);
  await phone.goBack();
  await expect.poll(() => phone.pages()).toEqual([expect.stringContaining('buscard-app/cardcenter.html')]);
});

test('an application that needs no payment, not even a number, leads to the records', async ({
  phone,
  city,
}) => {
  await openFilled(phone);
  city.answer(applyForCard, {} as never);
  await send(phone).tap();
  await expect(phone.top.locator('card-record-cell').first()).toBeVisible();
});

test('what is sent is what is on the screen, also when a second photo does not arrive', async ({
  phone,
  city,
}) => {
  await phone.open(FORM, { loggedIn: true, store: { cardType: '0' } });
  await fillPerson(phone);
  await field(phone, '邮寄地址').fill('柳岸路8号');
  await givePhoto(phone, '点击上传身份证', 1);
  await expectWord(phone, '身份证上传成功！');
  const first = await shownPhoto(phone, '身份证').getAttribute('src');

  await phone.browserPage.evaluate(() => {
    window.phone!.scene = { ...window.phone!.scene, failingUploads: 1 };
  });
  const arrive = await phone.hold('uploadFiles');
  await givePhoto(phone, '身份证', 2);
  await expect(shownPhoto(phone, '身份证')).not.toHaveAttribute('src', first!);
  await send(phone).tap();
  await expectWord(phone, '照片正在上传，请稍候');
  await arrive();
  await expectWord(phone, '图片上传失败！');
  await expect(shownPhoto(phone, '身份证')).toHaveAttribute('src', first!);

  // The session ends under the form: after the login everything is still there.
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await send(phone).tap();
  await logIn(phone, wang);
  await expect(field(phone, '身份证号')).toHaveValue(ID_NUMBER);
  await send(phone).tap();
  await expect(button(phone, '确认支付')).toBeVisible();
  const sent = new URL(city.asked(applyForCard).at(-1)!.parameters.ID_CARD_PHOTO);
  const read = async (path: string) => (await phone.browserPage.request.get(phone.desk.url + path)).body();
  expect(await read(sent.pathname)).toEqual(await read(first!));
});

test('an application is made once, however often its answer is lost', async ({ phone, city }) => {
  await openFilled(phone);
  // Another application for such a card waits for its money already.
  city.fail(applyForCard, 'nothing', { once: true });
  await send(phone).tap();
  await expectWord(phone, '网络好像开小差咯');

  city.lose(applyForCard);
  await send(phone).tap();
  await expect(button(phone, '确认支付')).toBeVisible();
  expect(await phone.stored('applyRecordId')).not.toBe('3001');
  expect(city.asked(applyForCard)).toHaveLength(2);
});

test('when the phone does not say whether it has paid, the city does', async ({ phone, city }) => {
  // The phone was paying for another card when the app was closed.
  const other = { page: '/buscard-app/cardpay.html', orderId: '3000', payment: 'WXPAY', time: new Date() };
  const store = { applyRecordId: '3001', purchaseUnderWay: JSON.stringify(other) };
  city.fail(applicationFee, { text: '{"RSPCD":"000000","RSPMSG":"succeed","BODY":{}}' }, { once: true });
  await phone.open('buscard-app/cardpay.html', { loggedIn: true, store, scene: { payment: 'refused' } });
  // Nobody pays what the city does not name.
  await button(phone, '重试').tap();
  await expect(phone.top.getByText('78.00元')).toBeVisible();
  await choose(phone, '支付宝');
  await button(phone, '确认支付').tap();
  await expectWord(phone, '支付失败');
  await phone.browserPage.evaluate(() => {
    window.phone!.scene = { ...window.phone!.scene, payment: 'unanswered' };
  });
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(city.asked(payApplication)).toHaveLength(2);
});

test('a lost card is reported once, without its number', async ({ phone, city }) => {
  await phone.open(FORM, { loggedIn: true, store: { cardType: '-1' } });
  await fillPerson(phone);
  await choose(phone, '忘记卡类型');
  await send(phone).dblclick();
  await expect(phone.top.getByRole('heading', { name: '提交成功' })).toBeVisible();
  expect(city.asked(reportLoss).map(({ parameters }) => parameters)).toEqual([
    {
      REAL_NAME: '林晓岚',
      PHONE_NO: '13800138000',
      ID_CARD_NUMBER: ID_NUMBER.toUpperCase(),
      CARD_TYPE: -1,
      RENT_BIKE: 0,
      POSTAGE: 0,
      SCHOOL_LEVEL: 1,
    },
  ]);
  await phone.screen.getByRole('button', { name: '完成' }).tap();
  await expect(button(phone, '挂失记录')).toBeVisible();
});

test('who was refused a card in the phone applies again, and may change their mind, though answers are lost', async ({
  phone,
  city,
}) => {
  await phone.open(CARDS);
  await button(phone, '登录').tap();
  await logIn(phone, holders.refused);
  await button(phone, '查看申领进度').tap();
  await expect(phone.top.getByText('身份证照片不清晰，请重新上传')).toBeVisible();
  expect(await phone.stored('oqzqztxm87738pi')).toBeNull();

  await button(phone, '重新申请').tap();
  await field(phone, '姓名').fill('何静');
  await field(phone, '手机号').fill(holders.refused.phone);
  await field(phone, '身份证号').fill('110105194912310021');
  await send(phone).tap();
  await expectWord(phone, '身份证号格式不正确');
  await field(phone, '身份证号').fill(ID_NUMBER);
  await send(phone).tap();
  await expectWord(phone, '请上传身份证照片');
  await givePhoto(phone, '上传身份证照片');
  await expectWord(phone, '身份证照片上传成功！');
  city.fail(applyForVirtualCard, 'nothing', { once: true });
  await send(phone).tap();
  await expectWord(phone, '网络好像开小差咯');
  city.lose(applyForVirtualCard);
  await send(phone).dblclick();
  await expect(phone.top.getByText('恭喜您的个人认证信息已提交成功！')).toBeVisible();
  expect(city.asked(applyForVirtualCard)).toHaveLength(2);

  await phone.goBack();
  await expect(phone.top.getByRole('heading', { name: '申请审核中' })).toBeVisible();
  await button(phone, '取消申请').tap();
  await phone.screen.getByRole('button', { name: '暂不取消' }).tap();
  await button(phone, '取消申请').tap();
  city.lose(cancelVirtualCardApplication);
  await phone.screen.getByRole('button', { name: '确定取消' }).tap();
  await expectWord(phone, '取消成功');
  await expect.poll(() => phone.pages()).toHaveLength(1);
  expect(city.asked(cancelVirtualCardApplication)).toHaveLength(1);
});
