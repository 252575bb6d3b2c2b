import { expect, test } from 'vitest';
import { bookMeals, cancelMeal, dayBookings, mealMonth, mealRecords } from '../../../contract/meals';
import { type TradeMonth, tradeDetail, tradeList } from '../../../contract/trades';
import { holders } from '../cards/holders';
import { trades } from '../cards/trades';
import { virtualCards } from '../cards/virtualCards';
import { openCity } from '../openCity';
import { meals } from './meals';

const { driver, newcomer } = holders;
const HOUR = 3600;
// It is noon on a Monday. From Thursday on the driver has booked nothing.
const week = ['2024-05-23', '2024-05-24', '2024-05-27'];
const lunches = { MEAL_ID: 'M1', DISPATCH_ID: 'D1', DATES: week };

function openStaffCity() {
  const city = openCity([virtualCards, meals, trades]);
  const card = city.userOf(driver).cards[1]!;
  return {
    ...city,
    card,
    bill: (page: number) => city.ask(driver, tradeList, { CARD_NO: card.number, PAGE_INDEX: page }),
  };
}

test('lunches are paid with the staff card, once, and a cancelled one is paid back', () => {
  const { ask, card, wait, bill } = openStaffCity();
  const before = card.balance;
  ask(driver, bookMeals, lunches);
  expect(() => ask(driver, bookMeals, lunches)).toThrow('已经预订');
  expect(card.balance).toBe(before - 24_00);

  const [booking] = ask(driver, dayBookings, { DATE: week[1]! }).LIST;
  ask(driver, cancelMeal, { SID: booking!.SID });
  expect(() => ask(driver, cancelMeal, { SID: booking!.SID })).toThrow('已经取消');
  expect(card.balance).toBe(before - 16_00);
  const newest = bill(1).LIST[0]!.TRADE_DETAIL.slice(0, 4);
  expect(newest.map(({ TRADE_DETAIL_TYPE, STATE }) => [TRADE_DETAIL_TYPE, STATE])).toEqual(
    expect.arrayContaining([
      [23, 0],
      [14, -1],
    ]),
  );

  const { BOOKABLE_DATES, BOOKED_DATES } = ask(driver, mealMonth, { MONTH: '2024-05' });
  expect(BOOKABLE_DATES[0]).toBe('2024-05-21');
  expect(BOOKED_DATES).toEqual(expect.arrayContaining(['2024-05-23', '2024-05-27']));
  expect(BOOKED_DATES).not.toContain('2024-05-24');

  const records = () =>
    ask(driver, mealRecords, { PAGE_INDEX: 1, PAGE_CAPACITY: 3 }).LIST.flatMap(({ BOOK_LIST }) =>
      BOOK_LIST.map(({ BOOK_STATE, CAN_CANCEL }) => [BOOK_STATE, CAN_CANCEL]),
    );
  expect(records()).toEqual([
    [0, 1],
    [-1, 0],
    [0, 1],
  ]);
  wait((2 * 24 + 23) * HOUR);
  expect(records()[2]).toEqual([0, 0]);
  wait(3 * HOUR);
  expect(records()[2]).toEqual([1, 0]);
});

test.each<[string, { phone: string }, { MEAL_ID?: string; DATES?: string[] }, string]>([
  ['a day off', driver, { DATES: ['2024-05-25'] }, '不在预订范围'],
  ['a lunch that is being cooked', driver, { DATES: ['2024-05-23', '2024-05-20'] }, '不在预订范围'],
  ['more than the card can pay', driver, { MEAL_ID: 'M2' }, '余额不足'],
  ['who has no card of the staff', newcomer, {}, '员工卡'],
])('refuses %s and books nothing', (_, holder, change, reason) => {
  const { ask, card } = openStaffCity();
  const before = card.balance;
  const DATES = change.DATES ?? ask(driver, mealMonth, { MONTH: '2024-06' }).BOOKABLE_DATES;
  expect(() => ask(holder, bookMeals, { ...lunches, ...change, DATES })).toThrow(reason);
  expect(card.balance).toBe(before);
});

test('a bill has every trade once, under months whose sums hold on every page', () => {
  const { ask, card, bill } = openStaffCity();
  const { COUNT } = bill(1);
  const months: TradeMonth[] = [];
  for (let page = 1; page <= Math.ceil(COUNT / 10); page++) months.push(...bill(page).LIST);
  const all = months.flatMap(({ TRADE_DETAIL }) => TRADE_DETAIL);
  expect(new Set(all.map(({ OUT_TRADE_NO }) => OUT_TRADE_NO)).size).toBe(COUNT);
  expect(all.map(({ TRADE_TIME }) => TRADE_TIME)).toEqual(
    all
      .map(({ TRADE_TIME }) => TRADE_TIME)
      .sort()
      .reverse(),
  );
  expect(new Set(months.filter(({ MONTH }) => MONTH === '2024-04').map(({ PAY_FEE }) => PAY_FEE)).size).toBe(
    1,
  );

  const ofType = (type: number) =>
    ask(driver, tradeDetail, all.find(({ TRADE_DETAIL_TYPE }) => TRADE_DETAIL_TYPE === type)!);
  expect(ofType(13)).toMatchObject({ ROUTE_NAME: expect.stringContaining('路') });
  expect(ofType(14)).toMatchObject({ TITLE: '工作午餐', MEAL_TYPE: 1 });
  expect(ofType(24)).toMatchObject({ SOURCE_TYPE: 11, PAY_FEE: 45 });
  expect(() => ask(newcomer, tradeList, { CARD_NO: card.number, PAGE_INDEX: 1 })).toThrow('没有找到');
});
