import type { PhonePage } from '../PhonePage';
import type { SimulatedPhone } from '../SimulatedPhone';

/**
 * What the phone does for a page, by native action. What an action returns is the plugin's success value, what it
 * throws its failure value.
 */
export type Service = (
  phone: SimulatedPhone,
  page: PhonePage,
) => Record<string, (...values: never[]) => unknown>;
