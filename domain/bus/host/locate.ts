import { deviceReady } from '../../../framework/runtime/phone/deviceReady';
import { getCurrentPosition, type Position } from '../../../framework/runtime/phone/places';
import { askShell, tellShell } from '../../../framework/runtime/phone/shell';
import { within } from '../../../framework/runtime/within';
import { isPosition } from './isPosition';

const ATTEMPTS = 5;
const BETWEEN_ATTEMPTS = 1000;
/** Some phones never say that the service has started, and know where they are all the same. */
const STARTS_WITHIN = 2000;
const FINDS_WITHIN = 12_000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function askPosition(): Promise<Position | undefined> {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    const position = await getCurrentPosition();
    if (position && isPosition(position)) return position;
    if (attempt < ATTEMPTS) await wait(BETWEEN_ATTEMPTS);
  }
  return undefined;
}

async function search(): Promise<Position | undefined> {
  await deviceReady;
  try {
    await within(STARTS_WITHIN, askShell('x_location', 'startService'));
    return await within(FINDS_WITHIN, askPosition());
  } finally {
    tellShell('x_location', 'stopService');
  }
}

let underWay: Promise<Position | undefined> | undefined;

/**
 * Finds out where the phone is, as soon as that is ready; undefined when it does not know it five times in a row, or says nothing. Rejects when its
 * location service does not start. Whoever asks while a search is under way gets its answer.
 */
export function locate(): Promise<Position | undefined> {
  underWay ??= search().finally(() => {
    underWay = undefined;
  });
  return underWay;
}
