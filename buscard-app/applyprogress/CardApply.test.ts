import { expect, test } from 'vitest';
import { readCardApply } from './CardApply';

test.each([
  [-1, 'refused', '照片不清晰'],
  [1, 'under way', ''],
  [2, 'done', ''],
])(
  'an application in the state %s is %s, with an old reason only while it is refused',
  (STATE, state, failReason) => {
    expect(readCardApply({ STATE, FAIL_REASON: '照片不清晰' })).toMatchObject({ state, failReason });
  },
);
