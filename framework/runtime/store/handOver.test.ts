import { beforeEach, expect, test } from 'vitest';
import { text } from '../../server/sent';
import { forgetUsersEntries, handOver, textHandOver } from './handOver';

const address = handOver('address', 'user', ({ ID }) => ({ ID: text(ID) }));
const phoneNumber = textHandOver('loginphone', 'phone');

beforeEach(() => {
  localStorage.clear();
  history.replaceState(null, '');
});

test('one page leaves a record, the next one takes it', () => {
  address.leave({ ID: '7' });
  expect(address.read()).toEqual({ ID: '7' });
  expect(address.take()).toEqual({ ID: '7' });
  expect(address.read()).toBeUndefined();
});

test.each(['', '{"ID":', '[1]', 'null', '7'])('what is no record counts as absent: %s', (stored) => {
  localStorage.setItem('address', stored);
  expect(address.read()).toBeUndefined();
});

test('what is the user’s leaves with the session, whichever page logs out', () => {
  address.leave({ ID: '7' });
  phoneNumber.leave('138');
  localStorage.setItem('oqzqztxm87738pi', '{"stored":"by an earlier release"}');
  forgetUsersEntries();
  expect(address.read()).toBeUndefined();
  expect({ ...localStorage }).toEqual({ loginphone: '138' });
});

test('a page that is loaded anew is still about what it was opened for, unless somebody else has logged in', () => {
  const logIn = (id: string) => localStorage.setItem('VENMARUSERBEAN', JSON.stringify({ USER_ID: id }));
  logIn('U1');
  address.leave({ ID: '7' });
  phoneNumber.leave('138');
  expect([address.openedFor(), phoneNumber.takeOpenedFor()]).toEqual([{ ID: '7' }, '138']);
  expect(phoneNumber.read()).toBeUndefined();

  address.leave({ ID: '8' });
  phoneNumber.leave('139');
  expect([address.openedFor(), phoneNumber.takeOpenedFor()]).toEqual([{ ID: '7' }, '138']);
  expect(phoneNumber.read()).toBe('139');

  logIn('U2');
  expect([address.openedFor(), phoneNumber.openedFor()]).toEqual([undefined, '138']);
  logIn('U1');
  expect(address.openedFor()).toEqual({ ID: '7' });
  logIn('');
  address.keep({ ID: '9' });
  expect(address.openedFor()).toBeUndefined();
  logIn('U1');
  expect(address.openedFor()).toEqual({ ID: '9' });
});
