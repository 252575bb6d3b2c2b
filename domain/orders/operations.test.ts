import { render } from 'lit';
import { expect, test, vi } from 'vitest';
import type { Order as OrderRecord } from '../../contract/orders';
import { readLocal } from '../../framework/runtime/store/localStore';
import { beginVisit } from '../../framework/runtime/visit';
import type { Sent } from '../../framework/server/sent';
import { shellAddresses } from '../../framework/testing/shellAddresses';
import { readOrder } from './Order';
import type { OrderSubject } from './OrderSubject';
import { orderButtons } from './operations';

const sent: unknown = {
  ORDER_ID: '7',
  ORDER_TYPE: 1,
  STYPE: 3,
  STORE_ORDER: [
    {
      ORDER_ID: '71',
      SKU_LIST: [
        { SKU_ID: 's1', REFUND_ID: 'r1', REFUNDABLE_FEE: 4.5 },
        { SKU_ID: 's2', REFUND_ID: null },
      ],
    },
  ],
};
const order = readOrder(sent as Sent<OrderRecord>);
const [goods] = order.parts[0]!.goods;
const asked = JSON.stringify({ ORDER_ID: '71', SKU_ID: 's1', REFUNDABLE_FEE: '4.5', REFUND_FEE: '4.5' });

/** Taps the button of an operation, on a page that is in front. */
async function operate(code: number, subject: Pick<OrderSubject, 'order' | 'goods'>): Promise<void> {
  beginVisit();
  const place = document.createElement('div');
  const done = new Promise((resolve) =>
    render(
      orderButtons([code], { ...subject, pagesToClose: 2 }, () => setTimeout(resolve)),
      place,
    ),
  );
  place.querySelector<HTMLElement>('x-tap-button')!.click();
  await done;
}

test.each([
  [4, '评价', { comentarydsalfjwi: '7', wermtqp15pop: '2' }, { comentarydsalfjwi: '71,s1' }],
  [5, '查看物流', { logisticsorderid: '7' }, { logisticsorderid: '71' }],
  // Who means several goods chooses them on the order's page.
  [7, '申请售后', { orderiddkljfja08: '7' }, { fdjlasjmdatarefund11: asked }],
  [12, '退款成功', { orderiddkljfja08: '7' }, { reljfknsoqlrefundid: 'r1' }],
  [16, '试客评价', { comentarydsalfjwi: '7' }, { comentarydsalfjwi: '71' }],
])(
  'operation %i, "%s", is about the order, or about the goods that are meant alone',
  async (code, _, ofOrder, ofGoods) => {
    shellAddresses();
    for (const [subject, left] of [
      [{ order }, ofOrder],
      [{ order, goods }, ofGoods],
    ] as const) {
      localStorage.clear();
      await operate(code, subject);
      for (const [key, value] of Object.entries(left)) expect(readLocal(key)).toBe(value);
    }
  },
);

test('the page with the tickets of an order knows its order by the address', async () => {
  const addresses = shellAddresses();
  await operate(14, { order });
  expect(addresses).toEqual([expect.stringContaining('bus-app/TicketDetails.html?ORDER_NO=7&')]);
});

test('what the place has no word for has no button', () => {
  const texts = (place?: 'bar') => {
    const box = document.createElement('div');
    render(orderButtons([6, 1, 10, 99], { order, pagesToClose: 1 }, vi.fn(), place), box);
    return [...box.children].map(({ textContent }) => textContent);
  };
  expect(texts()).toEqual(['退款', '付款']);
  expect(texts('bar')).toEqual(['立即付款']);
});
