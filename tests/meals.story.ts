import { bookMeals, cancelMeal, dayBookings, mealMonth, mealPlaces, mealRecords } from '../contract/meals';
import { SESSION_KEY, USER_KEY } from '../framework/runtime/store/session';
import { holders } from '../simulator/city/cards/holders';
import { button, expect, type StoryPhone, test } from './story';

const driverOf = (phone: StoryPhone) => phone.desk.city.residents.withPhone(holders.driver.phone)!;
const balance = (phone: StoryPhone) => driverOf(phone).cards[1]!.balance;

const days = (phone: StoryPhone) => phone.top.locator('my-calendar .days button');
const free = (phone: StoryPhone) =>
  days(phone).and(phone.top.locator('[aria-disabled=false]')).filter({ hasNotText: '已订' });
const booked = (phone: StoryPhone) =>
  days(phone).and(phone.top.locator('[aria-disabled=false]')).filter({ hasText: '已订' });

/** A booking in the user's list, but for its state. */
const record = {
  SID: '1',
  BOOK_DATE: '2026-01-05',
  DISPATCH_NAME: '客运中心食堂',
  MEAL_NAME: '工作午餐',
  PAY_FEE: '8.00',
  CAN_CANCEL: 1,
} as const;

/** Opens the calendar on a month with days enough: at the end of one it is the next. */
async function openMeals(phone: StoryPhone): Promise<void> {
  const session = phone.desk.city.residents.logIn(driverOf(phone));
  await phone.open('buscard-app/bookmeal.html', {
    store: { [SESSION_KEY]: session, [USER_KEY]: '{"IS_LOGIN":"1"}' },
  });
  await expect(phone.top.getByText('请选择用餐日期')).toBeVisible();
  if ((await free(phone).count()) >= 5) return;
  await button(phone, '下个月').tap();
  await expect(free(phone).nth(4)).toBeVisible();
}

/** Goes to where the first meal of the first free day is paid. */
async function chooseFirstDay(phone: StoryPhone): Promise<void> {
  await free(phone).first().tap();
  await button(phone, '订餐').first().tap();
}

async function bookFirstDay(phone: StoryPhone): Promise<void> {
  await chooseFirstDay(phone);
  await button(phone, '确认支付').tap();
  await expect(button(phone, '取消订单')).toBeVisible();
}

async function cancelFirst(phone: StoryPhone): Promise<void> {
  await button(phone, '取消订单').first().tap();
  await phone.screen.getByRole('button', { name: '取消订单' }).last().tap();
  await phone.showsToast('取消成功');
}

test('a week of lunches is booked, one is cancelled, and the card pays for exactly the rest', async ({
  phone,
  city,
}) => {
  await openMeals(phone);
  const before = balance(phone);
  const alreadyBooked = await booked(phone).count();
  await phone.top.getByRole('checkbox', { name: '多选' }).tap();
  const names = (await free(phone).all()).slice(0, 5).map((day) => day.getAttribute('aria-label'));
  const week = (await Promise.all(names)).map((name) => name!.trim().replace(/ 今天$/, ''));
  for (const day of week) await phone.top.getByRole('button', { name: day }).tap();
  await expect(phone.top.getByRole('heading', { name: '已选5天' })).toBeVisible();

  await button(phone, '订餐').first().tap();
  for (const day of week) await expect(phone.top.getByText(day)).toBeVisible();
  await phone.top.getByRole('combobox', { name: '取餐地点' }).selectOption('东湖车队食堂');
  await expect(phone.top.getByText('总计')).toContainText('￥40.00');
  await button(phone, '确认支付').dblclick();
  await phone.showsToast('预订成功');

  await expect(booked(phone)).toHaveCount(alreadyBooked + 5);
  await expect(phone.top.getByRole('checkbox', { name: '多选' })).not.toBeChecked();
  await expect(phone.top.locator('book-cell')).toContainText([`${week[0]}东湖车队食堂`]);
  expect(city.asked(bookMeals)).toHaveLength(1);
  expect(balance(phone)).toBe(before - 40_00);

  await cancelFirst(phone);
  await expect(button(phone, '订餐')).toHaveCount(3);
  await expect(booked(phone)).toHaveCount(alreadyBooked + 4);
  expect(balance(phone)).toBe(before - 32_00);

  await phone.screen.getByRole('button', { name: '订餐记录' }).tap();
  const record = phone.top.locator('book-cell').filter({ hasText: week[1] });
  await expect(phone.top.locator('book-cell').filter({ hasText: week[0] })).toContainText('已取消');
  await record.getByRole('button', { name: '取消订单' }).tap();
  await phone.screen.getByRole('button', { name: '取消订单' }).last().tap();
  await expect(record).toContainText('已取消');
  await phone.goBack();
  await expect(booked(phone)).toHaveCount(alreadyBooked + 3);
  expect(balance(phone)).toBe(before - 24_00);
});

