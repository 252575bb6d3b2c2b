import { expect, test } from 'vitest';
import { readDrawRecord } from './DrawRecord';

test.each([
  ['nothing, whose tries are taken', {}, 30, false],
  ['0, of which tries are left', { HAS_WON: 0 }, 10, false],
  ['0, whose tries are taken', { HAS_WON: 0 }, 30, true],
  ['null, as some say to losers', { HAS_WON: null }, 30, true],
  ['1', { HAS_WON: 1 }, 30, true],
])('a draw of which the city says %s', (_, said, BEEN_TRIED, isOver) => {
  const record = readDrawRecord({ ...said, BEEN_TRIED, NEED_TRIES: 30 });
  expect(record.isOver).toBe(isOver);
});
