import { linesOfStation, type StationLine as SentLine } from '../../contract/bus';
import { Ajax } from '../../domain/bus/host/Ajax';
import { native } from '../../domain/bus/host/chooseHost';
import { getPosition } from '../../domain/bus/host/getPosition';
import { Retry } from '../../domain/bus/host/Retry';
import type { BusPageDriver } from '../../domain/bus/host/startBusPage';
import { type BusLine, type BusStation, lineAddressFrom } from '../../domain/bus/lines/BusLine';
import type { NextBus, StationLine } from '../../domain/bus/lines/BusLineXSwipeModule';
import { rememberDirection, rememberedDirection } from '../../domain/bus/lines/directionMemory';
import { favouriteAddresses, refreshFavourites, toggleFavourite } from '../../domain/bus/lines/favourites';
import { pageAddress } from '../../domain/bus/pageAddress';
import { takePlace } from '../../domain/bus/routes/chosenPlace';
import { plansAddress } from '../../domain/bus/routes/Way';
import { fire } from '../../framework/runtime/eventBus';
import { ToastEvent } from '../../framework/runtime/events';
import { STATION_DESTINATION_KEYS } from '../../framework/runtime/storeKeys';
import { list, number, type Sent, text } from '../../framework/server/sent';
import type { ListPage } from '../../framework/widgets/lists/PagedRows';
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
export class StationBizDriver implements BusPageDriver, StationActions {
  /** The list is good without it too, so it doesn't wait long. */
  private position = getPosition(1500);
  private readonly retry = new Retry(() => this.view.lines.refreshAllPages());

  constructor(
    private readonly view: StationView,
    private readonly station: BusStation,
  ) {
    view.actions = this;
  }

  onPageStart(): void {
    this.view.favourites = favouriteAddresses();
    this.view.updateComplete.then(() => this.view.lines.reloadFirstPage());
  }

  onPagePause(): void {
    this.retry.pause();
  }

  onPageResume(): void {
    this.planRoute();
    this.position = getPosition(1500);
    this.view.favourites = favouriteAddresses();
    this.retry.resume(true);
  }

  private async askLines(pageIndex: number) {
    const position = await this.position;
    return Ajax(
      linesOfStation,
      {
        IMPORT: this.station.id,
        LONGITUDE: position?.longitude ?? '',
        LATITUDE: position?.latitude ?? '',
        PAGE_CAPACITY: 10,
        PAGE_INDEX: pageIndex,
      },
      { quiet: this.view.failed },
    );
  }

  readonly loadLines = async (pageIndex: number): Promise<ListPage<StationLine> | undefined> => {
    const asked = this.askLines(pageIndex);
    const reply = await (pageIndex === 1 ? this.retry.watch(asked) : asked);
    this.view.failed = !reply;
    if (!reply) return undefined;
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
    this.view.favourites = favouriteAddresses();
  }

  showDirection(line: BusLine): void {
    rememberDirection(line);
  }

  chooseDestination(): void {
    const { name, id } = this.station;
    native.Alert(pageAddress('siteDetails_search', { START_ADRESS: name, START_STATION_ID: id }));
  }

  /** Goes on with the destination that was chosen on the page above, if one was. */
  private planRoute(): void {
    const destination = takePlace(STATION_DESTINATION_KEYS);
    if (!destination) return;
    if (destination.name === this.station.name) fire(new ToastEvent('起终点不能完全相同'));
    else native.Goto(plansAddress({ start: this.station, end: destination }));
  }
}
