import { expect, test } from 'vitest';
import { addAddress } from '../../../contract/addresses';
import { addTrialComment } from '../../../contract/comments';
import { closeOrder, orderDetail, trialOrderDetail } from '../../../contract/orders';
import { pointBalance } from '../../../contract/points';
import {
  orderTrial,
  trialBrand,
  trialCategories,
  trialDetail,
  trialGoods,
  trialList,
  trialSections,
  trialSettlement,
} from '../../../contract/trials';
import { holders } from '../cards/holders';
import { virtualCards } from '../cards/virtualCards';
import { addresses } from '../checkout/addresses';
import { openCity } from '../openCity';
import { orders } from '../orders/orders';
import { points } from '../points';
import { comments } from '../shop/comments';
import { trialShop } from './trialShop';
import { trials } from './trials';

const { rider, newcomer } = holders;
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 100 };
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** It is noon. 陈立 has 100 beans and an address. */
function openTrialCity() {
  const city = openCity([virtualCards, addresses, comments, orders, points, trials, trialShop]);
  const { ask, userOf } = city;
  userOf(newcomer).beans.move({ title: '新人礼包', time: new Date(), amount: 100 });
  const { ADDR_ID } = ask(newcomer, addAddress, {
    NAME: '陈立',
    PHONE: newcomer.phone,
    AREA_CODE: '980102',
    AREA: '青澜省泓岭市云台区',
    DETAIL_ADDR: '人民路1号',
    IS_DEFAULT: '0',
  });
  const find = (begin: string) =>
    ask(newcomer, trialList, all).LIST.find((one) => one.TITLE.startsWith(begin))!;
  const left = (begin: string) => find(begin).REMAINING;
  const settle = (begin: string) =>
    ask(newcomer, trialSettlement, { DAY_SKU_ID: find(begin).DAY_SKU_ID, SKU_NUM: 1 });
  const order = (begin: string, PAYMENT: 'POINTS' | 'WXPAY') => {
    const { COUNT_FEE, POSTAL_FEE, DAY_SKU } = settle(begin);
    const { DAY_SKU_ID, SKU_NUM } = DAY_SKU;
    const CARRY_MODE = POSTAL_FEE?.find(({ STATE }) => STATE)?.CARRY_MODE;
    const form = { DAY_SKU_ID, SKU_NUM, ADDR_ID, PAYMENT, TOTAL_PRICE: COUNT_FEE, CARRY_MODE };
    return { ...ask(newcomer, orderTrial, form), form };
  };
  const beans = () => ask(newcomer, pointBalance, {}).USABLE_POINTS;
  return { ...city, find, left, settle, order, beans };
}

test('a trial opens, goes piece by piece, sells out and closes', () => {
  const { find, left, settle, wait } = openTrialCity();
  expect(() => settle('双肩包')).toThrow('还没有开始');
  expect(() => settle('绿萝')).toThrow('已售完');
  expect(() => settle('明信片')).toThrow('已结束');
  wait(8 * HOUR);
  expect([settle('双肩包').COUNT_FEE, left('双肩包')]).toEqual([99, 5]);
  wait(MINUTE);
  expect(left('双肩包')).toBe(4);
  wait(2 * MINUTE);
  expect(() => settle('双肩包')).toThrow('已售完');
  wait(2 * HOUR);
  expect(() => settle('双肩包')).toThrow('已结束');
  expect(find('双肩包').END_TIME).toBe('2024-05-20 22:00:00');
});

test('beans leave once, and each user gets one piece', () => {
  const { ask, order, left, beans, find, wait } = openTrialCity();
  const before = left('保温杯');
  const { ORDER_ID, form } = order('保温杯', 'POINTS');
  expect([beans(), left('保温杯')]).toEqual([70, before - 1]);
  expect(() => ask(newcomer, orderTrial, form)).toThrow('已参加');
  expect(beans()).toBe(70);
  expect(ask(newcomer, trialDetail, form).TAKE_PART_IN).toBe(1);
  const detail = ask(newcomer, trialOrderDetail, { ORDER_ID });
  expect(detail).toMatchObject({ ORDER_TYPE: 5, ORDER_STATE: 1, PAY_MODE: 1, POINTS: 30 });
  expect(detail.STORE_ORDER[0]!.SKU_LIST[0]!.DAY_SKU_ID).toBe(find('保温杯').DAY_SKU_ID);
  wait(DAY);
  expect(ask(newcomer, orderDetail, { ORDER_ID }).ORDER_STATE).toBe(2);
});

test('a trial for money is paid with its carriage; unpaid it is free again', () => {
  const { ask, order, left, pay } = openTrialCity();
  const before = left('晴雨伞');
  const first = order('晴雨伞', 'WXPAY');
  expect(first.form).toMatchObject({ TOTAL_PRICE: 14.9, CARRY_MODE: 'CITY' });
  expect(() => order('晴雨伞', 'WXPAY')).toThrow('已参加');
  ask(newcomer, closeOrder, first);
  expect(left('晴雨伞')).toBe(before);
  expect(() => ask(newcomer, orderTrial, { ...first.form, TOTAL_PRICE: 9.9 })).toThrow('价格有变动');
  expect(() => ask(newcomer, orderTrial, { ...first.form, PAYMENT: 'POINTS' })).toThrow('支付方式');
  const { ORDER_ID, PAYMENT_STR } = order('晴雨伞', 'WXPAY');
  pay(PAYMENT_STR);
  expect(ask(newcomer, orderDetail, { ORDER_ID })).toMatchObject({ ORDER_STATE: 1, PAY_FEE: '14.90' });
});

test('the home shows the trial that has opened last, and tomorrow there are others', () => {
  const { ask, find, wait } = openTrialCity();
  const daily = () => ask(newcomer, trialSections, {}).LIST[0]!;
  expect(daily()).toMatchObject({ TITLE: find('保温杯').TITLE, END_TIME: '2024-05-20 14:00:00' });
  wait(11 * HOUR);
  expect(daily().START_TIME).toBe('2024-05-21 08:00:00');
  wait(DAY);
  expect(find('靠枕').START_TIME).toBe('2024-05-21 12:00:00');
});

test('who has tried something can write about it', () => {
  const { ask, userOf } = openTrialCity();
  const { id } = userOf(rider).orders.find(({ type }) => type === 5)!;
  expect(ask(rider, orderDetail, { ORDER_ID: id }).OP).toEqual([16]);
  ask(rider, addTrialComment, { ORDER_ID: id, STAR: 5, CONTENT: '<p>好用</p>' });
  expect(ask(rider, orderDetail, { ORDER_ID: id }).ORDER_STATE).toBe(0);
});

test('goods worth trying can be seen by brand and by category', () => {
  const { ask } = openTrialCity();
  const count = (choice: { BRAND_ID?: string; CATA_ID?: string }) =>
    ask(newcomer, trialGoods, { ...all, ...choice }).COUNT;
  const categories = ask(newcomer, trialCategories, {}).LIST;
  const counts = categories.map(({ CATA_ID }) => count({ CATA_ID }));
  expect(counts.reduce((sum, one) => sum + one, 0)).toBe(count({}));
  expect(ask(newcomer, trialBrand, { BRAND_ID: '3003' }).NAME).toBe('泓岭公交文创');
  expect(count({ BRAND_ID: '3003' })).toBe(8);
});
