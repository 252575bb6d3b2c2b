import { nearbyStations } from '../../contract/bus';
import { locate } from '../../domain/bus/host/locate';
import { Poller, type Question } from '../../framework/page/Poller';
import { isGPSOpen } from '../../framework/runtime/phone/places';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { within } from '../../framework/runtime/within';
import { checkWanted } from '../../framework/server/failures';
import { post } from '../../framework/server/post';
import type { Nearby } from './CityBusModule';
import type { Point } from './distance';
import { readStations } from './stations';
import { storedStations, storeStations } from './storedStations';

const PERIOD = 15_000;
const TOO_OLD = 60_000;
const PATIENCE = 2000;

/** Finds the stations around the phone, with their next buses, as long as the page is seen. */
export class NearbyBuses {
  private readonly poller = new Poller((question) => this.find(question), { everyMs: PERIOD });
  private place?: Point;
  /** How long ago the city has answered. */
  private age = () => Number.POSITIVE_INFINITY;

  constructor(private readonly show: (change: Partial<Nearby>) => void) {
    show({ stations: storedStations() });
  }

  reload(): Promise<void> {
    return this.poller.start();
  }

  private async find(question: Question): Promise<void> {
    this.dropOldBuses();
    const isOff = (await within(PATIENCE, isGPSOpen())) === false;
    if (!isOff) await this.locate();
    checkWanted(question.signal);
    this.dropOldBuses();
    if (isOff) this.show({ state: 'gps-off' });
    else if (!this.place) this.show({ state: 'no-position' });
    else await this.ask(this.place, question);
  }

  /** Who was found a moment ago does not wait long to be found again: the buses are coming. */
  private async locate(): Promise<void> {
    const search = locate().then(
      (place) => {
        this.place = place ?? this.place;
      },
      () => {},
    );
    await within(this.isOld ? PERIOD : PATIENCE, search);
  }

  private get isOld(): boolean {
    return this.age() > TOO_OLD;
  }

  /** After a while without an answer the buses are elsewhere, and so is perhaps the user. */
  private dropOldBuses(): void {
    if (this.isOld) this.show({ stations: storedStations(this.place) });
  }

  private async ask(place: Point, question: Question): Promise<void> {
    this.show({ place });
    const LOCATION = `${place.longitude},${place.latitude}`;
    const body = await post(nearbyStations, { LOCATION }, question);
    if (!body) {
      this.show({ state: 'offline' });
      return;
    }
    this.age = stopwatch();
    const stations = readStations(body);
    this.show({ state: 'live', stations });
    if (stations.length) storeStations(place, body);
  }
}
