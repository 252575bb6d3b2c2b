import { applyForRefund, modifyRefund, refundDetail, refundProcess, returnGoods } from '../contract/refunds';
import { wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { button, expect, type StoryPhone, test } from './story';

const DAY = 24 * 60;

const head = (phone: StoryPhone) => phone.top.locator('order-state-module');

/** Opens the page of the order that two things came with, both of which can go back. */
async function openOrder(phone: StoryPhone, scene: Partial<Scene> = {}) {
  const { orders } = phone.desk.city.residents.withPhone(wang.phone)!;
  const { id } = orders.find(({ goods }) => goods.some(({ name }) => name.startsWith('脐橙')))!;
  const store = { orderiddkljfja08: id, slkfjlasjordertype114: '1', aslfkjnewjlskutype245: '0' };
  await phone.open('shop-app/orderdetail.html', { loggedIn: true, store, scene });
  await expect(button(phone, '申请售后')).toHaveCount(2);
}

async function choose(phone: StoryPhone, label: string, option: string) {
  await phone.top.getByRole('button', { name: label }).tap();
  await phone.top.getByRole('radio', { name: option }).tap();
  await expect(phone.top.getByRole('radio', { name: option })).toBeHidden();
}

async function addPhoto(phone: StoryPhone) {
  await button(phone, '添加照片').tap();
  await phone.screen.getByRole('checkbox', { name: '照片 5' }).tap();
  await phone.screen.getByRole('button', { name: '完成' }).tap();
}

/** The city's clock goes on, and the user opens the refund's page again. */
async function waitDays(phone: StoryPhone, days: number) {
  await phone.passTime(days * DAY + 1);
  await phone.goBack();
  await phone.go('kqapp://open/shop-app/refunddetail.html');
}

test('one of two things goes back with a photo, and every moment says whose turn it is', async ({
  phone,
  city,
}) => {
  await openOrder(phone);
  await button(phone, '申请售后').first().tap();
  const send = button(phone, '提交申请');
  await send.tap();
  await phone.showsToast('请选择申请服务');
  await phone.top.getByRole('radio', { name: '退货退款' }).tap();
  await send.tap();
  await phone.showsToast('请选择退款原因');
  await choose(phone, '退款原因', '质量问题');
  await addPhoto(phone);
  await expect(phone.top.getByAltText('照片1')).toBeVisible();
  const answer = city.hold(applyForRefund);
  await send.dblclick();
  await send.tap({ force: true });
  answer();
  await expect(phone.top.getByText('提交成功')).toBeVisible();
  expect(city.asked(applyForRefund).map(({ parameters }) => parameters)).toEqual([
    expect.objectContaining({
      REFUND_TYPE: 2,
      REASON: '质量问题',
      PICS: [expect.stringMatching(/^http.*jpg$/)],
    }),
  ]);

  // The form is done with: the way back leads past it.
  await button(phone, '返回订单列表').tap();
  await expect(phone.screen.getByRole('heading', { name: '我的订单' })).toBeVisible();
  await phone.goBack();
  await expect(button(phone, '申请售后')).toHaveCount(1);
  await button(phone, '退款中').tap();
  await expect(head(phone)).toContainText('等待卖家处理');
  await waitDays(phone, 1);
  await expect(head(phone)).toContainText('请寄回商品');
  await expect(head(phone)).toContainText('仓储路9号');

  await button(phone, '退货').tap();
  await button(phone, '确认退货').tap();
  await phone.showsToast('选择物流');
  await choose(phone, '物流公司', '青澜物流');
  await phone.top.getByRole('textbox', { name: '物流单号' }).fill(' QL123456 ');
  await addPhoto(phone);
  await button(phone, '确认退货').dblclick();
  await expect(head(phone)).toContainText('等待卖家收货');
  expect(city.asked(returnGoods).map(({ parameters }) => parameters)).toEqual([
    expect.objectContaining({ COMPANY_ID: 'QLWL', LOGISTICS_NO: 'QL123456', PICS: [expect.any(String)] }),
  ]);
  await expect(button(phone, '查看物流')).toBeVisible();
  await waitDays(phone, 2);
  await expect(head(phone)).toContainText('等待退款');
  await waitDays(phone, 1);
  await expect(head(phone)).toContainText('退款成功');
});

test('an amount is changed within what was paid, and the application is withdrawn', async ({
  phone,
  city,
}) => {
  await phone.open('shop-app/refundlist.html', { loggedIn: true });
  city.answer(refundDetail, {} as never, { once: true });
  // There are no steps to tell.
  city.answer(refundProcess, { STATE: 1, OP: [10, 11], LIST: null } as never);
  await phone.top.getByRole('button', { name: /拼图/ }).tap();
  await expect(phone.top.getByText('加载失败')).toBeVisible();
  const tellProcess = city.hold(refundProcess);
  await button(phone, '重试').tap();
  await expect(phone.top.getByText('￥58.00')).toBeVisible();
  tellProcess();
  await button(phone, '修改申请').tap();
  const amount = phone.top.getByRole('textbox', { name: '退款金额' });
  await expect(amount).toHaveValue('58');
  await amount.fill('58.01');
  await button(phone, '确认修改').tap();
  await phone.showsToast('退款金额不得超过实付款');
  await amount.fill('20.5');
  await button(phone, '确认修改').dblclick();
  await expect(phone.top.getByText('￥20.50')).toBeVisible();
  expect(city.asked(modifyRefund)).toHaveLength(1);

  await button(phone, '撤销申请').tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await expect(phone.top.getByRole('button', { name: /拼图/ })).toContainText('关闭退款');
});

test('a photo that gets lost stops the form, and the seller says what is missing', async ({
  phone,
  city,
}) => {
  await openOrder(phone, { failingUploads: 1 });
  await button(phone, '申请售后').last().tap();
  await phone.top.getByRole('radio', { name: '仅退款' }).tap();
  await choose(phone, '退款原因', '其他');
  const upload = await phone.hold('uploadFiles');
  await addPhoto(phone);
  await expect(phone.top.getByRole('status', { name: '正在上传照片' })).toBeVisible();
  await button(phone, '提交申请').tap();
  await upload();
  await phone.showsToast('图片上传失败！');
  await expect(button(phone, '提交申请')).toBeEnabled();
  expect(city.asked(applyForRefund)).toEqual([]);

  await button(phone, '提交申请').tap();
  await expect(phone.top.getByText('提交成功')).toBeVisible();
  city.fail(refundProcess, { status: 500 });
  await phone.go('kqapp://open/shop-app/refunddetail.html');
  await expect(phone.top.getByText('退款编号')).toBeVisible();
  city.fail(refundDetail, { status: 500 });
  await button(phone, '重试').tap();
  await phone.settled();
  city.forgetScenes();
  await button(phone, '重试').tap();
  await expect(head(phone)).toContainText('等待卖家处理');
  await waitDays(phone, 1);
  await expect(head(phone)).toContainText('只退款请上传照片说明');
  await expect(button(phone, '修改申请')).toBeVisible();
});
