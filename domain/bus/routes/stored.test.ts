import { beforeEach, expect, test } from 'vitest';
import { addToHistory, readHistory } from '../search/history';
import { putEntryFirst, removeEntry, replaceEntry } from './entries';

const KEY = 'key';
const stored = () => JSON.parse(localStorage.getItem(KEY) ?? 'null');

beforeEach(() => localStorage.clear());

test('a history has each name once, the newest first, in numeric order', () => {
  for (let number = 0; number < 12; number++) addToHistory(KEY, { name: `${number}路` });
  addToHistory(KEY, { name: '1路' });
  addToHistory(KEY, { NAME: '火车站' });
  expect(readHistory(KEY).map((entry) => Object.values(entry)[0])).toEqual(
    ['火车站', 1, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 0].map((name) => (name === '火车站' ? name : `${name}路`)),
  );
  expect(Object.keys(stored())).toEqual([...Array(13).keys()].map(String));
});

test('entries with the same text are the same', () => {
  const [home, work, newHome] = [
    { name: '', to: '家' },
    { name: '', to: '公司' },
    { name: '家', to: '家' },
  ];
  putEntryFirst(KEY, work);
  putEntryFirst(KEY, home);
  putEntryFirst(KEY, home);
  expect(stored()).toEqual([home, work]);

  replaceEntry(KEY, home, newHome);
  replaceEntry(KEY, home, newHome);
  expect(stored()).toEqual([newHome, work]);
  replaceEntry(KEY, { gone: 1 }, home);
  expect(stored()).toEqual([newHome, work, home]);

  removeEntry(KEY, newHome);
  removeEntry(KEY, { to: '公司', name: '' });
  expect(stored()).toEqual([work, home]);
});
