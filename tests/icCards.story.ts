import { bindIcCard, cardApplication, unbindIcCard } from '../contract/cards';
import { drag } from './drag';
import { button, expect, field, type StoryPhone, test } from './story';

const LIST = 'city-app/iccard.html';
const DETAIL = 'buscard-app/carddetail.html';

const card = (phone: StoryPhone, number: string) =>
  phone.top.locator('x-slide-bar').filter({ hasText: number });

/** Swipes the card to the left, taps what that uncovers, and answers the phone's question. */
async function unbind(phone: StoryPhone, number: string, answer: '确定' | '取消'): Promise<void> {
  await drag(phone.browserPage, card(phone, number), -120, 0);
  await card(phone, number).getByRole('button', { name: '解绑' }).tap();
  await phone.screen.getByRole('button', { name: answer }).tap();
}

test('who binds a card finds it in the list, and is rid of it after a swipe and a question', async ({
  phone,
  city,
}) => {
  await phone.open(LIST, { loggedIn: true });
  await expect(phone.top.locator('ic-card-module')).toHaveCount(3);
  await button(phone, '添加新卡').tap();

  await button(phone, '提交绑定').tap();
  await phone.showsToast('请输入您的姓名');
  await field(phone, '请输入您的姓名').fill('林晓岚');
  await phone.top.getByRole('tab', { name: '公交卡绑定' }).tap();
  await field(phone, '请输入IC卡号').fill('980001000');
  await button(phone, '提交绑定').tap();
  await phone.showsToast('请输入10位IC卡卡号');
  await phone.top.getByRole('tab', { name: '姓名绑定' }).tap();
  await expect(field(phone, '请输入您的姓名')).toHaveValue('林晓岚');
  await field(phone, '请输入IC卡号').fill(' 9800010004 ');
  await button(phone, '提交绑定').dblclick();
  await phone.showsToast('绑定成功！');
  expect(city.asked(bindIcCard).map(({ parameters }) => parameters)).toEqual([
    { REAL_NAME: '林晓岚', CARD_NO: '9800010004' },
  ]);
  await expect(phone.top.getByText('恭喜您完成新手任务：绑定公交卡')).toBeVisible();
  await button(phone, '关闭').tap();

  await expect(card(phone, '9800010004')).toContainText('岚澈卡');
  await unbind(phone, '9800010004', '取消');
  await expect(card(phone, '9800010004').getByRole('button', { name: '解绑' })).not.toBeInViewport();
  expect(city.asked(unbindIcCard)).toHaveLength(0);
  await unbind(phone, '9800010004', '确定');
  await phone.showsToast('解绑成功');
  await expect(phone.top.locator('ic-card-module')).toHaveCount(3);
  await expect(card(phone, '9800010004')).toHaveCount(0);
});

test('after an unbinding without an answer the city’s list tells what became of it', async ({
  phone,
  city,
}) => {
  await phone.open(LIST, { loggedIn: true });
  await expect(card(phone, '9800010001')).toContainText('余额：42.50');
  city.fail(unbindIcCard, 'nothing', { once: true });
  await unbind(phone, '9800010001', '确定');
  await phone.showsToast('网络好像开小差咯');
  await expect(phone.top.locator('ic-card-module')).toHaveCount(3);

  city.lose(unbindIcCard);
  await unbind(phone, '9800010001', '确定');
  await phone.showsToast('解绑成功');
  await expect(phone.top.locator('ic-card-module')).toHaveCount(2);
});

test('an application is as the city knows it whenever it is seen, and can be paid while it is unpaid', async ({
  phone,
  city,
}) => {
  const detail = phone.top.locator('application-detail');
  const record = { APPLY_RECORD_ID: '3001', CARD_TYPE: '1', DEPOSIT: 20, ADDR: '柳岸路8号<img src=x>' };
  city.answer(cardApplication, { ...record, APPLY_STATE: -1, FAIL_REASON: '照片不清晰' } as never);
  await phone.open(DETAIL, { loggedIn: true, store: { recordNo: '3001' } });
  await expect(detail).toContainText(/学生B卡.*开卡失败.*照片不清晰.*20\.00元.*柳岸路8号<img src=x>/s);
  await expect(button(phone, '去支付')).toHaveCount(0);

  await phone.go('kqapp://open/city-app/notice.html');
  await expect(phone.top.locator('notice-cell').first()).toBeVisible();
  city.answer(cardApplication, { ...record, APPLY_STATE: '0' } as never);
  await phone.goBack();
  await expect(detail).toContainText('未支付');
  await expect(detail).not.toContainText('失败原因');
  await button(phone, '去支付').tap();
  await expect.poll(() => phone.lastAddress()).toContain('kqapp://open/buscard-app/cardpay.html');
  expect(await phone.stored('applyRecordId')).toBe('3001');
});

test('without a record number the detail asks nothing', async ({ phone, city }) => {
  await phone.open(DETAIL, { loggedIn: true });
  await expect(phone.top.getByText('暂无内容')).toBeVisible();
  expect(city.asked(cardApplication)).toHaveLength(0);
});

test('the card centre leads to an application once the user has logged in', async ({ phone }) => {
  await phone.open('buscard-app/cardcenter.html');
  await phone.top.getByText('敬请期待').tap();
  await phone.top.getByRole('button', { name: '挂失补办业务' }).tap();
  await expect(field(phone, '请输入手机号码')).toBeVisible();
  expect(await phone.stored('cardType')).toBeNull();
  expect(await phone.addresses()).toHaveLength(1);

  await phone.open('buscard-app/cardcenter.html', { loggedIn: true });
  await phone.top.getByRole('button', { name: '挂失补办业务' }).tap();
  await expect(phone.screen.getByRole('heading', { name: '挂失办理' })).toBeVisible();
});
