import { openFor } from '../../framework/page/openFor';
import { handOver, textHandOver } from '../../framework/runtime/store/handOver';
import { number, text, texts } from '../../framework/server/sent';
import { BookMealConfirmPlace } from '../places/cardPlaces';

/** A meal that the user wants to book, and for which days. */
export interface BookMealChoice {
  MEAL_ID: string;
  MEAL_NAME: string;
  /** In yuan, for one meal. */
  PAY_FEE: string;
  COUNT: number;
  DATES: string[];
}

export const bookMealChoice = handOver<BookMealChoice>('bookmealchoice', 'user', (stored) => {
  const DATES = texts(stored.DATES);
  const [MEAL_ID, MEAL_NAME, PAY_FEE] = [stored.MEAL_ID, stored.MEAL_NAME, stored.PAY_FEE].map(text);
  // Nobody pays what they cannot see.
  const isWhole = MEAL_ID && DATES.length && !Number.isNaN(number(PAY_FEE, Number.NaN));
  return isWhole
    ? { MEAL_ID, MEAL_NAME: MEAL_NAME!, PAY_FEE: PAY_FEE!, COUNT: DATES.length, DATES }
    : undefined;
});

/** "1" when meals were booked: the page where they were chosen shows them. */
export const bookedFlag = textHandOver('wiueriuqiowejklsa', 'user');

export const openBookMealConfirm = (choice: BookMealChoice) =>
  openFor(bookMealChoice, choice, BookMealConfirmPlace);
