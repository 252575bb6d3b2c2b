import { getCurrentPosition, type Position } from '../../framework/runtime/phone/places';
import { askShell, tellShell } from '../../framework/runtime/shell';
import { within } from '../../framework/runtime/within';

const ATTEMPTS = 5;
const BETWEEN_ATTEMPTS = 1000;
const PATIENCE = 3000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Phones that have not found themselves yet answer with zeros. */
const isUsable = ({ longitude, latitude }: Position): boolean =>
  Number(longitude) !== 0 || Number(latitude) !== 0;

/** Finds out where the phone is. Undefined when it did not know it five times in a row. */
export async function locate(): Promise<Position | undefined> {
  try {
    await within(PATIENCE, askShell('x_location', 'startService'));
    for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
      const position = await within(PATIENCE, getCurrentPosition());
      if (position && isUsable(position)) return position;
      if (attempt < ATTEMPTS) await wait(BETWEEN_ATTEMPTS);
    }
  } catch {
    // Without its location service a phone does not know where it is.
  } finally {
    tellShell('x_location', 'stopService');
  }
  return undefined;
}
