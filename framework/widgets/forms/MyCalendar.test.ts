import { beforeEach, expect, test } from 'vitest';
import { listen } from '../../runtime/eventBus';
import { ToastEvent } from '../../runtime/events';
import { withValues } from '../../runtime/withValues';
import { type CalendarSelectEvent, MyCalendar } from './MyCalendar';

let calendar: MyCalendar;
let heard: string[];

beforeEach(() => {
  calendar = new MyCalendar();
  heard = [];
  for (const type of ['month-select', 'day-select']) {
    calendar.addEventListener(type, (event) => heard.push((event as CalendarSelectEvent).detail));
  }
  document.body.replaceChildren(calendar);
  return listen(ToastEvent, ({ text }) => heard.push(text));
});

const days = () => [...calendar.renderRoot.querySelectorAll<HTMLElement>('.days button')];
const arrows = () => [...calendar.renderRoot.querySelectorAll<HTMLElement>('header icon-font')];

test.each([
  ['2026-02', 28, 0, '2026-01', '2026-03'],
  ['2024-02', 29, 4, '2024-01', '2024-03'],
  ['2026-01', 31, 4, '2025-12', '2026-02'],
  ['2026-12', 31, 2, '2026-11', '2027-01'],
])('%s has %i days and begins in column %i', async (month, count, column, previous, next) => {
  calendar.month = month;
  await calendar.updateComplete;
  expect(days()).toHaveLength(count);
  const [first, second] = days().map((day) => day.getBoundingClientRect());
  const left = first!.left - calendar.renderRoot.querySelector('.weekday')!.getBoundingClientRect().left;
  expect(Math.round(left / (first!.width || 1))).toBe(column);
  expect(second!.top).toBe(first!.top);
  for (const arrow of arrows()) arrow.click();
  expect(heard).toEqual([previous, next]);
});

test('a tap tells of a day that can be booked, says so of another, and means nothing before that is known', async () => {
  withValues(calendar, { month: '2024-06', chosen: ['2024-06-05'] });
  await calendar.updateComplete;
  days()[4]!.click();
  expect(heard).toEqual([]);
  calendar.bookable = ['2024-06-05'];
  await calendar.updateComplete;
  days()[4]!.click();
  days()[5]!.click();
  expect(heard).toEqual(['2024-06-05', '该天不在预订范围内']);
});
