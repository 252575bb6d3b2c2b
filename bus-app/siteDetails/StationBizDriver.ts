import { linesOfStation, type StationLine as SentLine } from '../../contract/bus';
import { askAbove, onAnswerAbove } from '../../domain/bus/host/askAbove';
import { native } from '../../domain/bus/host/chooseHost';
import { getPosition } from '../../domain/bus/host/getPosition';
import { BUS_NEWS_LASTS, forgetBuses } from '../../domain/bus/lines/arrival';
import { type BusLine, type BusStation, lineAddressFrom } from '../../domain/bus/lines/BusLine';
import type { NextBus, StationLine } from '../../domain/bus/lines/BusLineXSwipeModule';
import { rememberDirection, rememberedDirection } from '../../domain/bus/lines/directionMemory';
import { favouriteKeys, refreshFavourites, toggleFavourite } from '../../domain/bus/lines/favourites';
import { pageAddress } from '../../domain/bus/pageAddress';
import { takePlace } from '../../domain/bus/routes/chosenPlace';
import { plansAddress } from '../../domain/bus/routes/Way';
import { STATION_DESTINATION_KEYS } from '../../domain/bus/storeKeys';
import type { BizDriver } from '../../framework/page/startPage';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { toast } from '../../framework/runtime/toast';
import { ask } from '../../framework/server/post';
import { list, number, type Sent, text } from '../../framework/server/sent';
import type { FetchedPage } from '../../framework/widgets/lists/PagedRows';
import type { StationActions, StationView } from './StationView';

const readDirection = (sent: Sent<SentLine>): NextBus => ({
  line: {
    id: number(sent.SUB_ROUTEID),
    name: text(sent.BUS_NAME),
    direction: number(sent.TYPE),
    from: text(sent.BUS_START_STATION),
    to: text(sent.BUS_END_STATION),
    firstBus: text(sent.STARTTIME),
    lastBus: text(sent.ENDTIME),
    fare: text(sent.PRICE_NOTE),
  },
  stationsAway: number(sent.NOWBUS_STOP, -1),
});

/** Shows which lines stop at a station and when, and leads from there to another station. */
export class StationBizDriver implements BizDriver, StationActions {
  /** The list is good without it too, so it doesn't wait long. */
  private position = getPosition(1500);
  /** How long ago the buses were where the list says. */
  private age = stopwatch();

  constructor(
    private readonly view: StationView,
    private readonly station: BusStation,
  ) {
    view.actions = this;
  }

  onPageStart(): void {
    this.view.favourites = favouriteKeys();
    this.view.lines.reloadFirstPage();
    onAnswerAbove(() => this.planRoute());
  }

  onPageResume(): void {
    this.position = getPosition(1500);
    const { view } = this;
    if (this.age() > BUS_NEWS_LASTS) forgetBuses(view.lines.items.flatMap(({ directions }) => directions));
    view.favourites = favouriteKeys();
    view.lines.refreshAllPages();
  }

  readonly loadLines = async (
    pageIndex: number,
    quiet: boolean,
  ): Promise<FetchedPage<StationLine> | undefined> => {
    const position = await this.position;
    const asked = {
      IMPORT: this.station.id,
      LONGITUDE: position?.longitude ?? '',
      LATITUDE: position?.latitude ?? '',
      PAGE_CAPACITY: 10,
      PAGE_INDEX: pageIndex,
    };
    const reply = await ask(linesOfStation, asked, { quiet });
    if (!reply) return undefined;
    this.age = stopwatch();
    const items = list(reply.body.LIST).map(({ UPBUSESINFO, DOWNBUSESINFO }) => {
      const directions = [UPBUSESINFO, DOWNBUSESINFO].flatMap((sent) =>
        sent?.BUS_START_STATION ? [readDirection(sent)] : [],
      );
      const seenLast = directions.find(({ line }) => rememberedDirection(line.id) === line.direction);
      return { directions, direction: seenLast?.line.direction ?? 0 };
    });
    refreshFavourites(items.flatMap(({ directions }) => directions.map(({ line }) => line)));
    return { items, total: number(reply.body.COUNT) };
  };

  openLine(line: BusLine): void {
    native.Goto(lineAddressFrom(this.station.id, line));
  }

  toggleStar(line: BusLine): void {
    toggleFavourite(line);
    this.view.favourites = favouriteKeys();
  }

  showDirection(line: BusLine): void {
    rememberDirection(line);
  }

  chooseDestination(): void {
    const { name, id } = this.station;
    askAbove(pageAddress('siteDetails_search', { START_ADRESS: name, START_STATION_ID: id }));
  }

  /** Goes on with the destination that was chosen on the page above, if one was. */
  private planRoute(): void {
    const destination = takePlace(STATION_DESTINATION_KEYS);
    if (!destination) return;
    if (destination.name === this.station.name) toast('起终点不能完全相同');
    else native.Goto(plansAddress({ start: this.station, end: destination }));
  }
}
