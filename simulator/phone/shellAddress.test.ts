/*
 * Checks what `readShellAddress` makes of the addresses pages go to. Each one first passes through
 * `URL`, so the reader sees blanks and Chinese characters percent-encoded, as it would from a
 * browser.
 */
import { expect, test } from 'vitest';
import { readShellAddress } from './shellAddress';

/** An address as the browser hands it over. */
const read = (address: string) => readShellAddress(new URL(address).href);

// The goback rows pin down the finer rules: trailing `_in`, `_op` and `_bbv` pairs do not reach
// `text`, a "+" and a bare "%" come through as they stand, and `opens` follows `_op=true`. An
// unknown verb gives undefined.
test.each([
  ['kqapp://open/city-app/feedback.html', { verb: 'open', page: 'city-app/feedback.html' }],
  [
    'kqapp://pop/city-app/login.html?backtoroot=1&_tv=false',
    { verb: 'pop', page: 'city-app/login.html?backtoroot=1&_tv=false' },
  ],
  ['kqapp://open/https://web.example/a?b=1', { verb: 'open', page: 'https://web.example/a?b=1' }],
  ['kqapp://home', { verb: 'home' }],
  ['kqapp://home?select=2', { verb: 'home', tab: 2 }],
  ['kqapp://home/city-app/index.html', { verb: 'home' }],
  ['kqapp://goback', { verb: 'goback' }],
  ['kqapp://goback?', { verb: 'goback' }],
  ['kqapp://goback?addid=12345', { verb: 'goback', text: '{"addid":"12345"}' }],
  [
    'kqapp://goback/backtorefresh=1?_in=false&_op=true&_bbv=true',
    { verb: 'goback', text: '{"backtorefresh":"1"}' },
  ],
  [
    'kqapp://goback/addr=泓岭 1+2 100%&note="?"&_in=false&_op=true&_bbv=true',
    { verb: 'goback', text: JSON.stringify({ addr: '泓岭 1+2 100%', note: '"?"' }) },
  ],
  [
    'kqapp://goback/bus-app/SearchCar.html?type=1',
    { verb: 'goback', page: 'bus-app/SearchCar.html', text: '{"type":"1"}', opens: false },
  ],
  [
    'kqapp://goback/shop-app/orderlist.html?_in=false&_op=true&_bbv=true',
    { verb: 'goback', page: 'shop-app/orderlist.html', opens: true },
  ],
  ['kqapp://dance', undefined],
])('%s', (address, expected) => {
  // `toEqual` ignores keys whose value is undefined, so a row need not list them.
  expect(read(address)).toEqual(expected);
});
