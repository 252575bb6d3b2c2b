import { getPosition } from '../../domain/bus/host/getPosition';
import type { HostPosition } from '../../domain/bus/host/Native';
import { BUS_NEWS_LASTS } from '../../domain/bus/lines/arrival';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { pageText } from '../../framework/runtime/store/pageText';
import type { CallOptions } from '../../framework/server/post';
import { busMarkers } from './busMarkers';
import { askBuses } from './calls';
import { type LineInfo, type LineStop, type LiveInfo, readLive } from './LineInfo';
import type { LineView } from './LineView';
import { nextBuses } from './nextBuses';

/** From where the user wanted them to be counted since the page was opened; empty for the station nearest to them. */
const chosenStation = pageText('station', 'phone');

/** Follows the buses of the line on the screen, seen from the station where the user waits. */
export class BusWatch {
  private position = getPosition(undefined, (late) => this.takeLate(late));
  /** How long ago the buses on the screen were there. */
  private age = stopwatch();

  /** The station from which the buses are counted; empty until it is known. */
  private stationId: string;

  constructor(
    private readonly view: LineView,
    /** The one that the page was opened with. */
    firstStation: string,
    /** The user's place has become known after all: the buses are to be looked for from there. */
    private readonly lookAgain: () => void,
  ) {
    this.stationId = chosenStation.read() ?? firstStation;
  }

  private takeLate(position: HostPosition): void {
    this.position = Promise.resolve(position);
    if (this.view.info && !this.stationId) this.lookAgain();
  }

  get station(): LineStop | undefined {
    return this.view.info?.stops.find(({ id }) => id === this.stationId);
  }

  /** Counts from this station from now on; without one, from the one nearest to the user. */
  countFrom(stationId = ''): void {
    chosenStation.keep(stationId);
    this.stationId = stationId;
    this.view.nextBuses = [];
  }

  /** Looks where the buses are now. Gives the reply. */
  async look(info: LineInfo, options: CallOptions): Promise<{ ok: boolean } | undefined> {
    const from = this.stationId || (await this.position);
    const reply = await askBuses(info.line, from || info.stops[0]?.id || '', options);
    if (!reply?.ok) this.dropOldNews();
    // A look beside this one may have brought the other direction.
    else if (info.line.direction === this.view.info!.line.direction) {
      this.show(readLive(reply.body), info, Boolean(from));
    }
    return reply;
  }

  dropOldNews(): void {
    if (this.age() < BUS_NEWS_LASTS) return;
    this.view.markers = [];
    this.view.nextBuses = [];
  }

  /** Until the user's place is known the first station stands in for it. */
  private show(live: LiveInfo, { line, stops }: LineInfo, isPlaceKnown: boolean): void {
    const { view } = this;
    this.age = stopwatch();
    view.markers = busMarkers(live.vehicles, stops, line, view.markers);
    view.nextBuses = nextBuses(live, line, view.markers.length > 0, new Date());
    const station = stops.find(({ id }) => id === live.stationId);
    if (station && isPlaceKnown) this.stationId = station.id;
    view.station = station ?? this.station;
  }
}
