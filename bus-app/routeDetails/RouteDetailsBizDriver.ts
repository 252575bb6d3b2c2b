import { type RoutePlan, StopsAway } from '../../contract/bus';
import { type BusAd, loadAd, openAd } from '../../domain/ads/BusAd';
import { native } from '../../domain/bus/host/chooseHost';
import { BUS_NEWS_LASTS } from '../../domain/bus/lines/arrival';
import { readPlan } from '../../domain/bus/routes/BusPlan';
import { shownPlans } from '../../domain/bus/storeKeys';
import type { BizDriver } from '../../framework/page/startPage';
import { textGlobal } from '../../framework/runtime/globals';
import { parseList } from '../../framework/runtime/store/localStore';
import { pageText } from '../../framework/runtime/store/pageText';
import { number, type Sent } from '../../framework/server/sent';
import type { RouteDetailsActions, RouteDetailsView } from './RouteDetailsView';

/** In milliseconds. The phone may load the page anew much later. */
const openedAt = pageText('openedAt', 'phone');

/** Index of the plan that the user has seen last. Browsers load the page anew for who comes back to it. */
const shownPlan = pageText('plan', 'phone');

/** Shows the plans that the page below has found. */
export class RouteDetailsBizDriver implements BizDriver, RouteDetailsActions {
  constructor(
    private readonly view: RouteDetailsView,
    private readonly count: number,
    chosen: number,
  ) {
    view.actions = this;
    view.first = number(shownPlan.read(), chosen);
  }

  async onPageStart(): Promise<void> {
    const sent: Sent<RoutePlan>[] = parseList(shownPlans.openedFor());
    this.view.plans = sent.slice(0, this.count).map(readPlan);
    if (!openedAt.read()) openedAt.keep(String(Date.now()));
    this.onPageResume();
    this.view.ad = await loadAd(textGlobal('APP_ROUTE_PLANNING_DETAIL'));
  }

  onPageResume(): void {
    if (Date.now() - Number(openedAt.read()) < BUS_NEWS_LASTS) return;
    this.view.plans = this.view.plans.map((plan) => ({ ...plan, stationsAway: StopsAway.unknown }));
  }

  notePlan(index: number): void {
    shownPlan.keep(String(index));
  }

  openLine(address: string): void {
    native.Goto(address);
  }

  openAd(ad: BusAd): void {
    openAd(ad);
  }
}
