import { expect, test } from 'vitest';
import type { GoodsDetail } from '../../contract/goods';
import type { Sent } from '../../framework/server/sent';
import { choiceOf, Specifications } from './Specifications';

const values = (...names: string[]) => names.map((SKU_VNAME, at) => ({ SKU_VID: String(at + 1), SKU_VNAME }));

const mugs = new Specifications({
  SKU_PROP: [
    { SKU_PID: 12, SKU_PNAME: '颜色', SKU_VALUES: values('天青色', '月白色') },
    { SKU_PID: '13', SKU_PNAME: '规格', SKU_VALUES: values('单只', '四件套') },
  ],
  SKU_MAP: {
    '12:1;13:2': { skuid: 7001, sale_price: '59.00', stock: '3.0' },
    '13:1;12:2': { skuid: '7002', sale_price: 19.9 },
  },
} as Sent<GoodsDetail>);

test.each([
  ['12:1;13:2', '7001'],
  ['12:2;13:1', '7002'],
  ['12:1;13:1', undefined],
  ['12:1', undefined],
  ['', undefined],
])('the choice "%s" leads to SKU %s', (pairs, id) => {
  expect(mugs.skuOf(choiceOf(pairs))?.id).toBe(id);
});

test.each([
  ['12:1', '13', '2', true],
  ['12:1', '13', '1', false],
  ['12:1', '12', '2', true],
  ['12:1;13:2', '12', '2', false],
  ['', '13', '3', false],
])('with "%s" chosen, value %s:%s leads to a SKU: %s', (pairs, property, value, leads) => {
  expect(mugs.leadsToSku(choiceOf(pairs), property, value)).toBe(leads);
});

test('of two SKUs that fit a choice the last one counts, if it has a price', () => {
  const towels = new Specifications({
    SKU_PROP: [{ SKU_PID: 12, SKU_PNAME: '颜色', SKU_VALUES: values('天青色') }],
    SKU_MAP: {
      '12:1': { skuid: 1, sale_price: 9 },
      '12:1;': { skuid: 2, sale_price: 9 },
      '12:1;;': { skuid: 3 },
    },
  } as Sent<GoodsDetail>);
  expect(towels.skuOf({ 12: '1' })?.id).toBe('2');
});

test('goods without properties are the one thing that there is to buy', () => {
  expect(
    new Specifications({ SKU_MAP: { '0:0': { skuid: 5, sale_price: 9 } } } as Sent<GoodsDetail>).skuOf({})
      ?.id,
  ).toBe('5');
});

test('values that the goods no longer have are not chosen', () => {
  expect(mugs.offeredOf('12:9;13:2;14:1')).toEqual({ 13: '2' });
});

test('a SKU has the names of its values and its price as it was sent', () => {
  const [set] = mugs.skus;
  expect(set).toMatchObject({ name: '天青色 四件套', price: '59.00', stock: 3, discount: '', picture: '' });
  expect(new Specifications({}).skus).toEqual([]);
});
