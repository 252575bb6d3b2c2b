import { native } from '../../domain/bus/host/chooseHost';
import { type BusLine, lineAddress } from '../../domain/bus/lines/BusLine';
import { favouriteLines, toggleFavourite } from '../../domain/bus/lines/favourites';
import type { BizDriver } from '../../framework/page/startPage';
import type { FetchedPage } from '../../framework/widgets/lists/PagedRows';
import type { CollectionActions, CollectionView } from './CollectionView';

const PAGE_SIZE = 12;

/** Lists the favourite lines, the last one starred first. */
export class CollectionBizDriver implements BizDriver, CollectionActions {
  constructor(private readonly view: CollectionView) {
    view.actions = this;
  }

  onPageStart(): void {
    this.view.lines.refreshFirstPage();
  }

  /** The user may have changed their stars elsewhere. */
  onPageResume(): void {
    this.view.lines.refreshAllPages();
  }

  readonly loadLines = async (pageIndex: number): Promise<FetchedPage<BusLine>> => {
    const lines = favouriteLines().reverse();
    const end = pageIndex * PAGE_SIZE;
    return { items: lines.slice(end - PAGE_SIZE, end), total: lines.length };
  };

  openLine(line: BusLine): void {
    native.Goto(lineAddress(line));
  }

  removeLine(line: BusLine): void {
    toggleFavourite(line);
    this.view.lines.removeItem(line);
  }
}
