import { expect, test } from 'vitest';
import { readBookMonth } from './BookingRecord';

test.each([
  [{ BOOK_STATE: -1, CAN_CANCEL: 1, PAY_FEE: 12.5 }, 'cancelled', '12.5'],
  [{ BOOK_STATE: 1, CAN_CANCEL: 1, PAY_FEE: 12 }, 'done', '12'],
  [{ BOOK_STATE: '0', CAN_CANCEL: '1', PAY_FEE: '12.50' }, 'open', '12.50'],
])('%o is %s and costs %s', (sent, state, price) => {
  const [record] = readBookMonth({
    BOOK_MONTH: '2024-06',
    BOOK_LIST: [{ ...sent, BOOK_DATE: '2024-06-05' }] as never,
  });
  expect(record).toMatchObject({ state, price, canCancel: true, month: '2024年6月', day: '6月5日周三' });
});
