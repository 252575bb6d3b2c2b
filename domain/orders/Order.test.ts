import { expect, test } from 'vitest';
import type { Order as OrderRecord } from '../../contract/orders';
import type { Sent } from '../../framework/server/sent';
import { readOrder } from './Order';
import { orderState } from './orderStates';

test('tries in a draw have the price of their way to pay, and as many as the order says', () => {
  const sku = { SKU_NAME: '拼图', SKU_NUM: 1, ISSUE: '12', HAS_WON: 0, PAY_PRICE: { '1': 30, '2': 3 } };
  const read = (PAY_MODE: number) =>
    readOrder({ ORDER_TYPE: 3, PAY_MODE, ORDER_TRIES: 5, TRY_LUCK_SKU: sku }).parts[0]!.goods[0]!;
  expect(read(1)).toMatchObject({
    price: '30试豆',
    count: 1,
    tries: { issue: '12', count: 5, hasWon: false },
  });
  expect(read(2)).toMatchObject({ price: '￥3.00' });
});

test('goods have no picture whose address is joined to nothing, and cost yuan unless they say otherwise', () => {
  const sku = { SKU_PIC: 'https://city/null', SKU_PROPS_NAME: 'null', SKU_BUY_PRICE: '59', POINTS: 120 };
  const sent: unknown = { STORE_ORDER: [{ SKU_LIST: [sku, { ...sku, PAY_MODE: 1 }] }] };
  const { parts } = readOrder(sent as Sent<OrderRecord>);
  expect(parts[0]!.goods).toMatchObject([{ picture: '', kind: '', price: '￥59.00' }, { price: '120试豆' }]);
});

test.each([
  [{ ORDER_TYPE: 2, ORDER_STATE: 1, GROUP_STATE: 4 }, '已付款，等待成团'],
  [{ ORDER_TYPE: 1, ORDER_STATE: 1, GROUP_STATE: 4 }, '等待卖家发货'],
  [{ ORDER_TYPE: 3, ORDER_STATE: 1 }, '等待揭晓'],
  [{ ORDER_TYPE: 1, ORDER_STATE: 5 }, ''],
])('the state of %o reads "%s"', (sent, word) => {
  expect(orderState(readOrder(sent)).word).toBe(word);
});
