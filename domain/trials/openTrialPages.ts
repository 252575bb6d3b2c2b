import { textHandOver } from '../../framework/runtime/handOver';
import { goToPlace } from '../../framework/server/moduleLoader';
import { TrialSkuDetailPlace, TryLuckDetailPlace, TryLuckSuccessPlace } from '../places/trialPlaces';

// The pages about trials and draws, and what each is opened for.

/** The daily trial whose goods are shown. */
export const shownTrial = textHandOver('34370fehnlfnl34000fh', 'phone');

export function openTrialSkuDetail(trialId: string): void {
  shownTrial.leave(trialId);
  goToPlace(TrialSkuDetailPlace);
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
