import { PlanOrder, planRoute, type RoutePlan } from '../../contract/bus';
import { native } from '../../domain/bus/host/chooseHost';
import { BUS_NEWS_LASTS, forgetBuses } from '../../domain/bus/lines/arrival';
import { pageAddress } from '../../domain/bus/pageAddress';
import { type BusPlan, readPlan } from '../../domain/bus/routes/BusPlan';
import { forgetPlace } from '../../domain/bus/routes/chosenPlace';
import type { Way } from '../../domain/bus/routes/Way';
import { rememberWay } from '../../domain/bus/routes/wayHistory';
import { STATION_DESTINATION_KEYS, shownPlans } from '../../domain/bus/storeKeys';
import type { BizDriver } from '../../framework/page/startPage';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { pageText } from '../../framework/runtime/store/pageText';
import { ask } from '../../framework/server/post';
import { list, number, type Sent } from '../../framework/server/sent';
import type { FetchedPage } from '../../framework/widgets/lists/PagedRows';
import type { RoutePlanActions, RoutePlanView } from './RoutePlanView';

const MOST_PLANS = 5;

/** Browsers load the page anew for who comes back to it. */
const chosenOrder = pageText('order', 'phone');

/** Asks for the plans of a way until they are there. */
export class RoutePlanBizDriver implements BizDriver, RoutePlanActions {
  /** The plans on the screen, as they came. */
  private sent: Sent<RoutePlan>[] = [];
  /** How long ago that was. */
  private age = stopwatch();
  private isLoading = false;

  constructor(
    private readonly view: RoutePlanView,
    private readonly way: Way,
  ) {
    view.actions = this;
    view.order = number(chosenOrder.read());
  }

  onPageStart(): void {
    forgetPlace(STATION_DESTINATION_KEYS);
    rememberWay(this.way);
    this.view.plans.reloadFirstPage();
  }

  onPageResume(): void {
    const { plans } = this.view;
    if (this.age() < BUS_NEWS_LASTS) return;
    forgetBuses(plans.items);
    plans.redrawRows();
    plans.refreshAllPages(true);
  }

  readonly loadPlans = async (_: number, quiet: boolean): Promise<FetchedPage<BusPlan> | undefined> => {
    const { view } = this;
    const { start, end } = this.way;
    this.isLoading = !quiet;
    const asked = {
      START_LONGITUDE: start.longitude,
      START_LATITUDE: start.latitude,
      END_LONGITUDE: end.longitude,
      END_LATITUDE: end.latitude,
      QUERY_NUMBER: MOST_PLANS,
      LINE_TYPE: view.order === 0 ? PlanOrder.changes : PlanOrder.stops,
    } as const;
    const reply = await ask(planRoute, asked, { cancelPrevious: true, quiet }).finally(() => {
      this.isLoading = false;
    });
    if (!reply) return undefined;
    // Nobody has asked for news: the plans are as good as before.
    if (quiet && !reply.ok) return { items: view.plans.items };
    this.age = stopwatch();
    this.sent = list(reply.body.LIST).slice(0, MOST_PLANS);
    return { items: this.sent.map(readPlan) };
  };

  showOrder(index: number): void {
    if (this.isLoading || index === this.view.order) return;
    this.view.order = index;
    chosenOrder.keep(String(index));
    this.view.plans.reloadFirstPage();
  }

  openPlan(plan: BusPlan): void {
    const { start, end } = this.way;
    shownPlans.leave(JSON.stringify(this.sent));
    native.Goto(
      pageAddress('routeDetails', {
        START_ADRESS: start.name,
        END_ADRESS: end.name,
        QUERY_TYPE: this.view.order + 1,
        KEY: this.view.plans.items.indexOf(plan),
        liLength: MOST_PLANS,
      }),
    );
  }
}
