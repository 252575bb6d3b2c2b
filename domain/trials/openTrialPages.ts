import type { TrialSettlement } from '../../contract/trials';
import { textHandOver } from '../../framework/runtime/handOver';
import { goToPlace } from '../../framework/server/moduleLoader';
import type { Sent } from '../../framework/server/sent';
import { settlementReply } from '../checkout/openPreOrder';
import {
  TrialPreorderPlace,
  TrialSkuDetailPlace,
  TryLuckDetailPlace,
  TryLuckSuccessPlace,
} from '../places/trialPlaces';

// The pages about trials and draws, and what each is opened for.

/** The daily trial whose goods are shown. */
export const shownTrial = textHandOver('34370fehnlfnl34000fh', 'phone');

export function openTrialSkuDetail(trialId: string): void {
  shownTrial.leave(trialId);
  goToPlace(TrialSkuDetailPlace);
}

/** Who follows a shared link comes without a page before. */
export function adoptTrialSkuParams(): void {
  const trialId = new URLSearchParams(location.search).get('skuId');
  if (trialId) shownTrial.leave(trialId);
}

/** Opens the page where a trial is ordered, for what the city says that this would be and cost. */
export function openTrialPreorder(settled: Sent<TrialSettlement>): void {
  settlementReply.leave(JSON.stringify(settled));
  goToPlace(TrialPreorderPlace);
}

/** The draw that is shown, and which of its issues. */
export const shownDraw = textHandOver('dlkfjalsjfnesdfmwnn', 'phone');
export const shownIssue = textHandOver('wqeirncbxjh3212fdw', 'phone');

export function openTryLuckDetail(drawId: string, issue: string): void {
  shownDraw.leave(drawId);
  shownIssue.leave(issue);
  goToPlace(TryLuckDetailPlace);
}

/** The order whose lucky numbers are told. */
export const drawnOrder = textHandOver('fasdfasfoiewrwqn365', 'user');

export function openTryLuckResult(orderId: string): void {
  drawnOrder.leave(orderId);
  goToPlace(TryLuckSuccessPlace);
}
