import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';

// Meals of the staff. Days are "yyyy-MM-dd", months "yyyy-MM", prices yuan.

/** A booked day is bookable too while its meal can still be changed. */
export const mealMonth = apiCall<{ MONTH: string }, { BOOKABLE_DATES: string[]; BOOKED_DATES: string[] }>(
  'buscard-api/meal/month_book/list',
);

export interface Meal {
  MEAL_ID: string;
  MEAL_NAME: string;
  PAY_FEE: string;
}

export const mealList = apiCall<NoParameters, { LIST: Meal[] }>('buscard-api/meal/list');

export const mealPlaces = apiCall<NoParameters, { LIST: { DISPATCH_ID: string; DISPATCH_NAME: string }[] }>(
  'buscard-api/meal/dispatch/list',
);

/** Books a meal for each of the days and charges the staff card. */
export const bookMeals = changeCall<{ MEAL_ID: string; DISPATCH_ID: string; DATES: string[] }>(
  'buscard-api/meal/book/add',
);

export interface MealBooking {
  SID: string;
  MEAL_NAME: string;
  DISPATCH_NAME: string;
  PAY_FEE: string;
}

export const dayBookings = apiCall<{ DATE: string }, { LIST: MealBooking[] }>(
  'buscard-api/meal/day_book/list',
);

export const BookingState = {
  cancelled: -1,
  open: 0,
  eaten: 1,
} as const;
export type BookingState = (typeof BookingState)[keyof typeof BookingState];

export interface MealRecord extends MealBooking {
  BOOK_DATE: string;
  BOOK_STATE: BookingState;
  /** 1 while it can be cancelled. */
  CAN_CANCEL: number;
}

/** COUNT is the number of bookings. A month can go on on the next page. */
export const mealRecords = apiCall<PageParameters, ListBody<{ BOOK_MONTH: string; BOOK_LIST: MealRecord[] }>>(
  'buscard-api/meal/book/list',
);

export const cancelMeal = changeCall<{ SID: string }>('buscard-api/meal/book/cancel');
