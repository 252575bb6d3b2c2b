/*
 * Checks the lookup of a region by its code and the reset of the wheels behind the one that
 * turned.
 */
import { expect, test } from 'vitest';
import { regionsOf, regionWheels } from './regions';

test('an area code names its province, city and district; an unknown one the first', () => {
  expect(regionsOf('980203').map(({ name }) => name)).toEqual(['青澜省', '白浦市', '南沙湾区']);
  expect(regionsOf('').map(({ name }) => name)).toEqual(['青澜省', '泓岭市', '云台区']);
});

// The first differing prefix tells which wheel turned: 990000 and 980200 differ in two digits, so
// the province wins.
test.each([
  ['the province', ['990000', '980200', '980203'], ['990000', '990100', '990102']],
  ['the city', ['980000', '980300', '980203'], ['980000', '980300', '980302']],
  ['the district', ['980000', '980200', '980202'], ['980000', '980200', '980202']],
])('turning %s', (_, chosen, expected) => {
  expect(regionWheels(chosen).chosen).toEqual(expected);
});
