import { textGlobal } from '../../framework/runtime/globals';
import { type BusAd, loadAd, openAd } from '../ads/BusAd';
import { openTarget } from '../openTarget';
import { closeDailyAd, loadDailyAd } from './dailyAd';
import type { LineAdsActions, LineAdsView } from './LineAdsView';

/** The advertisements of the line page. The user can close one for this visit, the other for the day. */
export class LineAdsBizDriver implements LineAdsActions {
  constructor(private readonly view: LineAdsView) {
    view.actions = this;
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
