import { askAbove, onAnswerAbove } from '../host/askAbove';
import { native } from '../host/chooseHost';
import { pageAddress } from '../pageAddress';
import { forgetPlace } from '../routes/chosenPlace';
import { chosenResult, SEARCH_HISTORY_KEY, STATION_DESTINATION_KEYS } from '../storeKeys';
import type { MoreRow } from './BusSearchView';
import {
  type BusFindings,
  type BusKind,
  type BusRow,
  busHistory,
  findBuses,
  rememberFinding,
} from './busFindings';
import { clearHistory } from './clearHistory';
import { SearchBizDriver } from './SearchBizDriver';

const PAGE_SIZE = 5;

/** Finds lines and stations while the user types, and opens them. */
export class BusSearchBizDriver extends SearchBizDriver<BusRow | MoreRow> {
  onPageStart(): void {
    forgetPlace(STATION_DESTINATION_KEYS);
    onAnswerAbove(() => {
      const address = chosenResult.take();
      if (address) native.Goto(address);
    });
  }

  async find(text: string, _pageIndex: number, quiet: boolean) {
    const found = await findBuses(text, 1, PAGE_SIZE, quiet);
    if (!found) return undefined;
    const block = (kind: BusKind, heading: string) => [
      ...found[kind].rows,
      ...this.moreOf(found[kind], heading, pageAddress('SearchCar_search', { type: kind, txt: text })),
    ];
    return { items: [...block('Bus', '线路'), ...block('Station', '车站')] };
  }

  private moreOf({ total }: BusFindings, heading: string, more: string): MoreRow[] {
    return total > PAGE_SIZE ? [{ name: `查看更多${heading}`, heading, more }] : [];
  }

  history(): BusRow[] {
    return busHistory();
  }

  clearHistory(): Promise<void> {
    return clearHistory(SEARCH_HISTORY_KEY);
  }

  choose(row: BusRow | MoreRow): void {
    if ('more' in row) {
      askAbove(row.more);
      return;
    }
    rememberFinding(row);
    native.Goto(row.finding.url);
  }
}
