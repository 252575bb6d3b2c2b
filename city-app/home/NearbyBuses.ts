import { nearbyStations } from '../../contract/bus';
import { isGPSOpen } from '../../framework/runtime/phone/places';
import { repeatInFront } from '../../framework/runtime/repeatInFront';
import { type CallFailure, HTTPException } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import type { Nearby } from './CityBusModule';
import type { Point } from './distance';
import { locate } from './locate';
import { readStations } from './stations';
import { storedStations, storeStations } from './storedStations';

const TICK = 3000;
const TICKS_BETWEEN_RELOADS = 5;
const TOO_OLD = 60_000;

/**
 * Finds the stations around the phone, with their next buses: every 15 seconds, and every 3 seconds while there is
 * no reception, because somebody is waiting at a stop.
 */
export class NearbyBuses {
  private ticks = 0;
  private search?: Promise<void>;
  private place?: Point;
  private answeredAt = 0;
  /** Why the last call failed: its code, or 0 without reception. */
  private trouble?: string | number;

  constructor(private readonly show: (change: Partial<Nearby>) => void) {
    show({ stations: storedStations() });
    repeatInFront(() => this.tick(), TICK);
  }

  reload(): Promise<void> {
    this.ticks = 0;
    this.search ??= this.find().finally(() => {
      this.search = undefined;
    });
    return this.search;
  }

  private tick(): void {
    this.ticks++;
    if (this.trouble === 0 || this.ticks >= TICKS_BETWEEN_RELOADS) this.reload();
  }

  private async find(): Promise<void> {
    this.dropOldBuses();
    const isOff = (await isGPSOpen()) === false;
    if (!isOff) this.place = (await locate()) ?? this.place;
    this.dropOldBuses();
    if (isOff) this.show({ state: 'gps-off' });
    else if (!this.place) this.show({ state: 'no-position' });
    else await this.ask(this.place);
  }

  /** After a while without an answer the buses are elsewhere, and so is perhaps the user. */
  private dropOldBuses(): void {
    if (Date.now() - this.answeredAt > TOO_OLD) this.show({ stations: storedStations(this.place) });
  }

  private async ask(place: Point): Promise<void> {
    this.show({ place });
    const LOCATION = `${place.longitude},${place.latitude}`;
    const body = await post(nearbyStations, { LOCATION }, { onFailure: this.noteTrouble });
    if (!body) {
      this.show({ state: 'offline' });
      return;
    }
    this.trouble = undefined;
    this.answeredAt = Date.now();
    const stations = readStations(body);
    this.show({ state: 'live', stations });
    if (stations.length) storeStations(place, body);
  }

  /** Gives whether the user knows already: they hear of a trouble once, not every few seconds. */
  private readonly noteTrouble = (failure: CallFailure): boolean => {
    const before = this.trouble;
    this.trouble = failure instanceof HTTPException ? Math.max(0, failure.status) : failure.code;
    return this.trouble === before;
  };
}
