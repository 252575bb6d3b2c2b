import { readLocal, writeLocal } from '../../../framework/runtime/store/localStore';
import { LINE_DIRECTION_KEY } from '../storeKeys';
import type { BusLine } from './BusLine';

/** Keeps the direction in which the user last looked at the line. */
export const rememberDirection = ({ id, direction }: Pick<BusLine, 'id' | 'direction'>): void =>
  writeLocal(LINE_DIRECTION_KEY + id, String(direction));

/** The direction to show first; 0 for a line that was never looked at. */
export const rememberedDirection = (lineId: number): number => Number(readLocal(LINE_DIRECTION_KEY + lineId));
