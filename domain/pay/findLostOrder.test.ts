import md5 from 'tiny-hashes/md5';
import { beforeEach, expect, test, vi } from 'vitest';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { findLostOrder, orderDeed } from './findLostOrder';
import { noteOrder } from './purchaseUnderWay';

window.md5 = md5;
beforeEach(() => localStorage.clear());

const MINUTE = 60_000;
const pot = { SKU_ID: '71', SKU_NUM: 2 };
const sent = { STORE_SKU_LIST: [{ SKU_LIST: [pot] }], PAYMENT: 'WXPAY' };
const ordering = { price: '￥9.90' };

/** An order as the city lists it, so many minutes after it was sent. */
const listed = (minutesLater: number, own: object = {}) => ({
  ORDER_ID: '17',
  ORDER_STATE: -1,
  PAY_FEE: '9.90',
  CREATE_TIME: timeText(new Date(Date.now() + minutesLater * MINUTE), 'yyyy-MM-dd HH:mm:ss'),
  STORE_ORDER: [{ SKU_LIST: [{ ...pot, SKU_NUM: 1 }] }],
  ...own,
});

test.each([
  ['made since', listed(-4), true, true],
  ['older', listed(-6), true, false],
  ['dearer', listed(0, { PAY_FEE: '12.00' }), true, false],
  ['for other goods', listed(0, { STORE_ORDER: [{ SKU_LIST: [{ SKU_ID: '72' }] }] }), true, false],
  ['that this phone knows', listed(0, { ORDER_ID: 'known' }), true, false],
  ['that a card has paid, whatever it has cost', listed(-9, { ORDER_STATE: 1, PAY_FEE: '' }), false, true],
  ['that a card has not paid', listed(0), false, false],
])('an order %s is the lost one, or not', async (_, order, isUnpaid, isLostOne) => {
  noteOrder('known', 'ordered');
  const reply = JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY: { LIST: [order] } });
  vi.spyOn(window, 'fetch').mockResolvedValue(new Response(reply));
  const found = await findLostOrder(orderDeed(sent, ordering), Date.now(), isUnpaid);
  expect(Boolean(found)).toBe(isLostOne);
});

test('the same order is the same however it is paid, and another one with another remark or address', () => {
  const address = (receiver: string) => ({ ...ordering, address: { receiver } as never });
  const same = orderDeed(sent, ordering);
  expect(orderDeed({ ...sent, PAYMENT: 'STAFFCARD' }, ordering)).toEqual(same);
  expect(orderDeed({ ...sent, MEMO: '放门口\ud83d' }, ordering)).not.toEqual(same);
  expect(orderDeed(sent, address('王'))).not.toEqual(orderDeed(sent, address('林')));
});
