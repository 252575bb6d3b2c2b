import { BookingState, type MealRecord } from '../../contract/meals';
import { dayText } from '../../framework/runtime/texts/dayText';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { isYes, list, type Sent, text, whole } from '../../framework/server/sent';

/** A month, which may have no meals. */
interface MealMonth {
  /** "2024年6月": bookings of one month stand together. */
  month: string;
}

/** A booking in the user's list. */
export interface BookingRecord extends MealMonth {
  id: string;
  /** "2024-06-05", and as the user reads it. */
  date: string;
  day: string;
  place: string;
  name: string;
  /** In yuan, as the server sends it. */
  price: string;
  state: 'cancelled' | 'done' | 'open';
  canCancel: boolean;
}

const STATES: Partial<Record<number, BookingRecord['state']>> = {
  [BookingState.cancelled]: 'cancelled',
  [BookingState.eaten]: 'done',
};

const readRecord = (record: Sent<MealRecord>): Omit<BookingRecord, 'month'> => ({
  id: text(record.SID),
  date: text(record.BOOK_DATE),
  day: dayText(text(record.BOOK_DATE)),
  place: text(record.DISPATCH_NAME),
  name: `${text(record.MEAL_NAME)} × 1`,
  price: text(record.PAY_FEE),
  state: STATES[whole(record.BOOK_STATE)] ?? 'open',
  canCancel: isYes(record.CAN_CANCEL),
});

export function readBookMonth(
  group: Sent<{ BOOK_MONTH: string; BOOK_LIST: MealRecord[] }>,
): (BookingRecord | MealMonth)[] {
  const month = serverTimeText(text(group.BOOK_MONTH), 'yyyy年M月');
  const records = list(group.BOOK_LIST).map((record) => ({ month, ...readRecord(record) }));
  return records.length ? records : [{ month }];
}
