import { bookMeals, mealPlaces } from '../../contract/meals';
import { bookedFlag, bookMealChoice } from '../../domain/meals/openBookMealConfirm';
import { BookMealRecordPlace } from '../../domain/places/cardPlaces';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { goToPlace } from '../../framework/server/moduleLoader';
import { post } from '../../framework/server/post';
import { list, text } from '../../framework/server/sent';
import type { BizDriver } from '../../framework/server/startPage';
import { submitOnce } from '../../framework/server/submitOnce';
import type { BookMealConfirmActions, BookMealConfirmView } from './BookMealConfirmView';

/** Books what was chosen on the page before. The booking is the payment: the server charges the staff card. */
export class BookMealConfirmBizDriver implements BizDriver, BookMealConfirmActions {
  constructor(private readonly view: BookMealConfirmView) {
    view.actions = this;
    view.choice = bookMealChoice.take();
  }

  onPageStart(): void {
    if (this.view.choice) this.loadPlaces();
  }

  /** Who comes back may have logged in meanwhile. */
  onPageResume(): void {
    if (this.view.places === 'unknown') this.loadPlaces();
  }

  readonly loadPlaces = async (): Promise<void> => {
    const { view } = this;
    const body = await post(mealPlaces, {}, { cancelPrevious: true });
    const places = list(body?.LIST).map(({ DISPATCH_ID, DISPATCH_NAME }) => ({
      id: text(DISPATCH_ID),
      name: text(DISPATCH_NAME),
    }));
    Object.assign(view, { places: body ? places : 'unknown', place: places[0] });
  };

  readonly bookMeals = async (): Promise<void> => {
    const { choice, place } = this.view;
    if (!choice) return;
    if (place) await submitOnce(() => this.book(choice, place.id));
    else toast('请选择取餐地点');
  };

  readonly openRecords = (): void => goToPlace(BookMealRecordPlace);

  private async book({ MEAL_ID, DATES }: { MEAL_ID: string; DATES: string[] }, place: string): Promise<void> {
    const { view } = this;
    const booked = await post(
      bookMeals,
      { MEAL_ID, DISPATCH_ID: place, DATES },
      {
        whenUnclear() {
          view.isUnknown = true;
        },
      },
    );
    if (!booked) return;
    bookedFlag.leave('1');
    await toastAndGoBack('预订成功');
  }
}
