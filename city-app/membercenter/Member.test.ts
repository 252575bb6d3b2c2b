import { expect, test } from 'vitest';
import { readMember } from './Member';

const GRADE_LIST = [
  { GRADE_CODE: 'A', LOWER: 0, UPPER: '99.5', PIC: 'a', PIC_GREY: 'grey' },
  { GRADE_CODE: 'B', LOWER: '100', UPPER: 199, PIC: 'b', PIC_GREY: 'grey' },
  { GRADE_CODE: 'C', LOWER: 200, UPPER: -1, PIC: 'c', PIC_GREY: 'grey' },
];

test.each([
  [0, [35, 0, 0], ['a', 'grey', 'grey']],
  [99, [35, 0, 0], ['a', 'grey', 'grey']],
  [100, [100, 35, 0], ['a', 'b', 'grey']],
  [5000, [100, 100, 35], ['a', 'b', 'c']],
])('a member with %i is on the way in the level that holds it', (value, progress, pictures) => {
  const { levels } = readMember({
    VALUE: value,
    RANKING: String(value),
    PROGRESS: '35',
    GRADE_LIST,
  } as never);
  expect(levels.map((level) => level.progress)).toEqual(progress);
  expect(levels.map((level) => level.picture)).toEqual(pictures);
});
