import type { Meal, MealBooking } from '../../contract/meals';
import { type Sent, text } from '../../framework/server/sent';

/** A meal that can be booked, or the booking of one. */
export interface ListedMeal {
  /** Of the meal or of the booking. */
  id: string;
  name: string;
  /** In yuan, as the server sends it. */
  price: string;
  /** Where it is handed out, once it is booked. */
  place?: string;
}

export const readMeal = ({ MEAL_ID, MEAL_NAME, PAY_FEE }: Sent<Meal>): ListedMeal => ({
  id: text(MEAL_ID),
  name: text(MEAL_NAME),
  price: text(PAY_FEE),
});

export const readBooking = ({ SID, MEAL_NAME, PAY_FEE, DISPATCH_NAME }: Sent<MealBooking>): ListedMeal => ({
  id: text(SID),
  name: text(MEAL_NAME),
  price: text(PAY_FEE),
  place: text(DISPATCH_NAME),
});
