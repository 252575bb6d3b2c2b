import { beforeEach, expect, test } from 'vitest';
import { dropOutdatedBusData } from '../busData';
import { type BusLine, lineAddress, lineKey } from './BusLine';
import { favouriteKeys, favouriteLines, refreshFavourites, toggleFavourite } from './favourites';

const KEY = 'fegiuSDGIbkjd';
const line: BusLine = {
  id: 1001,
  name: '1',
  direction: 2,
  from: '高铁南站',
  to: '北苑小区',
  firstBus: '05:45',
  lastBus: '22:45',
  fare: '2.00',
};

beforeEach(() => localStorage.clear());

test('a favourite has the record that all pages and phones know', () => {
  toggleFavourite(line);
  expect(localStorage.getItem(KEY)).toBe(
    '[{"SUBROUTE_ID":1001,"SUBROUTE_NAME":"1","BUS_START_STATION":"高铁南站","BUS_END_STATION":"北苑小区",' +
      '"START_TIME":"05:45","END_TIME":"22:45","PRICE":"2.00","TYPE":2,' +
      '"GOTO_URL":"Line.html?BUS_DIRECTION=2&NAME=1&ID=1001"}]',
  );
});

test('a favourite that another page stored in another form is the same one', () => {
  toggleFavourite({ ...line, direction: 1 });
  const [other] = JSON.parse(localStorage.getItem(KEY)!);
  const older = { ...other, SUBROUTE_ID: '1001', TYPE: '2', GOTO_URL: lineAddress(line) };
  localStorage.setItem(KEY, JSON.stringify([older, other]));

  // The home page knows neither times nor fare.
  refreshFavourites([{ id: 1001, name: '1', direction: 2, from: '火车站', to: '北苑小区' }]);
  expect(favouriteLines()[0]).toEqual({ ...line, from: '火车站' });

  expect(toggleFavourite(line)).toBe(false);
  expect([...favouriteKeys()]).toEqual([lineKey({ ...line, direction: 1 })]);
});

test('a line is one favourite under all its names, and keeps the address that it was stored with', () => {
  toggleFavourite({ ...line, name: '1路' });
  refreshFavourites([line]);
  const [record] = JSON.parse(localStorage.getItem(KEY)!);
  expect(record).toMatchObject({
    SUBROUTE_NAME: '1',
    GOTO_URL: 'Line.html?BUS_DIRECTION=2&NAME=1路&ID=1001',
  });

  localStorage.setItem(KEY, JSON.stringify([record, { ...record, GOTO_URL: lineAddress(line) }]));
  expect(favouriteLines()).toHaveLength(1);
  expect(toggleFavourite(line)).toBe(false);
  expect(favouriteLines()).toEqual([]);
});

test('a line starred before the first bus page opened stays', () => {
  toggleFavourite(line);
  dropOutdatedBusData();
  expect(favouriteLines()).toEqual([line]);
});

test('bus data of another version goes, and nothing else', () => {
  toggleFavourite(line);
  localStorage.setItem('history_versions', '0.9');
  localStorage.setItem('VENMARSESSION', 'S1');
  dropOutdatedBusData();
  expect(favouriteLines()).toEqual([]);
  expect({ ...localStorage }).toEqual({ history_versions: '1.0', VENMARSESSION: 'S1' });
});

test('an unreadable store counts as empty', () => {
  localStorage.setItem(KEY, '{"a":');
  expect(favouriteLines()).toEqual([]);
  expect(toggleFavourite(line)).toBe(true);
});
