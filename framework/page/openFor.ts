import type { Place } from '../runtime/places/places';
import type { HandOver } from '../runtime/store/handOver';
import { goToPlace } from './moduleLoader';

/** Opens a page for a value, which it finds in its hand-over. */
export function openFor<Value>(entry: HandOver<Value>, value: Value, place: Place): void {
  entry.leave(value);
  goToPlace(place);
}
