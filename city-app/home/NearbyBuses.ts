import { nearbyStations } from '../../contract/bus';
import { isGPSOpen } from '../../framework/runtime/phone/places';
import { type CallFailure, HTTPException } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import type { Nearby } from './CityBusModule';
import type { Point } from './distance';
import { locate } from './locate';
import { readStations } from './stations';
import { storedStations, storeStations } from './storedStations';

const RELOAD_AFTER = 15_000;
/** Who waits at a stop without reception sees the next bus soon after it is back. */
const RETRY_AFTER = 3000;
/** By then the buses are elsewhere. */
const TOO_OLD = 60_000;

/** Finds the stations around the phone, with their next buses, again and again while the page is seen. */
export class NearbyBuses {
  private timer?: ReturnType<typeof setTimeout>;
  private search?: Promise<void>;
  private place?: Point;
  private answeredAt = 0;
  private isOffline = false;

  constructor(private readonly show: (change: Partial<Nearby>) => void) {
    show({ stations: storedStations() ?? [] });
  }

  /** Searches now, and then every 15 seconds. */
  reload(): Promise<void> {
    this.reloadAfter(RELOAD_AFTER);
    this.search ??= this.find().finally(() => {
      this.search = undefined;
    });
    return this.search;
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  private reloadAfter(ms: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.reload(), ms);
  }

  private async find(): Promise<void> {
    this.dropOldBuses();
    if ((await isGPSOpen()) === false) {
      this.show({ state: 'gps-off' });
      return;
    }
    this.place = (await locate()) ?? this.place;
    if (!this.place) {
      this.show({ state: 'no-position' });
      return;
    }
    this.show({ place: this.place });
    this.dropOldBuses();
    await this.ask(this.place);
  }

  private async ask(place: Point): Promise<void> {
    const LOCATION = `${place.longitude},${place.latitude}`;
    const body = await post(nearbyStations, { LOCATION }, { onFailure: this.isKnown });
    this.isOffline = !body;
    if (!body) {
      this.show({ state: 'offline' });
      if (this.timer) this.reloadAfter(RETRY_AFTER);
      return;
    }
    this.answeredAt = Date.now();
    const stations = readStations(body);
    this.show({ state: 'live', stations });
    if (stations.length) storeStations(place, body);
  }

  /** The user hears once that there is no reception, not every few seconds. */
  private readonly isKnown = (failure: CallFailure): boolean =>
    this.isOffline && failure instanceof HTTPException;

  private dropOldBuses(): void {
    if (Date.now() - this.answeredAt < TOO_OLD) return;
    const stations = storedStations(this.place);
    if (stations) this.show({ stations });
  }
}
