import { expect, test } from 'vitest';
import { readHeldTicket } from './HeldTicket';
import { readOrderVoucher, readVoucher } from './Voucher';

test.each([
  ['公交电子票', '公交电子票', ''],
  ['公交电子票-2元-', '公交电子票', '2元'],
  ['柠檬茶-冰-大杯', '柠檬茶', '冰 大杯'],
  ['柠檬茶-冰-大杯-少糖', '柠檬茶', ''],
])('the goods "%s" are called "%s", and "%s" tells them from others', (GOODS, name, kind) => {
  expect(readOrderVoucher({ GOODS })).toMatchObject({ name, kind });
});

test('codes tell all that was chosen of their goods', () => {
  expect(readVoucher({ GOODS: '柠檬茶-冰-大杯-少糖' }).kind).toBe('冰 大杯 少糖');
});

test.each([
  ['1', '', ''],
  [2, '已失效', '已失效'],
  [3, '已使用', '已使用'],
  [4, '已失效', ''],
  [undefined, '已失效', ''],
])('a voucher in the state %s says "%s" in the wallet, and "%s" above its code', (STATE, listed, held) => {
  const sent = { STATE } as never;
  expect([readOrderVoucher(sent).spent, readVoucher(sent).spent]).toEqual([listed, held]);
});

test.each([
  [0, ''],
  ['1', ''],
  [2, '2张'],
])('a count of %s reads "%s"', (COUNT, count) => {
  expect(readOrderVoucher({ COUNT } as never).count).toBe(count);
});

test.each([
  [2, ['有效时间 : 2024.06.05 — 2024.06.07']],
  ['3', ['领取时间 : 2024.06.05']],
  [1, []],
])('a ticket of type %s says when it serves: %j', (TYPE, terms) => {
  const days = { USE_START: '2024-06-05 08:00:00', USE_END: '2024-06-07 23:59:59' };
  expect(readHeldTicket({ ...days, TYPE } as never).terms).toEqual(terms);
});
