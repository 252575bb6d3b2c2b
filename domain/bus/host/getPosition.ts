import { within } from '../../../framework/runtime/within';
import { native } from './chooseHost';
import { isPosition } from './isPosition';
import type { HostPosition } from './Native';

/** Cut, not rounded, to six decimals. */
const shortened = (degrees: string): string => degrees.replace(/(\.\d{6}).*/, '$1');

async function askPosition(): Promise<HostPosition | undefined> {
  const position = await native.Getposition();
  if (!position || !isPosition(position)) return undefined;
  const { longitude, latitude, add } = position;
  return { longitude: shortened(longitude), latitude: shortened(latitude), add };
}

/**
 * Where the user is; undefined when the host doesn't know, or not soon enough. `takeLate` gets a position that comes
 * after that.
 */
export async function getPosition(
  patienceMs = 5000,
  takeLate?: (position: HostPosition) => void,
): Promise<HostPosition | undefined> {
  const asked = askPosition();
  const position = await within(patienceMs, asked);
  if (!position) asked.then((late) => late && takeLate?.(late));
  return position;
}
