import { randomInt } from 'node:crypto';
import { CardState } from '../../../contract/cards';
import {
  BookingState,
  bookMeals,
  cancelMeal,
  dayBookings,
  mealList,
  mealMonth,
  mealPlaces,
  mealRecords,
} from '../../../contract/meals';
import { TradeType } from '../../../contract/trades';
import { yuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { byMonth } from '../byMonth';
import { holders } from '../cards/holders';
import type { Movement, PhoneCard } from '../cards/PhoneCard';
import { orderNo } from '../orderNo';
import { pageOf } from '../pageOf';
import { dayText, timeText } from '../times';

interface Meal {
  id: string;
  name: string;
  /** Fen. */
  price: number;
}

const kinds: Meal[] = [
  { id: 'M1', name: '工作午餐', price: 8_00 },
  { id: 'M2', name: '营养套餐', price: 12_00 },
  { id: 'M3', name: '素食午餐', price: 6_50 },
];

const places = [
  { DISPATCH_ID: 'D1', DISPATCH_NAME: '客运中心食堂' },
  { DISPATCH_ID: 'D2', DISPATCH_NAME: '东湖车队食堂' },
  { DISPATCH_ID: 'D3', DISPATCH_NAME: '高铁南站休息室' },
];

interface Booking {
  id: string;
  user: CityUser;
  /** "2024-03-15". */
  date: string;
  meal: Meal;
  place: string;
  card: PhoneCard;
  charge: Movement;
  isCancelled: boolean;
}

const LAST_ORDER = '10:00:00';
const LUNCH_IS_OVER = '13:00:00';
const DAYS_AHEAD = 30;
const DAY = 24 * 3600_000;

const isWorkday = (date: string) => ![0, 6].includes(new Date(`${date}T12:00`).getDay());

/** Meals of the staff, who book for days of work and pay with their card. */
export const meals: CityPart = (city) => {
  const bookings: Booking[] = [];
  const dayFrom = (days: number) => dayText(new Date(city.now().getTime() + days * DAY));

  const canChange = (date: string) => timeText(city.now()) < `${date} ${LAST_ORDER}`;
  const isBookable = (date: string) => isWorkday(date) && canChange(date) && date <= dayFrom(DAYS_AHEAD);
  const bookedBy = (user: CityUser) => bookings.filter((one) => one.user === user && !one.isCancelled);

  const book = (user: CityUser, card: PhoneCard, date: string, meal: Meal, place: string, time: Date) => {
    const { price: amount, name: title } = meal;
    const charge = card.move({ orderNo: orderNo(time), type: TradeType.meal, time, amount: -amount, title });
    const id = String(randomInt(1e9, 1e10));
    bookings.push({ id, user, date, meal, place, card, charge, isCancelled: false });
  };
  const cancel = (booking: Booking, time: Date) => {
    const { card, charge, meal } = booking;
    booking.isCancelled = true;
    charge.isTakenBack = true;
    card.move({
      orderNo: orderNo(time),
      type: TradeType.mealRefund,
      time,
      amount: meal.price,
      title: meal.name,
      source: charge.type,
    });
  };

  const staffCard = ({ cards }: CityUser): PhoneCard => {
    const card = cards.find(({ kind, state }) => kind === 'zdk_staffcard' && state === CardState.open);
    if (!card) throw new Refusal('MEL100001', '您还没有可用的员工卡');
    return card;
  };

  /** Lunch on all days of work since a month, and the next two, paid the day before it began. */
  const liveAMonth = (user: CityUser) => {
    const card = staffCard(user);
    const time = new Date(city.now().getTime() - 32 * DAY);
    card.move({ orderNo: orderNo(time), type: TradeType.benefit, time, amount: 200_00 });
    for (let day = -31, ahead = 0; ahead < 2; day++) {
      const date = dayFrom(day);
      if (!isWorkday(date)) continue;
      book(user, card, date, kinds[0]!, places[0]!.DISPATCH_NAME, time);
      if (day > 0) ahead++;
    }
    cancel(bookings[9]!, time);
  };
  liveAMonth(city.residents.withPhone(holders.driver.phone)!);

  const body = ({ id, meal, place }: Booking) => ({
    SID: id,
    MEAL_NAME: meal.name,
    DISPATCH_NAME: place,
    PAY_FEE: yuanText(meal.price),
  });
  const stateOf = ({ isCancelled, date }: Booking) => {
    if (isCancelled) return BookingState.cancelled;
    return timeText(city.now()) > `${date} ${LUNCH_IS_OVER}` ? BookingState.eaten : BookingState.open;
  };

  return [
    answerUser(mealMonth, ({ MONTH }, user) => {
      const days = Array.from({ length: 31 }, (_, index) => `${MONTH}-${String(index + 1).padStart(2, '0')}`);
      const booked = new Set(bookedBy(user).map(({ date }) => date));
      return {
        BOOKABLE_DATES: days.filter(
          (date) => dayText(new Date(`${date}T12:00`)) === date && isBookable(date),
        ),
        BOOKED_DATES: days.filter((date) => booked.has(date)),
      };
    }),
    answerUser(mealList, () => ({
      LIST: kinds.map(({ id, name, price }) => ({ MEAL_ID: id, MEAL_NAME: name, PAY_FEE: yuanText(price) })),
    })),
    answerUser(mealPlaces, () => ({ LIST: places })),

    // All days are booked or none. Who asks again after a lost answer does not pay again.
    answerUser(bookMeals, ({ MEAL_ID, DISPATCH_ID, DATES }, user) => {
      const card = staffCard(user);
      const meal = kinds.find(({ id }) => id === MEAL_ID);
      const place = places.find((one) => one.DISPATCH_ID === DISPATCH_ID);
      if (!meal || !place) throw new Refusal('MEL100002', '请选择餐品和取餐地点');
      const dates = [...new Set(DATES)];
      if (!dates.length || !dates.every(isBookable)) throw new Refusal('MEL100003', '该天不在预订范围内');
      const taken = bookedBy(user).find((one) => one.meal === meal && dates.includes(one.date));
      if (taken) throw new Refusal('MEL100004', `${taken.date}的${meal.name}已经预订过了`);
      if (card.balance < meal.price * dates.length)
        throw new Refusal('MEL100005', '员工卡余额不足，请先充值');
      for (const date of dates) book(user, card, date, meal, place.DISPATCH_NAME, city.now());
      return {};
    }),

    answerUser(dayBookings, ({ DATE }, user) => ({
      LIST: bookedBy(user)
        .filter(({ date }) => date === DATE)
        .map(body),
    })),

    answerUser(mealRecords, (asked, user) => {
      const all = bookings
        .filter((one) => one.user === user)
        .toSorted((one, other) => other.date.localeCompare(one.date));
      const LIST = byMonth(pageOf(all, asked), ({ date }) => date).map(([BOOK_MONTH, ofMonth]) => ({
        BOOK_MONTH,
        BOOK_LIST: ofMonth.map((booking) => ({
          ...body(booking),
          BOOK_DATE: booking.date,
          BOOK_STATE: stateOf(booking),
          CAN_CANCEL: !booking.isCancelled && canChange(booking.date) ? 1 : 0,
        })),
      }));
      return { COUNT: all.length, LIST };
    }),

    answerUser(cancelMeal, ({ SID }, user) => {
      const booking = bookedBy(user).find(({ id }) => id === String(SID));
      if (!booking) throw new Refusal('MEL100006', '这次订餐已经取消');
      if (!canChange(booking.date)) throw new Refusal('MEL100007', '当天10点后不能取消');
      cancel(booking, city.now());
      return {};
    }),
  ];
};
