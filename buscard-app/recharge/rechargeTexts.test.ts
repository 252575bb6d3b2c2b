import { expect, test } from 'vitest';
import { formatDiscount } from './formatDiscount';
import { type Holder, holderText } from './Holder';

test.each([
  ['8', '8 折\u00a0'],
  ['9.5', '9.5折'],
  ['10', ''],
  ['10.0', ''],
  ['', ''],
])('a discount of "%s" reads "%s"', (discount, read) => {
  expect(formatDiscount(discount)).toBe(read);
});

test.each([
  ['open', '陈立', '此号码已开通云卡(立)'],
  ['open', '王小满', '此号码已开通云卡(小)'],
  ['open', '王', '此号码已开通云卡()'],
  ['frozen', '赵志强', '此号码云卡已被冻结'],
  ['not open', '', '此号码暂未开通云卡'],
] as [Holder['state'], string, string][])('a card that is %s, of "%s": %s', (state, name, read) => {
  expect(holderText({ phone: '', state, name })).toBe(read);
});
