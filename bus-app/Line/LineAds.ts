import { textGlobal } from '../../framework/runtime/globals';
import { type BusAd, loadAd, openAd } from '../ads/BusAd';
import { openTarget } from '../openTarget';
import { closeDailyAd, loadDailyAd } from './dailyAd';
import type { AdActions, LineView } from './LineView';

/** The advertisements of the line page: one under the stations, one that floats until it is closed for the day. */
export class LineAds implements AdActions {
  constructor(private readonly view: LineView) {
    view.adActions = this;
  }

  async load(): Promise<void> {
    const { view } = this;
    [view.banner, view.floatingAd] = await Promise.all([
      loadAd(textGlobal('APP_ROUTE_DETAIL')),
      loadDailyAd(),
    ]);
  }

  openBanner(ad: BusAd): void {
    openAd(ad);
  }

  closeBanner(): void {
    this.view.banner = undefined;
  }

  openFloatingAd({ target }: BusAd): void {
    if (target) openTarget(target);
  }

  closeFloatingAd(): void {
    closeDailyAd();
    this.view.floatingAd = undefined;
  }
}
