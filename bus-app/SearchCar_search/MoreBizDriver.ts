import { native } from '../../domain/bus/host/chooseHost';
import { forgetPlace } from '../../domain/bus/routes/chosenPlace';
import { type BusKind, type BusRow, findBuses, rememberFinding } from '../../domain/bus/search/busFindings';
import { SearchBizDriver } from '../../domain/bus/search/SearchBizDriver';
import type { SearchView } from '../../domain/bus/search/SearchView';
import { chosenResult, STATION_DESTINATION_KEYS } from '../../domain/bus/storeKeys';
import { leavePage } from '../../framework/runtime/visit';

/** Lists everything of one kind that was found. The search page below opens what is chosen. */
export class MoreBizDriver extends SearchBizDriver<BusRow> {
  constructor(
    view: SearchView<BusRow>,
    private readonly kind: BusKind,
  ) {
    super(view);
  }

  onPageStart(): void {
    forgetPlace(STATION_DESTINATION_KEYS);
  }

  async find(text: string, pageIndex: number, quiet: boolean) {
    const found = await findBuses(text, pageIndex, 15, quiet);
    return found && { items: found[this.kind].rows, total: found[this.kind].total };
  }

  choose(row: BusRow): void {
    leavePage(() => {
      rememberFinding(row);
      chosenResult.leave(row.finding.url);
      native.AlertOut();
    });
  }
}