test('who never hears whether the meal is booked is led to the records, and pays nothing twice', async ({
  phone,
  city,
}) => {
  await openMeals(phone);
  await chooseFirstDay(phone);
  city.fail(bookMeals, 'nothing');
  city.fail(dayBookings, 'nothing');
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '暂时无法确认是否预订成功' })).toBeVisible();
  await expect(button(phone, '确认支付')).toHaveCount(0);
  await button(phone, '查看订餐记录').tap();
  await expect(button(phone, '取消订单').first()).toBeVisible();
  await phone.goBack();
  await expect(button(phone, '查看订餐记录')).toBeVisible();
  expect(city.asked(bookMeals)).toHaveLength(1);
});

test('another meal is not booked before the user knows of the one that nobody has confirmed', async ({
  phone,
  city,
}) => {
  await openMeals(phone);
  const before = balance(phone);
  await chooseFirstDay(phone);
  city.lose(bookMeals, { once: true });
  city.fail(dayBookings, 'nothing');
  await button(phone, '确认支付').tap();
  await expect(phone.top.getByRole('heading', { name: '暂时无法确认是否预订成功' })).toBeVisible();
  city.forgetScenes();
  await phone.goBack();
  await free(phone).first().tap();
  await button(phone, '订餐').nth(1).tap();
  await button(phone, '确认支付').tap();
  await phone.showsToast('刚才的订餐已经成功，没有再次预订');
  await expect(button(phone, '取消订单').first()).toBeVisible();
  expect(balance(phone)).toBe(before - 8_00);
});

test('who finds no place to fetch a meal reads why, and tries again', async ({ phone, city }) => {
  await openMeals(phone);
  const answer = city.hold(mealPlaces);
  await chooseFirstDay(phone);
  await button(phone, '确认支付').tap();
  await phone.showsToast('正在加载取餐地点，请稍候');
  city.fail(mealPlaces, { status: 500 });
  answer();
  await phone.reload();
  await phone.top.getByText('加载失败').waitFor();
  await button(phone, '确认支付').tap();
  await phone.showsToast('取餐地点加载失败，请重试');
  city.forgetScenes();
  await button(phone, '重试').tap();
  await button(phone, '确认支付').tap();
  await phone.showsToast('预订成功');
});

test('what is being booked stays as it is, and the bookings of the day stand in for a lost answer', async ({
  phone,
  city,
}) => {
  await openMeals(phone);
  const before = balance(phone);
  await chooseFirstDay(phone);
  const place = phone.top.getByRole('combobox', { name: '取餐地点' });
  city.fail(bookMeals, 'nothing', { once: true });
  await button(phone, '确认支付').tap();
  await phone.showsToast('网络好像开小差咯');
  await expect(place).toBeEnabled();

  city.lose(bookMeals);
  const answer = city.hold(bookMeals);
  await button(phone, '确认支付').tap();
  await expect(place).toBeDisabled();
  answer();
  await phone.showsToast('预订成功');
  expect(balance(phone)).toBe(before - 8_00);
  city.lose(cancelMeal);
  await cancelFirst(phone);
  expect(balance(phone)).toBe(before);
});

