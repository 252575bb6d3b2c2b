/*
 * Runs bus tickets, vouchers and coupons together in one simulated city, because they share each
 * user's tickets and the city's clock. The first test follows one purchase from payment through
 * scanning to expiry and checks that the ticket pages and the wallet agree. The others rely on the
 * past tickets and coupons that the parts add on set-up.
 */
import { expect, test } from 'vitest';
import {
  orderTickets,
  recordTickets,
  spentTicketList,
  ticketRecordList,
  ticketState,
} from '../../../contract/tickets';
import { couponDetail, couponList, voucherCodes, voucherList } from '../../../contract/wallet';
import { holders } from '../cards/holders';
import { openCity } from '../openCity';
import { busTickets } from './busTickets';
import { coupons } from './coupons';
import { vouchers } from './vouchers';

const { rider, newcomer } = holders;
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 100 };
/**
 * In seconds, as wait takes them, unlike the milliseconds of DAY in coupons.ts.
 */
const DAY = 24 * 3600;

const openTicketCity = () => openCity([busTickets, vouchers, coupons]);

test('tickets come when they are paid, and a bus takes each of them once', () => {
  const { ask, pay, scan, wait } = openTicketCity();
  const three = { SKU_ID: '730200', QUANTITY: 3, PAYMENT: 'ALIPAY' } as const;
  const { ORDER_ID, PAYMENT_STR } = ask(newcomer, orderTickets, three);
  // Three tickets at 200 fen make 6.00 yuan.
  expect(new URLSearchParams(PAYMENT_STR).get('biz_content')).toContain('"6.00"');
  const left = () => ask(newcomer, ticketRecordList, all).LIST.map(({ AVAILABLE_COUNT }) => AVAILABLE_COUNT);
  expect(left()).toEqual([]);
  pay(PAYMENT_STR);
  // Paying the same order again must not bring a second set of tickets.
  pay(PAYMENT_STR);
  expect(left()).toEqual([3]);

  const tickets = () => ask(newcomer, recordTickets, { ...all, RECORD_NO: ORDER_ID }).LIST;
  const [first, second] = tickets();
  expect(scan(first!.QRCODE_CNO)).toContain('请上车');
  expect(scan(first!.QRCODE_CNO)).toContain('已使用');
  expect(ask(newcomer, ticketState, { CNO: first!.CNO })).toMatchObject({
    TICKET_STATE: 3,
    AVAILABLE_COUNT: 2,
  });
  expect(tickets().map(({ CNO }) => CNO)).not.toContain(first!.CNO);

  const voucherOf = (STATE: '1' | '2') => ask(newcomer, voucherList, { ...all, STATE }).LIST;
  expect(voucherOf('1')).toMatchObject([{ ORDER_NO: ORDER_ID, COUNT: 2, STATE: 1 }]);
  // One day beyond the 90 for which tickets are valid. The used ticket stays used, since only
  // unused ones expire.
  wait(91 * DAY);
  expect(scan(second!.QRCODE_CNO)).toContain('已过期');
  // Nothing is left to use, so COUNT goes from the 2 remaining to all 3 bought, and one used
  // ticket is enough to make the whole order used.
  expect(voucherOf('2')).toMatchObject([{ COUNT: 3, STATE: 3 }]);
  expect(ask(newcomer, voucherCodes, { ORDER_NO: ORDER_ID }).LIST.map(({ STATE }) => STATE)).toEqual([
    3, 2, 2,
  ]);
  expect(ask(newcomer, spentTicketList, all).LIST.map(({ TICKET_STATE }) => TICKET_STATE)).toEqual([3, 4, 4]);
  expect(() => ask(rider, voucherCodes, { ORDER_NO: ORDER_ID })).toThrow('没有找到');
});

test('tickets can be seen in every state', () => {
  const { ask } = openTicketCity();
  const states = ask(rider, spentTicketList, all).LIST.map(({ TICKET_STATE }) => TICKET_STATE);
  // State 4 is not stored in any past ticket: it comes from the two unused ones bought 100 days
  // ago, which have expired.
  expect(new Set(states)).toEqual(new Set([-1, 0, 2, 3, 4, 5, 6]));
});

test('a coupon that nobody uses becomes invalid', () => {
  const { ask, wait } = openTicketCity();
  const [coupon] = ask(rider, couponList, { ...all, STATE: '1' }).LIST;
  const detail = () => ask(rider, couponDetail, { CNO: coupon!.COUPON_NO });
  expect(detail()).toMatchObject({ STATE: 1, SHOW_USE: 1 });
  wait(31 * DAY);
  expect(detail()).toMatchObject({ STATE: 2, SHOW_USE: 0 });
  // Newest first, the middle coupon was stored as used and stays so, while the other two have
  // become invalid.
  expect(ask(rider, couponList, { ...all, STATE: '4' }).LIST.map(({ STATE }) => STATE)).toEqual([2, 3, 2]);
});
