import { getPosition } from '../../domain/bus/host/getPosition';
import { busMarkers } from './busMarkers';
import { askBuses } from './calls';
import { type LineInfo, type LineStop, type LiveInfo, readLive } from './LineInfo';
import type { LineView } from './LineView';
import { nextBuses } from './nextBuses';

const A_MINUTE = 60_000;

/** Follows the buses of the line on the screen, seen from the station where the user waits. */
export class BusWatch {
  private readonly position = getPosition();
  /** When the buses on the screen were there. */
  private seenAt = 0;
  private looks = 0;
  /** The first look whose answer is still worth something. */
  private firstLook = 0;

  constructor(
    private readonly view: LineView,
    /** The station from which the buses are counted; empty until somebody names one. */
    private stationId = '',
  ) {}

  get station(): LineStop | undefined {
    return this.view.info?.stops.find(({ id }) => id === this.stationId);
  }

  /** Counts from this station from now on; without one, from the one nearest to the user. */
  countFrom(stationId = ''): void {
    this.stationId = stationId;
    this.view.nextBuses = [];
    this.forgetLooks();
  }

  /** Answers that are still to come are about something else than what stands on the screen. */
  forgetLooks(): void {
    this.firstLook = this.looks + 1;
  }

  /** Looks where the buses are now. Gives the reply; one that comes too late never arrives. */
  async look(info: LineInfo, quiet: boolean): Promise<{ ok: boolean } | undefined> {
    const look = ++this.looks;
    const from = this.stationId || (await this.position) || info.stops[0]?.id || '';
    const reply = await askBuses(info.line, from, quiet);
    // Bad reception may answer later than the next look begins, which does no harm.
    if (look < this.firstLook) return new Promise(() => {});
    this.firstLook = look;
    if (reply?.ok) this.show(readLive(reply.body), info);
    else this.dropOldNews();
    return reply;
  }

  /** Nobody must run for a bus that was there ten minutes ago. */
  dropOldNews(): void {
    if (Date.now() - this.seenAt < A_MINUTE) return;
    this.view.markers = [];
    this.view.nextBuses = [];
  }

  private show(live: LiveInfo, { line, stops }: LineInfo): void {
    const { view } = this;
    this.seenAt = Date.now();
    view.markers = busMarkers(live.vehicles, stops, line.lastBus!, view.markers);
    view.nextBuses = nextBuses(live, line, view.markers.length > 0, new Date());
    if (stops.some(({ id }) => id === live.stationId)) this.stationId = live.stationId;
    view.station = this.station;
  }
}
