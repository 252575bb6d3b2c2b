/*
 * Checks how the date wheels correct a chosen date and how far each wheel reaches, at both ends of
 * the range and in between. Each case is reduced to short texts, the date and then "first..last"
 * for each wheel.
 */
import { expect, test } from 'vitest';
import { dateWheels } from './dateWheels';

/** The chosen date, and the first and last choice of each wheel. */
function turn(start: string, end: string, date: string) {
  const { columns, chosen } = dateWheels(start, end)(date.split('-'));
  return [chosen.join('-'), ...columns.map((choices) => `${choices[0]!.value}..${choices.at(-1)!.value}`)];
}

// The end is the same in all rows. The year wheel does not depend on the chosen date, so its span
// is written once, in the test body.
test.each([
  [
    'the first month begins where the dates begin',
    '2017-09-17',
    '2017-09-20',
    ['2017-09-20', '09..12', '17..30'],
  ],
  ['another month is whole', '2017-09-17', '2018-04-02', ['2018-04-02', '01..12', '01..30']],
  ['a leap day', '2017-09-17', '2020-02-31', ['2020-02-29', '01..12', '01..29']],
  ['a date before the first', '2017-09-17', '2017-01-01', ['2017-09-17', '09..12', '17..30']],
  ['the last month ends where the dates end', '2017-09-17', '2099-12-31', ['2099-12-01', '01..12', '01..01']],
])('%s', (_, start, date, [chosen, months, days]) => {
  expect(turn(start, '2099-12-01', date)).toEqual([chosen, '2017..2099', months, days]);
});

// Bounds without a day give two wheels, and a month before the first moves up to it.
test('months alone', () => {
  expect(turn('1970-03', '2099-12', '1970-01')).toEqual(['1970-03', '1970..2099', '03..12']);
});
