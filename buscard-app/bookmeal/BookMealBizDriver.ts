import { dayBookings, mealList, mealMonth } from '../../contract/meals';
import { cancelBooking } from '../../domain/meals/cancelBooking';
import { bookedFlag, openBookMealConfirm } from '../../domain/meals/openBookMealConfirm';
import { BookMealRecordPlace } from '../../domain/places/cardPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem } from '../../framework/runtime/phone/titleBar';
import { appSession } from '../../framework/runtime/store/session';
import { timeText } from '../../framework/runtime/texts/serverTime';
import { toast } from '../../framework/runtime/toast';
import { withValues } from '../../framework/runtime/withValues';
import { post } from '../../framework/server/post';
import { list, texts } from '../../framework/server/sent';
import type { BookMealActions, BookMealView } from './BookMealView';
import { type ListedMeal, readBooking, readMeal } from './ListedMeal';

/** Lets the user choose days and a meal, or cancel what is booked. */
export class BookMealBizDriver implements BizDriver, BookMealActions {
  private session = '';
  /** Whether the server has told of the month since anything may have been booked or cancelled. */
  private isMonthCurrent = false;
  /** What can be booked, on any day. */
  private meals?: ListedMeal[];

  constructor(private readonly view: BookMealView) {
    view.actions = this;
    view.month = timeText(new Date(), 'yyyy-MM');
  }

  onPageStart(): void {
    bookedFlag.forget();
    setRightItem({ id: 'records', icon: `${textGlobal('BOOK_MEAL_LIST')}.png` });
    this.session = appSession.id;
    this.reload();
  }

  /** Other pages book and cancel. Of several days that were booked, the first one shows its booking. */
  onPageResume(): void {
    const { view } = this;
    if (bookedFlag.take()) {
      view.isMulti = false;
      view.chosen = view.chosen.slice(0, 1);
    }
    if (this.session === appSession.id) {
      this.reload();
    } else {
      this.session = appSession.id;
      this.showMonth(view.month);
    }
  }

  onMenuSelect(): void {
    goToPlace(BookMealRecordPlace);
  }

  readonly showMonth = (month: string): void => {
    withValues(this.view, { month, bookable: undefined, booked: [], chosen: [] });
    this.reload();
  };

  readonly toggleMultiSelect = (): void => {
    this.view.isMulti = !this.view.isMulti;
    this.choose([]);
  };

  readonly chooseDay = (date: string): void => {
    const { isMulti, booked, chosen } = this.view;
    const isChosen = chosen.includes(date);
    if (!isMulti) {
      if (!isChosen) this.choose([date]);
    } else if (booked.includes(date)) {
      toast('该天已订餐');
    } else {
      this.choose(isChosen ? chosen.filter((other) => other !== date) : [...chosen, date]);
    }
  };

  /** What belongs to the chosen days: their bookings or, on free days, the meals. */
  readonly loadMeals = async () => {
    const { view } = this;
    if (!this.isMonthCurrent && !(await this.loadMonth())) return undefined;
    const [day] = view.chosen;
    if (!day) return { items: [] };
    const items = view.booked.includes(day) ? await this.loadBookings(day) : await this.loadBookable();
    return items && { items };
  };

  readonly bookMeal = ({ id, name, price }: ListedMeal): void => {
    const DATES = [...this.view.chosen].sort();
    openBookMealConfirm({ MEAL_ID: id, MEAL_NAME: name, PAY_FEE: price, COUNT: DATES.length, DATES });
  };

  readonly cancelMeal = async ({ id }: ListedMeal): Promise<void> => {
    if ((await cancelBooking(id, this.view.chosen[0]!)) !== undefined) this.reload();
  };

  private choose(days: readonly string[]): void {
    this.view.chosen = days;
    this.view.list.reloadFirstPage();
  }

  private reload(): void {
    this.isMonthCurrent = false;
    this.meals = undefined;
    this.view.list.reloadFirstPage();
  }

  /** Gives whether the server has answered. The answer for a month that the user has left never arrives. */
  private async loadMonth(): Promise<boolean> {
    const { view } = this;
    const body = await post(mealMonth, { MONTH: view.month }, { cancelPrevious: true });
    if (!body) return false;
    const bookable = texts(body.BOOKABLE_DATES);
    const booked = texts(body.BOOKED_DATES);
    // Nobody books a day twice because it was free when they chose it. A single day keeps its booking, also when nothing
    // more can be booked.
    const isOpen = (date: string) => (booked.includes(date) ? !view.isMulti : bookable.includes(date));
    withValues(view, { bookable, booked, chosen: view.chosen.filter(isOpen) });
    this.isMonthCurrent = true;
    return true;
  }

  private async loadBookings(day: string): Promise<ListedMeal[] | undefined> {
    const body = await post(dayBookings, { DATE: day }, { cancelPrevious: true });
    return body && list(body.LIST).map(readBooking);
  }

  private async loadBookable(): Promise<ListedMeal[] | undefined> {
    const body = this.meals ? undefined : await post(mealList, {}, { cancelPrevious: true });
    if (body) this.meals = list(body.LIST).map(readMeal);
    return this.meals;
  }
}