test('a booking that the city refuses can be tried again', async ({ phone, city }) => {
  await openMeals(phone);
  await chooseFirstDay(phone);
  city.refuse(bookMeals, 'MEL100005', '员工卡余额不足，请先充值', { once: true });
  await button(phone, '确认支付').tap();
  await phone.showsToast('员工卡余额不足，请先充值');
  await button(phone, '确认支付').tap();
  await phone.showsToast('预订成功');
});

test('a day shows its booking also when nothing more can be booked, and what was cancelled elsewhere loses its button', async ({
  phone,
  city,
}) => {
  await openMeals(phone);
  await chooseFirstDay(phone);
  city.answer(mealMonth, () => ({
    BOOKABLE_DATES: [],
    BOOKED_DATES: city.asked(bookMeals).flatMap(({ parameters }) => parameters.DATES),
  }));
  await button(phone, '确认支付').tap();
  await expect(button(phone, '取消订单')).toBeVisible();

  const list = (BOOK_STATE: 0 | -1) => ({
    COUNT: 1,
    LIST: [{ BOOK_MONTH: '2026-01', BOOK_LIST: [{ ...record, BOOK_STATE }] }],
  });
  city.answer(mealRecords, list(0));
  await phone.screen.getByRole('button', { name: '订餐记录' }).tap();
  await expect(phone.top.getByRole('heading', { name: '2026年1月' })).toBeVisible();
  await button(phone, '取消订单').tap();
  city.answer(mealRecords, list(-1));
  city.refuse(cancelMeal, 'MEL100006', '这次订餐已经取消');
  await phone.screen.getByRole('button', { name: '取消订单' }).last().tap();
  await expect(phone.top.getByText('已取消')).toBeVisible();
});

test('in a city that sends meals month by month, earlier ones stand below an empty month', async ({
  phone,
  city,
}) => {
  const months = [
    { BOOK_MONTH: '2026-02', BOOK_LIST: [] },
    { BOOK_MONTH: '2026-01', BOOK_LIST: [{ ...record, BOOK_STATE: 1 as const }] },
  ];
  city.answer(mealRecords, ({ PAGE_INDEX }) => ({
    COUNT: 1,
    LIST: months.slice(PAGE_INDEX - 1, PAGE_INDEX),
  }));
  await phone.open('buscard-app/bookmealrecord.html', { loggedIn: true });
  await expect(phone.top.locator('h2, book-cell')).toContainText(['2026年2月', '2026年1月', '1月5日']);
});

test('a day with two bookings keeps the other when one is cancelled', async ({ phone, city }) => {
  await openMeals(phone);
  await bookFirstDay(phone);
  const { DATE } = city.asked(dayBookings).at(-1)!.parameters;
  const second = { MEAL_ID: 'M2', MEAL_NAME: '营养套餐', PAY_FEE: '12', COUNT: 1, DATES: [DATE] };
  await phone.browserPage.evaluate(
    (choice) => localStorage.setItem('bookmealchoice', choice),
    JSON.stringify(second),
  );
  await phone.go('kqapp://open/buscard-app/bookmealconfirm.html');
  await button(phone, '确认支付').tap();
  await expect(button(phone, '取消订单')).toHaveCount(2);

  const alreadyBooked = await booked(phone).count();
  await cancelFirst(phone);
  await expect(phone.top.locator('book-cell')).toHaveText([/营养套餐/]);
  await expect(booked(phone)).toHaveCount(alreadyBooked);
});

test('answers about another day or month come too late', async ({ phone, city }) => {
  await openMeals(phone);
  const answerMonth = city.hold(mealMonth, { once: true });
  await button(phone, '下个月').tap();
  await button(phone, '上个月').tap();
  await expect(free(phone).first()).toBeVisible();
  answerMonth();
  await bookFirstDay(phone);

  await free(phone).first().tap();
  await expect(button(phone, '订餐')).toHaveCount(3);
  const answerDay = city.hold(dayBookings, { once: true });
  await booked(phone).last().tap();
  await free(phone).first().tap();
  answerDay();
  await expect(button(phone, '订餐')).toHaveCount(3);
  await expect(button(phone, '取消订单')).toHaveCount(0);
});
