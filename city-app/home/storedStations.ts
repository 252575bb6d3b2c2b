import type { NearbyStation } from '../../contract/bus';
import { readLocalList, writeLocal } from '../../framework/runtime/store/localStore';
import type { Sent } from '../../framework/server/sent';
import { metresBetween, type Point } from './distance';
import { readStations, type Station } from './stations';

// Without reception the page knows only what it was told earlier. Most people wait at the same few stops.
const NEARBY_STATIONS_KEY = 'nearbyStations';
const PLACES = 5;
const SAME_PLACE_METRES = 500;

type Reply = Sent<{ LIST: NearbyStation[] }>;
type StoredReply = Reply & Point;

const storedReplies = () => readLocalList(NEARBY_STATIONS_KEY) as unknown as StoredReply[];

const isAt = (place: Point, reply: StoredReply) => metresBetween(place, reply) < SAME_PLACE_METRES;

/** By the next visit the buses are elsewhere. */
const dropBuses = (key: string, value: unknown) => (key === 'STOP_NBR' ? undefined : value);

/** Keeps what the server said about the stations around a place. */
export function storeStations(place: Point, { LIST }: Reply): void {
  const { longitude, latitude } = place;
  const elsewhere = storedReplies().filter((reply) => !isAt(place, reply));
  const replies = [{ longitude, latitude, LIST }, ...elsewhere].slice(0, PLACES);
  writeLocal(NEARBY_STATIONS_KEY, JSON.stringify(replies, dropBuses));
}

/** The stations around a place where the phone was before; without such a place those seen last. */
export function storedStations(place?: Point): Station[] {
  const replies = storedReplies();
  const reply = (place && replies.find((each) => isAt(place, each))) ?? replies[0];
  return reply ? readStations(reply) : [];
}
