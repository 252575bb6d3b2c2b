import { orderDetail } from '../contract/orders';
import { pointBalance } from '../contract/points';
import { wang } from '../simulator/city/Residents';
import { settledGoods } from './settledGoods';
import { button, choose, expect, test } from './story';

const PAGE = 'shop-app/paysuccess.html?biz=';
const trial = { ORDER_ID: '7', PAYMENT: 'POINTS', PAY_MODE: 1, POINTS: 300.0, LIST_PRICE: 59, STYPE: 0 };

test('a trial that was paid in beans leads back to the trials, a comment on it promises no beans at once', async ({
  phone,
  city,
}) => {
  const store = { orderiddkljfja08: '7', slkfjlasjordertype114: '5', aslfkjnewjlskutype245: '0' };
  city.answer(orderDetail, { ...trial, ORDER_STATE: 1 } as never);
  await phone.open(`${PAGE}commonsuccess`, { loggedIn: true, store });
  await expect(phone.top.locator('.amount')).toHaveText('300试豆');
  await expect(phone.top.getByText('59元')).toBeVisible();
  await phone.top.getByRole('button', { name: '返回首页' }).tap();
  await expect.poll(() => phone.lastAddress()).toBe('kqapp://home?select=2');

  await phone.restart(`${PAGE}commentsuccess`, { loggedIn: true, store });
  await expect(phone.top.getByText('根据您的试客评价的质量')).toBeVisible();
  expect(city.asked(pointBalance)).toEqual([]);

  await phone.restart(`${PAGE}commentsuccess`, { loggedIn: true });
  const { balance } = city.residents.withPhone(wang.phone)!.beans;
  await expect(phone.top.locator('.amount')).toHaveText(`已有${balance}试豆`);
});

test('what goods cost without a discount is struck out only where the order has cost less', async ({
  phone,
  city,
}) => {
  const store = { orderiddkljfja08: '7', slkfjlasjordertype114: '1', aslfkjnewjlskutype245: '0' };
  await phone.open(`${PAGE}commonsuccess`);
  for (const [LIST_PRICE, line, isStruckOut] of [
    [25, '25元', true],
    // The rest is carriage.
    [12, '12元', false],
    [0, '', false],
  ] as const) {
    city.answer(orderDetail, { ORDER_ID: '7', ORDER_STATE: 1, PAY_FEE: 20, LIST_PRICE } as never);
    await phone.restart(`${PAGE}commonsuccess`, { loggedIn: true, store });
    await expect(phone.top.locator('.amount')).toHaveText('20元');
    await expect(phone.top.locator('.amount ~ .second')).toHaveText(line ? [line] : []);
    await expect(phone.top.locator('s')).toHaveCount(isStruckOut ? 1 : 0);
  }
});

test('who has cancelled a payment, and paid the order elsewhere, finds it paid on the way back', async ({
  phone,
  city,
}) => {
  const store = settledGoods(city, ['砂锅']);
  await phone.open('shop-app/preorder.html', { loggedIn: true, store, scene: { payment: 'refused' } });
  await choose(phone, '微信');
  await button(phone, '确认支付').tap();
  const failed = phone.top.getByRole('heading', { name: '支付失败' });
  await expect(failed).toBeVisible();
  await button(phone, '我的订单').tap();
  await expect(button(phone, '付款').first()).toBeVisible();
  await phone.goBack();
  await phone.settled();
  await expect(failed).toBeVisible();

  await button(phone, '我的订单').tap();
  await phone.browserPage.evaluate(() => {
    window.phone!.scene.payment = 'paid';
  });
  await button(phone, '付款').first().tap();
  await phone.screen.getByText('微信').tap();
  const paid = phone.top.getByRole('heading', { name: '支付成功' });
  await expect(paid).toBeVisible();
  await phone.goBack();
  await expect(button(phone, '付款').first()).toBeVisible();
  await phone.goBack();
  await expect(paid).toBeVisible();
  await expect(failed).toHaveCount(0);
});

test('who has received goods comments on them, and that closes this page too', async ({ phone }) => {
  const store = { orderiddkljfja08: '7', wermtqp15pop: '2' };
  await phone.open(`${PAGE}receivesuccess`, { loggedIn: true, store });
  const comment = phone.top.getByRole('button', { name: '立即评价' });
  await comment.tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/commentary.html');
  expect(await phone.stored('comentarydsalfjwi')).toBe('7');
  expect(await phone.stored('wermtqp15pop')).toBe('3');

  await phone.restart(`${PAGE}receivesuccess`, { loggedIn: true, store: { slkfjlasjordertype114: '4' } });
  await expect(phone.top.getByRole('button', { name: '返回订单列表' })).toBeVisible();
  await expect(comment).toHaveCount(0);
});
