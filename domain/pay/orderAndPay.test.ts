import { beforeEach, expect, test, vi } from 'vitest';
import { fire } from '../../framework/runtime/eventBus';
import { PageNoticeEvent } from '../../framework/runtime/events';
import { markDeviceReady } from '../../framework/runtime/phone/deviceReady';
import { forgetUsersEntries } from '../../framework/runtime/store/handOver';
import { orderAndPay, payFor } from './orderAndPay';
import { LostOrder } from './postOrder';
import { interruptedPurchase, mayBePaid, noteOrder } from './purchaseUnderWay';

markDeviceReady();

const doPayment = vi.fn();
Object.assign(window, { x_thirdparty: { doPayment } });
beforeEach(() => {
  doPayment.mockReset();
  localStorage.clear();
  history.replaceState(null, '');
});

const order = async () => ({ ORDER_ID: '17', PAYMENT_STR: 'pay 50' });

test.each([
  ['paid', (paid: () => void) => paid()],
  ['not paid', (_: unknown, refuse: (reason: string) => void) => refuse('usercancel')],
])('the phone pays what was ordered: %s', async (outcome, phone) => {
  doPayment.mockImplementation(phone);
  expect(await orderAndPay('WXPAY', order)).toMatchObject({ outcome, orderId: '17' });
  expect(doPayment.mock.lastCall?.slice(2)).toEqual(['WXPAY', 'pay 50']);
  expect(interruptedPurchase()).toBeUndefined();
});

test('nothing is paid for an order that was refused, and nothing by the phone that a staff card has paid', async () => {
  expect(await orderAndPay('ALIPAY', async () => undefined)).toBeUndefined();
  expect(await orderAndPay('STAFFCARD', async () => ({ ORDER_ID: '17' }))).toMatchObject({ outcome: 'paid' });
  expect(doPayment).not.toHaveBeenCalled();
});

test('an order whose answer got lost is neither paid nor refused', async () => {
  const lost = () => Promise.reject(new LostOrder());
  expect(await orderAndPay('STAFFCARD', lost)).toMatchObject({ outcome: 'lost' });
  expect(await orderAndPay('ALIPAY', lost)).toMatchObject({ outcome: 'lost' });
  for (const payment of ['ALIPAY', 'POINTS'] as const) {
    expect(await orderAndPay(payment, async () => ({}))).toMatchObject({ outcome: 'lost' });
  }
  expect(doPayment).not.toHaveBeenCalled();
});

test('a second tap orders nothing while the first is on its way, and something once that has failed', async () => {
  const orders = vi.fn(order);
  let refuse = (_reason: string) => {};
  doPayment.mockImplementation((_, fail) => {
    refuse = fail;
  });
  const first = orderAndPay('ALIPAY', orders);
  const second = orderAndPay('ALIPAY', orders);
  await expect.poll(() => doPayment).toHaveBeenCalledTimes(1);
  const third = orderAndPay('ALIPAY', orders);

  refuse('usercancel');
  expect(await first).toMatchObject({ outcome: 'not paid' });
  expect(await Promise.all([second, third])).toEqual([undefined, undefined]);
  expect(orders).toHaveBeenCalledTimes(1);
  doPayment.mockImplementation((paid) => paid());
  expect(await orderAndPay('ALIPAY', orders)).toMatchObject({ outcome: 'paid' });
});

test('a page that is loaded anew while the phone pays knows which order it was, once', async () => {
  const paying = orderAndPay('ALIPAY', order, 12_50);
  await expect.poll(() => doPayment).toHaveBeenCalled();
  expect(interruptedPurchase()).toMatchObject({ orderId: '17', payment: 'ALIPAY', fee: 12_50 });
  expect(interruptedPurchase()).toBeUndefined();
  doPayment.mock.lastCall![0]();
  await paying;
});

test('what the phone may have paid is not paid again before the money must have arrived', async () => {
  const paying = payFor('17', 'ALIPAY', order);
  await expect.poll(() => doPayment).toHaveBeenCalled();
  fire(new PageNoticeEvent('ONRESUME'));
  expect(await paying).toBe('unknown');
  // The user has to log in anew.
  forgetUsersEntries();
  expect(await payFor('17', 'ALIPAY', order)).toBe('unknown');
  expect(doPayment).toHaveBeenCalledTimes(1);

  vi.setSystemTime(Date.now() + 61_000);
  doPayment.mockImplementation((paid) => paid());
  expect(await payFor('17', 'ALIPAY', order)).toBe('paid');
  vi.useRealTimers();
});

test('an order whose page was closed while the phone paid is not paid again at once, whatever was bought since', async () => {
  vi.setSystemTime(Date.now() - 5 * 60_000);
  noteOrder('17', 'asked');
  vi.useRealTimers();
  doPayment.mockImplementation((_, refuse) => refuse('usercancel'));
  expect(await payFor('18', 'ALIPAY', order)).toBe('not paid');
  expect(await payFor('17', 'ALIPAY', order)).toBe('unknown');
  expect(await payFor('17', 'ALIPAY', order)).toBe('unknown');
  expect(await payFor('18', 'ALIPAY', order)).toBe('not paid');
  expect(doPayment).toHaveBeenCalledTimes(2);
});

test('what the phone says it has paid is never paid again', async () => {
  doPayment.mockImplementation((paid) => paid());
  expect(await payFor('17', 'ALIPAY', order)).toBe('paid');
  vi.setSystemTime(Date.now() + 24 * 3600_000);
  expect(await payFor('17', 'ALIPAY', order)).toBe('unknown');
  expect(doPayment).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});

test('an order that the phone was never asked to pay can be paid as soon as the city answers', async () => {
  const slowCity = payFor('17', 'ALIPAY', () => new Promise(() => {}));
  expect(mayBePaid('17')).toBe(false);
  expect(interruptedPurchase()).toBeUndefined();
  expect(await Promise.race([slowCity, 'still asking'])).toBe('still asking');
});
