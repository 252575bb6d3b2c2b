import { expect, test } from 'vitest';
import { addAddress } from '../../../contract/addresses';
import {
  drawDetail,
  drawList,
  drawSettlement,
  luckyNumbers,
  myDraws,
  orderTries,
  participantList,
  winnerList,
} from '../../../contract/draws';
import { drawOrderDetail, type Order, orderDetail, orderList } from '../../../contract/orders';
import { holders } from '../cards/holders';
import { virtualCards } from '../cards/virtualCards';
import { addresses } from '../checkout/addresses';
import { openCity } from '../openCity';
import { orders } from '../orders/orders';
import { draws } from './draws';

const { rider, newcomer } = holders;
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 1000 };
const HOUR = 3600;
const DAY = 24 * HOUR;

/** 陈立 has 300 beans and an address. */
function openDrawCity() {
  const city = openCity([virtualCards, addresses, draws, orders]);
  const { ask, userOf } = city;
  userOf(newcomer).beans.move({ title: '新人礼包', time: new Date(), amount: 300 });
  const { ADDR_ID } = ask(newcomer, addAddress, {
    NAME: '陈立',
    PHONE: newcomer.phone,
    AREA_CODE: '980102',
    AREA: '青澜省泓岭市云台区',
    DETAIL_ADDR: '人民路1号',
    IS_DEFAULT: '0',
  });
  /** The running issue of goods. */
  const find = (begin: string) => {
    const { LUCK_SKU_ID, ISSUE } = ask(newcomer, drawList, all).LIST.find(({ TITLE }) =>
      TITLE.startsWith(begin),
    )!;
    return { LUCK_SKU_ID, ISSUE };
  };
  const order = (
    issue: { LUCK_SKU_ID: string; ISSUE: string },
    SKU_NUM: number,
    PAYMENT: 'POINTS' | 'ALIPAY',
  ) => ask(newcomer, orderTries, { ...issue, SKU_NUM, PAYMENT, ADDR_ID });
  const detail = (issue: { LUCK_SKU_ID: string; ISSUE: string }) => ask(newcomer, drawDetail, issue);
  const orderOf = (ORDER_ID = '') => ask(newcomer, drawOrderDetail, { ORDER_ID });
  return { ...city, find, order, detail, orderOf };
}

test('who takes all tries wins, pays once, and gets the goods; the next issue opens', () => {
  const { ask, find, order, detail, orderOf, userOf } = openDrawCity();
  const cup = find('保温杯');
  const asked = { ...cup, SKU_NUM: 11, PAY_MODE: 1 } as const;
  expect(ask(newcomer, drawSettlement, asked)).toEqual({ OUT_OF_STOCK: 1, STOCK: 10 });
  expect(ask(newcomer, drawSettlement, { ...asked, SKU_NUM: 4 }).PAY_FEE).toBe(80);

  const first = order(cup, 4, 'POINTS');
  expect(first).toMatchObject({ OUT_OF_STOCK: 0, STATE: 1 });
  expect(orderOf(first.ORDER_ID)).toMatchObject({ ORDER_STATE: 1, ORDER_TRIES: 4, PAY_FEE: '80' });
  expect(orderOf(first.ORDER_ID).TRY_LUCK_SKU).not.toHaveProperty('HAS_WON');
  expect(order(cup, 7, 'POINTS')).toEqual({ OUT_OF_STOCK: 1, STOCK: 6 });
  const second = order(cup, 6, 'POINTS');
  expect(userOf(newcomer).beans.balance).toBe(100);

  const both = [first, second].map(({ ORDER_ID }) => orderOf(ORDER_ID));
  expect(both.map(({ ORDER_STATE }) => ORDER_STATE).sort()).toEqual([0, 2]);
  expect(both.map(({ TRY_LUCK_SKU }) => TRY_LUCK_SKU!.HAS_WON).sort()).toEqual([0, 1]);
  const over = detail(cup);
  const won = both.find(({ ORDER_STATE }) => ORDER_STATE === 2)!;
  const numbers = ask(newcomer, luckyNumbers, { ORDER_NO: won.ORDER_ID });
  expect(numbers.LUCK_NOS).toContain(over.WIN_USER!.LUCK_NO);
  expect(over).toMatchObject({ LUCK_SKU_STATE: 1, TRIES: 10, LATEST_ISSUE: find('保温杯').ISSUE });
  expect(order(cup, 1, 'POINTS')).toEqual({ OUT_OF_STOCK: 1, STOCK: 0 });
  expect(ask(newcomer, myDraws, { ...all, STATE: 1 }).LIST).toMatchObject([{ TRIES: 10, HAS_WON: 1 }]);
  expect(ask(newcomer, winnerList, { ...all, ...cup }).LIST[0]).toMatchObject({ NICK_NAME: '陈立', ...cup });
});

