import { type BusAd, loadAd, openAd } from '../../domain/ads/BusAd';
import { openTarget } from '../../domain/bus/host/openTarget';
import { textGlobal } from '../../framework/runtime/globals';
import { closeDailyAd, loadDailyAd } from './dailyAd';
import type { AdPlace, LineAdsActions, LineAdsView } from './LineAdsView';

/** The advertisements of the line page. The user can close one for this visit, the other for the day. */
export class LineAdsBizDriver implements LineAdsActions {
  constructor(private readonly view: LineAdsView) {
    view.actions = this;
  }

  async load(): Promise<void> {
    const { view } = this;
    [view.banner, view.floating] = await Promise.all([loadAd(textGlobal('APP_ROUTE_DETAIL')), loadDailyAd()]);
  }

  openAd(place: AdPlace, ad: BusAd): void {
    if (place === 'banner') openAd(ad);
    else if (ad.target) openTarget(ad.target);
  }

  closeAd(place: AdPlace): void {
    if (place === 'floating') closeDailyAd();
    this.view[place] = undefined;
  }
}
