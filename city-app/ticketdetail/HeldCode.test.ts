import { expect, test } from 'vitest';
import { type HeldCode, readHeldCode, renewCodes } from './HeldCode';

const held = (...states: (1 | 2 | 3)[]): HeldCode[] =>
  states.map((STATE, index) => readHeldCode({ CODE: String(index), STATE }));
const spentOf = (codes: HeldCode[]) => codes.map(({ spent }) => spent);

test('a code is renewed by its own number, and one that was spent never serves again', () => {
  const now = held(1, 3, 1).toReversed();
  expect(spentOf(renewCodes(held(3, 1, 1), now))).toEqual(['已使用', '已使用', '']);
  expect(spentOf(renewCodes(held(1, 2), []))).toEqual(['', '已失效']);
});
