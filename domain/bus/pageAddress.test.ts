import { expect, test } from 'vitest';
import { pageAddress, pageParameters } from './pageAddress';

test('ordinary names stand in addresses as they are', () => {
  expect(pageAddress('Line', { NAME: '环城1路', ID: 1201 })).toBe('Line.html?NAME=环城1路&ID=1201');
  expect(pageAddress('Line.html?ID=1', { STOP_ID: 'a' })).toBe('Line.html?ID=1&STOP_ID=a');
});

test('what would break a query comes back whole', () => {
  const text = 'A&B=1 #2 50% + %41?';
  expect(pageParameters(`kqapp://open/x/${pageAddress('search', { text })}&n=1#end`)).toEqual({
    text,
    n: '1',
  });
});

test.each([
  ['?a=100%&b=2', { a: '100%', b: '2' }],
  ['?a=%E5%8F%B0%E5&a=%E5%8F%B0', { a: '台' }],
  ['?a=x=y&b', { a: 'x=y', b: '' }],
])('reads the foreign address %s', (address, parameters) => {
  expect(pageParameters(address)).toEqual(parameters);
});
