import { within } from '../../../framework/runtime/within';
import { native } from './chooseHost';
import type { HostPosition } from './Native';

/** Cut, not rounded, to six decimals. */
const shortened = (degrees: string): string => degrees.replace(/(\.\d{6}).*/, '$1');

/** Where the user is; undefined when the host doesn't know, or not soon enough. */
export async function getPosition(patienceMs = 5000): Promise<HostPosition | undefined> {
  const position = await within(patienceMs, native.Getposition());
  // Phones that have not found themselves yet say zero.
  if (!position || (!Number(position.longitude) && !Number(position.latitude))) return undefined;
  const { longitude, latitude, add } = position;
  return { longitude: shortened(longitude), latitude: shortened(latitude), add };
}
