import { closeOrder, OrderState, orderDetail, orderList, payOrder, receiveOrder } from '../contract/orders';
import { PayMode } from '../contract/payTypes';
import { wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { button, expect, type StoryPhone, tab, test } from './story';

const LIST = 'shop-app/orderlist.html';

const open = (phone: StoryPhone, address: string, scene: Partial<Scene> = {}) =>
  phone.open(address, { loggedIn: true, scene });
const cell = (phone: StoryPhone, goods: string) =>
  phone.top.locator('order-list-order-module', { hasText: goods });
const answer = (phone: StoryPhone, name: string) => phone.screen.getByRole('button', { name }).tap();
const choose = (phone: StoryPhone, name: string) => phone.screen.getByRole('option', { name }).tap();
const orderOf = (phone: StoryPhone, goods: string) =>
  phone.desk.city.residents
    .withPhone(wang.phone)!
    .orders.findLast(({ goods: all }) => all.some(({ name }) => name.startsWith(goods)))!;

test('who thinks better of an order cancels it, and deletes it from its own page', async ({
  phone,
  city,
}) => {
  await open(phone, `${LIST}?select=1&_sel=1`);
  const order = cell(phone, '晴雨伞');
  await order.getByRole('button', { name: '取消订单' }).tap();
  await answer(phone, '取消');
  expect(city.asked(closeOrder)).toEqual([]);
  await order.getByRole('button', { name: '取消订单' }).tap();
  await answer(phone, '确定');
  await expect(order).toHaveCount(0);

  await tab(phone, '全部').tap();
  await expect(order).toContainText('交易关闭');
  await order.getByText('晴雨伞').tap();
  await expect(phone.top.getByRole('heading', { name: '交易关闭' })).toBeVisible();
  // Who does not call after all goes on at once.
  await button(phone, '电话客服').tap();
  await answer(phone, '好');
  await button(phone, '删除订单').tap();
  await answer(phone, '确定');
  await expect(order).toHaveCount(0);
  await expect(cell(phone, '双肩包').first()).toBeVisible();
});

test('an order that was just cancelled cannot be cancelled again while the city says how it stands', async ({
  phone,
  city,
}) => {
  await open(phone, LIST);
  const order = cell(phone, '晴雨伞');
  const cancel = order.getByRole('button', { name: '取消订单' });
  const tell = city.hold(orderDetail);
  await cancel.tap();
  await answer(phone, '确定');
  await expect.poll(() => city.asked(orderDetail)).toHaveLength(1);
  await expect(cancel).toBeDisabled();
  // Nor does anything else begin unseen.
  const other = cell(phone, '线路图丝巾').getByRole('button', { name: '确认收货' });
  await other.tap();
  await expect(other).toBeDisabled();
  tell();
  await expect(order).toContainText('交易关闭');
  await expect(other).toBeEnabled();
  await expect(phone.screen.getByRole('dialog')).toHaveCount(0);
});

test('who pays and hears nothing learns that the order is paid, and pays it once', async ({
  phone,
  city,
}) => {
  await open(phone, LIST, { payment: 'unanswered' });
  const order = cell(phone, '晴雨伞');
  const pay = order.getByRole('button', { name: '付款' });
  city.fail(payOrder, 'nothing', { once: true });
  await pay.tap();
  await choose(phone, '支付宝');
  await phone.showsToast(/网络/);
  await expect(order).toContainText('等待支付');

  await pay.tap();
  await choose(phone, '支付宝');
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(orderOf(phone, '晴雨伞')).toMatchObject({ payment: 'ALIPAY' });
  await phone.goBack();
  await expect(order).toContainText('等待卖家发货');
  await expect(pay).toHaveCount(0);
});

for (const place of ['list', 'page']) {
  test(`an order that is paid from its ${place} is not cancelled when the phone loads that anew`, async ({
    phone,
    city,
  }) => {
    await open(phone, LIST, { payment: 'paid' });
    if (place === 'page') await cell(phone, '晴雨伞').getByText('晴雨伞').tap();
    const pays = await phone.hold('doPayment');
    await button(phone, place === 'page' ? '立即付款' : '付款')
      .first()
      .tap();
    await choose(phone, '支付宝');
    await expect.poll(() => phone.asked('doPayment')).toHaveLength(1);
    await phone.reload();
    const waits = phone.top.getByRole('heading', { name: '正在确认付款' });
    await expect(waits).toBeVisible();

    await phone.goBack();
    await button(phone, '取消订单').first().tap();
    await expect(waits).toBeVisible();
    expect(city.asked(closeOrder)).toEqual([]);
    await pays();
    await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  });
}

test('an order that costs beans is paid with beans, and only by who means it', async ({ phone, city }) => {
  await open(phone, `${LIST}?select=1&_sel=1`);
  const user = city.residents.withPhone(wang.phone)!;
  const order = orderOf(phone, '晴雨伞');
  order.form.payMode = PayMode.beans;
  user.beans.move({ title: '签到', time: city.now(), amount: order.fee });
  const before = user.beans.balance;
  await phone.pullDown();
  await expect(cell(phone, '晴雨伞')).toContainText(`合计：${order.fee}试豆`);
  for (const name of ['取消', '确定']) {
    await button(phone, '付款').tap();
    await expect(phone.screen.getByText(`试豆支付：${order.fee}试豆`)).toBeVisible();
    await answer(phone, name);
  }
  await expect(phone.top.locator('.amount')).toHaveText(`${order.fee}试豆`);
  expect(user.beans.balance).toBe(before - order.fee);
  expect(city.asked(payOrder)).toHaveLength(1);
});

test('who has too little on the staff card reads where other ways to pay are, and only they are led there', async ({
  phone,
  city,
}) => {
  orderOf(phone, '晴雨伞').form.isForStaff = true;
  await open(phone, `${LIST}?select=1&_sel=1`, { payment: 'paid' });
  const askForCard = async () => {
    await button(phone, '付款').tap();
    await expect(phone.screen.getByRole('dialog')).toContainText('员工卡支付：￥');
  };
  await askForCard();
  await phone.browserPage.evaluate(() => window.phone!.screen.cancelQuestions());
  await expect(button(phone, '付款')).toBeEnabled();
  expect(await phone.asked('showOptionPicker')).toEqual([]);

  await askForCard();
  await answer(phone, '确定');
  await phone.showsToast('员工卡无法使用');
  expect(city.asked(payOrder)).toHaveLength(1);
  await askForCard();
  await answer(phone, '其他方式');
  await choose(phone, '支付宝');
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
});

test('without a way to pay nothing is asked; a payment that is cancelled leaves the order as it was', async ({
  phone,
  city,
}) => {
  await open(phone, LIST, { payments: [], payment: 'refused' });
  await cell(phone, '晴雨伞').getByText('晴雨伞').tap();
  const answerPhone = await phone.hold('getPaymentSupportList');
  for (const isAnswered of [false, true]) {
    if (isAnswered) await answerPhone();
    await button(phone, '立即付款').tap();
    await phone.showsToast('没有可用的支付方式');
  }
  await phone.browserPage.evaluate(() => {
    window.phone!.scene.payments = ['WXPAY'];
  });
  expect(city.asked(payOrder)).toEqual([]);
  await button(phone, '立即付款').tap();
  await choose(phone, '微信');
  await phone.showsToast('支付未完成');
  await expect(button(phone, '立即付款')).toBeEnabled();
});

test('who pays without reception reads that nothing was paid, in the list and on its page', async ({
  phone,
  city,
}) => {
  await open(phone, LIST, { payment: 'paid' });
  for (const name of ['付款', '立即付款']) {
    const pay = cell(phone, '晴雨伞').or(phone.top.locator('bottom-bar')).getByRole('button', { name });
    await pay.waitFor();
    city.fail('*', 'nothing');
    await pay.tap();
    await choose(phone, '微信');
    await phone.showsToast('网络不稳定，没有扣款，请重试');
    await expect(pay).toBeEnabled();
    expect((await phone.asked('showShortBottom')).at(-1)).toEqual(['网络不稳定，没有扣款，请重试']);
    city.forgetScenes();
    if (name === '付款') await cell(phone, '晴雨伞').getByText('晴雨伞').tap();
  }
});

test('who has received goods says so once, and is led to a comment on the whole order', async ({
  phone,
  city,
}) => {
  await open(phone, `${LIST}?select=3&_sel=3`);
  await cell(phone, '线路图丝巾').getByText('线路图丝巾').tap();
  await expect(phone.top.getByRole('heading', { name: '卖家已发货' })).toBeVisible();
  await button(phone, '查看物流').tap();
  await expect(phone.top.getByText('包裹已揽收')).toBeVisible();
  await phone.goBack();
  await button(phone, '确认收货').tap();
  await answer(phone, '确定');
  await button(phone, '立即评价').tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/commentary.html');
  expect(await phone.stored('comentarydsalfjwi')).toBe(orderOf(phone, '线路图丝巾').id);
  // The comment's own page, the result, and the order's.
  expect(await phone.stored('wermtqp15pop')).toBe('3');
  expect(city.asked(receiveOrder)).toHaveLength(1);

  // With its comment the receipt has served, though the phone has loaded it anew meanwhile.
  await phone.top.getByRole('textbox').fill('颜色很正');
  await phone.reload(1);
  await phone.screen.getByRole('button', { name: '发布', exact: true }).tap();
  await expect(phone.top.getByRole('heading', { name: '感谢您的评价' })).toBeVisible();
  await phone.goBack();
  await expect(phone.top.getByText('说说商品怎么样')).toBeVisible();
  expect(await phone.pages()).toHaveLength(2);
});

test('fast fingers in a slow city see the orders of the tab that they chose last', async ({
  phone,
  city,
}) => {
  await open(phone, LIST);
  await expect(cell(phone, '晴雨伞')).toBeVisible();
  const late = city.hold(orderList, { once: true });
  await tab(phone, '待付款').tap();
  await expect.poll(() => city.asked(orderList)).toHaveLength(2);
  await tab(phone, '待评价').tap();
  await expect(cell(phone, '脐橙')).toBeVisible();
  late();
  await tab(phone, '已发货').tap();
  await expect(cell(phone, '线路图丝巾')).toBeVisible();
  await expect(cell(phone, '晴雨伞')).toHaveCount(0);
});

test('an order that was cancelled stays so, whatever an older answer says', async ({ phone, city }) => {
  await open(phone, LIST);
  const order = cell(phone, '晴雨伞');
  await order.getByText('晴雨伞').tap();
  await expect(button(phone, '立即付款')).toBeVisible();
  const goods = { STORE_ORDER: [{ SKU_LIST: [{ SKU_NAME: '晴雨伞' }] }] };
  const unpaid = { ORDER_ID: orderOf(phone, '晴雨伞').id, ORDER_STATE: OrderState.unpaid, ...goods };
  city.answer(orderDetail, unpaid as never, { once: true });
  const older = city.hold(orderDetail, { once: true });
  await phone.goBack();
  await expect.poll(() => city.asked(orderDetail)).toHaveLength(2);
  await order.getByRole('button', { name: '取消订单' }).tap();
  await answer(phone, '确定');
  await expect(order).toContainText('交易关闭');
  older();
  await phone.settled();
  await expect(order).toContainText('交易关闭');
});

test('an order that was deleted elsewhere leaves the list without a word', async ({ phone, city }) => {
  await open(phone, LIST);
  await cell(phone, '双肩包').getByText('双肩包').tap();
  await expect(phone.top.getByRole('heading', { name: '等待卖家发货' })).toBeVisible();
  orderOf(phone, '双肩包').isDeleted = true;
  await phone.goBack();
  await expect(cell(phone, '双肩包')).toHaveCount(0);
  expect(await phone.asked('showShortBottom')).toEqual([]);
  expect(city.asked(orderDetail)).toHaveLength(2);
});

test('who deletes an order that was deleted elsewhere is rid of it', async ({ phone }) => {
  for (const goods of ['晴雨伞', '双肩包']) orderOf(phone, goods).state = OrderState.closed;
  await open(phone, LIST);
  const erase = async (goods: string, place = cell(phone, goods)) => {
    await expect(place.getByRole('button', { name: '删除订单' })).toHaveCount(1);
    orderOf(phone, goods).isDeleted = true;
    await place.getByRole('button', { name: '删除订单' }).tap();
    await answer(phone, '确定');
    await expect(cell(phone, '拼图').first()).toBeVisible();
    await expect(cell(phone, goods)).toHaveCount(0);
  };
  await erase('晴雨伞');
  await cell(phone, '双肩包').getByText('双肩包').tap();
  await expect(phone.top.getByRole('heading', { name: '交易关闭' })).toBeVisible();
  await erase('双肩包', phone.top.locator('bottom-bar'));
});

test('an answer without an order leaves the order as it was', async ({ phone, city }) => {
  await open(phone, LIST);
  const order = cell(phone, '晴雨伞');
  const total = await order.locator('.total').innerText();
  city.answer(orderDetail, {} as never);
  await order.getByRole('button', { name: '取消订单' }).tap();
  await answer(phone, '确定');
  await expect.poll(() => city.asked(orderDetail)).toHaveLength(1);
  await phone.settled();
  await expect(order.locator('.total')).toHaveText(total);
});

test('each of several draws tells its own end, in the list and on its page', async ({ phone }) => {
  await open(phone, LIST);
  for (const [goods, state, end] of [
    ['山核桃', '等待揭晓', '即将揭晓'],
    ['拼图', '卖家已发货', '中奖号码：'],
  ] as const) {
    const draw = cell(phone, goods).filter({ hasText: '期号：' });
    await expect(draw).toContainText(state);
    await expect(draw).toContainText(end);
    await expect(draw).toContainText(/合计：[1-9]\d*试豆/);
    await draw.getByText(goods).tap();
    await expect(phone.top.getByRole('heading', { name: state })).toBeVisible();
    await expect(phone.top.getByText(end)).toBeVisible();
    await phone.goBack();
  }
});
