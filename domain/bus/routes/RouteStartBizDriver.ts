import type { BizDriver } from '../../../framework/page/startPage';
import { toast } from '../../../framework/runtime/toast';
import { native } from '../host/chooseHost';
import { getPosition } from '../host/getPosition';
import type { HostPosition } from '../host/Native';
import { pageAddress } from '../pageAddress';
import { clearHistory } from '../search/clearHistory';
import { ROUTE_END_KEYS, ROUTE_HISTORY_KEY, ROUTE_START_KEYS } from '../storeKeys';
import { type ChosenPlace, placeValues, takePlace } from './chosenPlace';
import { editedSavedAddress, type SavedAddress } from './editedSavedAddress';
import type { RouteStartActions, RouteStartView } from './RouteStartView';
import { deleteAddress, hasPlace, newAddress, placeOf, savedAddresses } from './savedAddresses';
import { isOwnPosition, OWN_POSITION, plansAddress, type Way } from './Way';
import { waysPlanned } from './wayHistory';

const searchPlace = (text: string, otherEnd = {}) =>
  native.Alert(pageAddress('search', { text, ...otherEnd }));

/** The search hands the way's other end back, too: some hosts load this page anew when it shows again. */
const searchEnd = (text: string, otherKeys: typeof ROUTE_END_KEYS, other?: ChosenPlace) =>
  searchPlace(text, other?.longitude ? placeValues(otherKeys, other) : {});

/** Takes the two ends of a way, or one that the user goes often, to its plans. */
export class RouteStartBizDriver implements BizDriver, RouteStartActions {
  /** Counts what the user does: a position that comes late must not open what is no longer wanted. */
  private steps = 0;
  /** Where the phone was found in this visit. */
  private here?: ChosenPlace;

  constructor(
    private readonly view: RouteStartView,
    private readonly noStartText = '输入起点',
  ) {
    view.actions = this;
  }

  onPageStart(): void {
    this.takePlaces();
    if (isOwnPosition(this.view.start) || isOwnPosition(this.view.end)) this.locate();
  }

  onPagePause(): void {
    this.steps++;
    this.here = undefined;
  }

  onPageResume(): void {
    this.onPageStart();
  }

  onMenuSelect(): void {
    this.search();
  }

  /** Shows what other pages have left in the store. */
  private takePlaces(): void {
    const { view } = this;
    view.start = takePlace(ROUTE_START_KEYS) ?? view.start;
    view.end = takePlace(ROUTE_END_KEYS) ?? view.end;
    view.addresses = savedAddresses();
    view.history = waysPlanned();
  }

  /** Finds out where the phone is; undefined when it can't be found out, which the user hears. */
  private async locate(): Promise<ChosenPlace | undefined> {
    const { view } = this;
    view.locating = true;
    // Where a slow phone was found a moment ago is good enough.
    const position = await getPosition(this.here && 1000, this.takePosition);
    view.locating = false;
    if (position) this.takePosition(position);
    if (!this.here) toast('定位失败');
    return this.here;
  }

  private readonly takePosition = ({ longitude, latitude }: HostPosition): void => {
    const { view } = this;
    const here = { ...OWN_POSITION, longitude, latitude };
    this.here = here;
    if (isOwnPosition(view.start)) view.start = here;
    if (isOwnPosition(view.end)) view.end = here;
  };

  search(): void {
    const { start, end } = this.view;
    if (!start?.longitude) toast(this.noStartText);
    else if (!end?.longitude) toast('输入目的地');
    else this.openPlans({ start, end });
  }

  async plan({ start, end }: Way): Promise<void> {
    const step = ++this.steps;
    if (!isOwnPosition(start) && !isOwnPosition(end)) {
      this.openPlans({ start, end });
      return;
    }
    const here = await this.locate();
    if (!here || step !== this.steps) return;
    this.openPlans({ start: isOwnPosition(start) ? here : start, end: isOwnPosition(end) ? here : end });
  }

  private openPlans(way: Way): void {
    const { start, end } = way;
    if (start.longitude === end.longitude && start.latitude === end.latitude) toast('起终点不能完全相同');
    else native.Goto(plansAddress(way));
  }

  choosePlace(which: keyof Way): void {
    editedSavedAddress.forget();
    const { start, end } = this.view;
    if (which === 'start') searchEnd('输入起点', ROUTE_END_KEYS, end);
    else searchEnd('输入目的地', ROUTE_START_KEYS, start);
  }

  swapPlaces(): void {
    const { view } = this;
    [view.start, view.end] = [view.end, view.start];
  }

  goTo(address: SavedAddress): void {
    this.plan({ start: OWN_POSITION, end: placeOf(address) });
  }

  addAddress(): void {
    this.moveAddress(newAddress);
  }

  moveAddress(address: SavedAddress): void {
    editedSavedAddress.leave(address);
    searchPlace(hasPlace(address) ? address.address : '输入地点');
  }

  renameAddress(address: SavedAddress): void {
    editedSavedAddress.leave(address);
    native.Alert('add_search_name.html');
  }

  deleteAddress(address: SavedAddress): void {
    deleteAddress(address);
    this.view.addresses = savedAddresses();
  }

  async clearHistory(): Promise<void> {
    await clearHistory(ROUTE_HISTORY_KEY);
    this.view.history = waysPlanned();
  }
}
