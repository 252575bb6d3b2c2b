import type { RoutePlan } from '../../contract/bus';
import { type BusAd, loadAd, openAd } from '../../domain/ads/BusAd';
import { native } from '../../domain/bus/host/chooseHost';
import { readPlan } from '../../domain/bus/routes/BusPlan';
import { ROUTE_PLANS_KEY } from '../../domain/bus/storeKeys';
import type { BizDriver } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { readLocalList } from '../../framework/runtime/store/localStore';
import type { Sent } from '../../framework/server/sent';
import type { RouteDetailsActions, RouteDetailsView } from './RouteDetailsView';

/** Shows the plans that the page below has found. */
export class RouteDetailsBizDriver implements BizDriver, RouteDetailsActions {
  constructor(
    private readonly view: RouteDetailsView,
    private readonly count: number,
  ) {
    view.actions = this;
  }

  async onPageStart(): Promise<void> {
    const plans = readLocalList(ROUTE_PLANS_KEY) as Sent<RoutePlan>[];
    this.view.plans = plans.slice(0, this.count).map(readPlan);
    this.view.ad = await loadAd(textGlobal('APP_ROUTE_PLANNING_DETAIL'));
  }

  openLine(address: string): void {
    native.Goto(address);
  }

  openAd(ad: BusAd): void {
    openAd(ad);
  }
}