test('others join as time goes on, until an issue is full and has one winner', () => {
  const { ask, find, order, detail, orderOf, wait } = openDrawCity();
  const bag = find('双肩包');
  const { ORDER_ID } = order(bag, 1, 'POINTS');
  const before = detail(bag).BEEN_TRIED;
  wait(5 * HOUR);
  expect(detail(bag).BEEN_TRIED).toBeGreaterThan(before);
  expect(ask(newcomer, myDraws, { ...all, STATE: 0 }).COUNT).toBe(1);
  wait(3 * DAY);
  const { BEEN_TRIED, WIN_USER } = detail(bag);
  expect(BEEN_TRIED).toBe(100);
  const winners = ask(newcomer, winnerList, all).LIST.filter(
    ({ LUCK_SKU_ID, ISSUE }) => LUCK_SKU_ID === bag.LUCK_SKU_ID && ISSUE === bag.ISSUE,
  );
  expect(winners).toMatchObject([{ WIN_NO: WIN_USER!.LUCK_NO }]);
  expect(orderOf(ORDER_ID)).toMatchObject({ ORDER_STATE: 0, TRY_LUCK_SKU: { HAS_WON: 0 } });
  const tries = ask(newcomer, participantList, { ...all, ...bag }).LIST.map(({ TRIES }) => TRIES);
  expect(tries.reduce((sum, one) => sum + one, 0)).toBe(100);
});

test('tries that are paid for too late are paid back', () => {
  const { ask, find, order, pay, orderOf } = openDrawCity();
  const cup = find('保温杯');
  const [some, none] = [order(cup, 5, 'ALIPAY'), order(cup, 2, 'ALIPAY')];
  expect(() => ask(newcomer, luckyNumbers, { ORDER_NO: some.ORDER_ID! })).toThrow('没有支付');
  order(cup, 7, 'POINTS');
  pay(some.PAYMENT_STR!);
  pay(none.PAYMENT_STR!);
  expect(ask(newcomer, luckyNumbers, { ORDER_NO: some.ORDER_ID! })).toMatchObject({
    TRIES: 3,
    REFUND_TRIES: 2,
  });
  expect(orderOf(some.ORDER_ID).PAY_FEE).toBe('6.00');
  expect(ask(newcomer, luckyNumbers, { ORDER_NO: none.ORDER_ID! })).toMatchObject({
    TRIES: 0,
    LATEST_ISSUE: find('保温杯').ISSUE,
  });
  expect(orderOf(none.ORDER_ID).ORDER_STATE).toBe(-2);
});

test('somebody has won, has lost and takes part, and finds it among all orders', () => {
  const { ask } = openDrawCity();
  const mine = ask(rider, myDraws, { ...all, STATE: 2 }).LIST;
  expect(mine.map(({ HAS_WON }) => HAS_WON).sort()).toEqual([0, 1, null]);
  const orders = ask(rider, orderList, all).LIST.filter(({ ORDER_TYPE }) => ORDER_TYPE === 3);
  expect(orders.map(({ ORDER_STATE }) => ORDER_STATE).sort()).toEqual([0, 1, 2]);
  const [{ STORE_ORDER, TRY_LUCK_SKU }] = orders as [Order];
  expect(TRY_LUCK_SKU, 'only its own page tells more').toBeUndefined();
  const { SKU_ID } = STORE_ORDER[0]!.SKU_LIST[0]!;
  expect(ask(rider, orderDetail, orders[0]!).TRY_LUCK_SKU).toMatchObject({ SKU_ID });
});
