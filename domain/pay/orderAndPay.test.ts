import { beforeEach, expect, test, vi } from 'vitest';
import { markDeviceReady } from '../../framework/runtime/deviceReady';
import { orderAndPay } from './orderAndPay';
import { LostOrder } from './postOrder';

markDeviceReady();

const doPayment = vi.fn();
Object.assign(window, { x_thirdparty: { doPayment } });
beforeEach(() => {
  doPayment.mockReset();
});

const order = async () => ({ PAYMENT_STR: 'pay 50' });

test.each([
  ['paid', (paid: () => void) => paid()],
  ['not paid', (_: unknown, refuse: (reason: string) => void) => refuse('usercancel')],
])('the phone pays what was ordered: %s', async (outcome, phone) => {
  doPayment.mockImplementation(phone);
  expect(await orderAndPay('WXPAY', order)).toBe(outcome);
  expect(doPayment.mock.lastCall?.slice(2)).toEqual(['WXPAY', 'pay 50']);
});

test('nothing is paid for an order that was refused, and nothing by the phone that a staff card has paid', async () => {
  expect(await orderAndPay('ALIPAY', async () => undefined)).toBeUndefined();
  expect(await orderAndPay('STAFFCARD', async () => ({}))).toBe('paid');
  expect(doPayment).not.toHaveBeenCalled();
});

test('an order whose answer got lost is neither paid nor refused', async () => {
  const lost = () => Promise.reject(new LostOrder());
  expect(await orderAndPay('STAFFCARD', lost)).toBe('lost');
  expect(await orderAndPay('ALIPAY', lost)).toBe('lost');
  expect(doPayment).not.toHaveBeenCalled();
});

test('a second tap orders nothing while the first is on its way, and something once that has failed', async () => {
  const orders = vi.fn(order);
  let refuse = (_reason: string) => {};
  doPayment.mockImplementation((_, fail) => {
    refuse = fail;
  });
  const first = orderAndPay('ALIPAY', orders);
  expect(await orderAndPay('ALIPAY', orders)).toBeUndefined();
  await vi.waitFor(() => expect(doPayment).toHaveBeenCalledTimes(1));
  expect(await orderAndPay('ALIPAY', orders)).toBeUndefined();
  expect(orders).toHaveBeenCalledTimes(1);

  refuse('usercancel');
  expect(await first).toBe('not paid');
  doPayment.mockImplementation((paid) => paid());
  expect(await orderAndPay('ALIPAY', orders)).toBe('paid');
});
