import { expect, test } from 'vitest';
import { entryGroups } from './entryGroups';

const row = { icon: '', name: '设置', text: '', url: '', needLogin: '' };

test.each([
  [[], [3]],
  [
    [1, 2],
    [1, 1, 1],
  ],
  // The first of them has not come yet when the second one's row is there.
  [
    [2, 1],
    [2, 1],
  ],
  [[0, 7], [3]],
])('rows that begin groups by %j stand in groups of %j', (numlist, sizes) => {
  Object.assign(window, { numlist, enterlist: [row, row, row] });
  expect(entryGroups().map(({ length }) => length)).toEqual(sizes);
});

test('what an operator has left out leads nowhere, and any word asks for a login', () => {
  const odd = { name: '客服&nbsp;<b>热线</b>', url: 'null', plugin: null, needLogin: false };
  Object.assign(window, { numlist: [], enterlist: [odd] });
  expect(entryGroups()).toEqual([
    [{ ...row, name: '客服\u00a0热线', needLogin: 'false', plugin: undefined }],
  ]);
});
