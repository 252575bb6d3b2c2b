import { bookMeals, dayBookings, mealPlaces } from '../../contract/meals';
import { type BookMealChoice, bookedFlag, bookMealChoice } from '../../domain/meals/openBookMealConfirm';
import { BookMealRecordPlace } from '../../domain/places/cardPlaces';
import { goToPlace } from '../../framework/page/moduleLoader';
import type { BizDriver } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { findThere, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { list, text, texts } from '../../framework/server/sent';
import { findUnclear, settle } from '../../framework/server/unclearChanges';
import type { BookMealConfirmActions, BookMealConfirmView } from './BookMealConfirmView';

/** Looks whether the meal is booked: for all days or none. Some of them may have been cancelled since. */
async function findBookings({ DATES, MEAL_NAME }: Pick<BookMealChoice, 'DATES' | 'MEAL_NAME'>) {
  const found = await Promise.all(
    texts(DATES).map((DATE) => findThere(dayBookings, { DATE }, saying({ MEAL_NAME }))),
  );
  return found.find(Boolean) ?? (found.includes(undefined) ? undefined : false);
}

/** Books what was chosen on the page before. The booking is the payment: the server charges the staff card. */
export class BookMealConfirmBizDriver implements BizDriver, BookMealConfirmActions {
  constructor(private readonly view: BookMealConfirmView) {
    view.actions = this;
    view.choice = bookMealChoice.takeOpenedFor();
  }

  onPageStart(): void {
    if (this.view.choice) this.loadPlaces();
  }

  /** Who comes back may have logged in meanwhile. */
  onPageResume(): void {
    if (this.view.places === 'unknown') this.loadPlaces();
    if (this.view.isUnknown) this.findBooking();
  }

  /** Without a booking the choice is there again. */
  readonly findBooking = async (): Promise<void> => {
    const found = await findUnclear(bookMeals, findBookings);
    if (found) {
      settle(bookMeals);
      await this.leave();
    } else if (found === false) this.view.isUnknown = false;
  };

  readonly loadPlaces = async (): Promise<void> => {
    const { view } = this;
    view.places = 'asked';
    const body = await post(mealPlaces, {}, { cancelPrevious: true });
    const places = list(body?.LIST).map(({ DISPATCH_ID, DISPATCH_NAME }) => ({
      id: text(DISPATCH_ID),
      name: text(DISPATCH_NAME),
    }));
    withValues(view, { places: body ? places : 'unknown', place: places[0] });
  };

  readonly bookMeals = async (): Promise<void> => {
    const { choice, place, places } = this.view;
    if (!choice) return;
    if (!place) {
      toast(places === 'asked' ? '正在加载取餐地点，请稍候' : '取餐地点加载失败，请重试');
      return;
    }
    this.view.isBooking = true;
    await submitOnce(() => this.book(choice, place.id));
    this.view.isBooking = false;
  };

  readonly openRecords = (): void => goToPlace(BookMealRecordPlace);

  private async book(choice: BookMealChoice, place: string): Promise<void> {
    const { view } = this;
    const { MEAL_ID, MEAL_NAME, DATES } = choice;
    const booked = await post(
      bookMeals,
      { MEAL_ID, DISPATCH_ID: place, DATES },
      {
        deed: { DATES, MEAL_NAME },
        findOut: findBookings,
        whenOther: () => {
          toast('刚才的订餐已经成功，没有再次预订');
          this.openRecords();
        },
        whenUnclear() {
          view.isUnknown = true;
        },
      },
    );
    if (booked) await this.leave();
  }

  private async leave(): Promise<void> {
    bookMealChoice.finish();
    bookedFlag.leave('1');
    await toastAndGoBack('预订成功');
  }
}
