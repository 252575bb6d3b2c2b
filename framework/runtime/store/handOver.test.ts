import { beforeEach, expect, test } from 'vitest';
import { text } from '../../server/sent';
import { forgetUsersEntries, handOver, textHandOver } from './handOver';

const address = handOver('address', 'user', ({ ID }) => ({ ID: text(ID) }));
const phoneNumber = textHandOver('loginphone', 'phone');

beforeEach(() => localStorage.clear());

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
