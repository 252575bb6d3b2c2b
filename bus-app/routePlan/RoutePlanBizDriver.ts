import { PlanOrder, planRoute } from '../../contract/bus';
import { native } from '../../domain/bus/host/chooseHost';
import { pageAddress } from '../../domain/bus/pageAddress';
import { type BusPlan, readPlan } from '../../domain/bus/routes/BusPlan';
import { forgetPlace } from '../../domain/bus/routes/chosenPlace';
import type { Way } from '../../domain/bus/routes/Way';
import { rememberWay } from '../../domain/bus/routes/wayHistory';
import { ROUTE_PLANS_KEY, STATION_DESTINATION_KEYS } from '../../domain/bus/storeKeys';
import type { BizDriver } from '../../framework/page/startPage';
import { writeLocal } from '../../framework/runtime/store/localStore';
import { ask } from '../../framework/server/post';
import { list } from '../../framework/server/sent';
import type { FetchedPage } from '../../framework/widgets/lists/PagedRows';
import type { RoutePlanActions, RoutePlanView } from './RoutePlanView';

const MOST_PLANS = 5;

/** Asks for the plans of a way until they are there. */
export class RoutePlanBizDriver implements BizDriver, RoutePlanActions {
  private shown: BusPlan[] = [];
  private isLoading = false;

  constructor(
    private readonly view: RoutePlanView,
    private readonly way: Way,
  ) {
    view.actions = this;
  }

  onPageStart(): void {
    forgetPlace(STATION_DESTINATION_KEYS);
    rememberWay(this.way);
    this.view.plans.reloadFirstPage();
  }

  readonly loadPlans = async (_: number, quiet: boolean): Promise<FetchedPage<BusPlan> | undefined> => {
    const { view } = this;
    const { start, end } = this.way;
    this.isLoading = true;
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
    const plans = list(reply.body.LIST).slice(0, MOST_PLANS);
    if (reply.ok) writeLocal(ROUTE_PLANS_KEY, JSON.stringify(plans));
    this.shown = plans.map(readPlan);
    return { items: this.shown };
  };

  showOrder(index: number): void {
    if (this.isLoading || index === this.view.order) return;
    this.view.order = index;
    this.view.plans.reloadFirstPage();
  }

  openPlan(plan: BusPlan): void {
    const { start, end } = this.way;
    native.Goto(
      pageAddress('routeDetails', {
        START_ADRESS: start.name,
        END_ADRESS: end.name,
        QUERY_TYPE: this.view.order + 1,
        KEY: this.shown.indexOf(plan),
        liLength: MOST_PLANS,
      }),
    );
  }
}
