import type { DrawSettlement } from '../../contract/draws';
import type { TrialSettlement } from '../../contract/trials';
import { goToPlace } from '../../framework/page/moduleLoader';
import { openFor } from '../../framework/page/openFor';
import type { Place } from '../../framework/runtime/places/places';
import { handOver, textHandOver } from '../../framework/runtime/store/handOver';
import type { Sent } from '../../framework/server/sent';
import { settledBody, settledOrder } from '../checkout/openPreOrder';
import {
  TrialPreorderPlace,
  TrialSkuDetailPlace,
  TryLuckDetailPlace,
  TryLuckJoinRecordPlace,
  TryLuckPreorderPlace,
  TryLuckSuccessPlace,
  TryLuckWinRecordPlace,
} from '../places/trialPlaces';

// The pages about trials and draws, and what each is opened for.

/** The daily trial whose goods are shown. */
export const shownTrial = textHandOver('34370fehnlfnl34000fh', 'phone');

export const openTrialSkuDetail = (trialId: string) => openFor(shownTrial, trialId, TrialSkuDetailPlace);

/** The trial that this page was opened for. Who follows a shared link comes without a page before. */
export const openedTrial = (): string =>
  new URLSearchParams(location.search).get('skuId') || (shownTrial.openedFor() ?? '');

/** Opens the page where a trial is ordered, for what the city says that this would be and cost. */
export const openTrialPreorder = (settled: Sent<TrialSettlement>) =>
  openFor(settledOrder, settled, TrialPreorderPlace);

/** The draw that is shown, and which of its issues. */
export const shownDraw = textHandOver('dlkfjalsjfnesdfmwnn', 'phone');
export const shownIssue = textHandOver('wqeirncbxjh3212fdw', 'phone');

/** The issue of a draw that this page was opened for. Who follows a shared link comes without a page before. */
export function openedIssue(): { drawId: string; issue: string } {
  const query = new URLSearchParams(location.search);
  const [drawId, issue] = [query.get('skuId'), query.get('issue')];
  return drawId && issue
    ? { drawId, issue }
    : { drawId: shownDraw.openedFor() ?? '', issue: shownIssue.openedFor() ?? '' };
}

function openForIssue(place: Place, drawId: string, issue: string): void {
  shownDraw.leave(drawId);
  shownIssue.leave(issue);
  goToPlace(place);
}

export const openTryLuckDetail = (drawId: string, issue: string) =>
  openForIssue(TryLuckDetailPlace, drawId, issue);
/** Who takes part in an issue. */
export const openTryLuckJoinRecord = (drawId: string, issue: string) =>
  openForIssue(TryLuckJoinRecordPlace, drawId, issue);
/** Who has won the same goods. */
export const openTryLuckWinRecord = (drawId: string, issue: string) =>
  openForIssue(TryLuckWinRecordPlace, drawId, issue);

/** What the city said that tries would be and cost. */
export const settledTries = handOver<Sent<DrawSettlement>>('wprmlkjgplkdjf5443', 'user', settledBody);

export const openTryLuckPreorder = (settled: Sent<DrawSettlement>) =>
  openFor(settledTries, settled, TryLuckPreorderPlace);

/** The order whose lucky numbers are told. */
export const drawnOrder = textHandOver('fasdfasfoiewrwqn365', 'user');

export const openTryLuckResult = (orderId: string) => openFor(drawnOrder, orderId, TryLuckSuccessPlace);
