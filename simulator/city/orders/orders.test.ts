import { expect, test } from 'vitest';
import { addAddress } from '../../../contract/addresses';
import { addOrder } from '../../../contract/checkout';
import { addComments, commentDetail, commentList } from '../../../contract/comments';
import { goodsDetail, recommendedGoods, staffStoreList } from '../../../contract/goods';
import {
  closeOrder,
  deleteOrder,
  orderDetail,
  orderList,
  orderLogistics,
  payOrder,
  receiveOrder,
} from '../../../contract/orders';
import {
  applyForRefund,
  closeRefund,
  modifyRefund,
  refundDetail,
  refundList,
  refundLogistics,
  refundProcess,
  returnGoods,
} from '../../../contract/refunds';
import { orderTickets, ticketRecordList } from '../../../contract/tickets';
import { holders } from '../cards/holders';
import { virtualCards } from '../cards/virtualCards';
import { addresses } from '../checkout/addresses';
import { checkout } from '../checkout/checkout';
import { openCity } from '../openCity';
import { comments } from '../shop/comments';
import { goods } from '../shop/goods';
import { staffShop } from '../shop/staffShop';
import { busTickets } from '../tickets/busTickets';
import { orders } from './orders';
import { refunds } from './refunds';

const { rider, newcomer, driver } = holders;
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 100 };
const DAY = 24 * 3600;
const address = {
  NAME: '陈立',
  PHONE: newcomer.phone,
  AREA_CODE: '980102',
  AREA: '青澜省泓岭市云台区',
  DETAIL_ADDR: '人民路1号',
  IS_DEFAULT: '1',
} as const;
const money = { REASON: '质量问题', MEMO: '', PICS: [] as string[] };

function openOrderCity() {
  const city = openCity([
    virtualCards,
    addresses,
    busTickets,
    checkout,
    comments,
    goods,
    orders,
    refunds,
    staffShop,
  ]);
  const { ask } = city;
  const skuOf = (begin: string) => {
    const staff = ask(newcomer, staffStoreList, all).LIST.flatMap(({ SKUS }) => SKUS);
    const shown = [...ask(newcomer, recommendedGoods, all).LIST, ...staff];
    const { SPU_ID, PROPERTIES } = shown.find(({ NAME }) => NAME.startsWith(begin))!;
    return ask(newcomer, goodsDetail, { SPU_ID }).SKU_MAP[PROPERTIES]!;
  };
  /** Orders a piece of each of the goods. */
  const order = (user: { phone: string }, names: string[], PAYMENT: 'ALIPAY' | 'STAFFCARD' = 'ALIPAY') => {
    const skus = names.map(skuOf);
    const { ADDR_ID } = ask(user, addAddress, address);
    const SKU_LIST = skus.map(({ skuid }) => ({ SKU_ID: skuid, SKU_NUM: 1 }));
    const TOTAL_PRICE = skus.reduce((sum, sku) => sum + Number(sku.sale_price), 0);
    const form = { ADDR_ID, STORE_SKU_LIST: [{ STORE_ID: '', SKU_LIST }], PAYMENT, TOTAL_PRICE };
    return { ...ask(user, addOrder, form), skuIds: skus.map(({ skuid }) => skuid) };
  };
  const detail = (ORDER_ID: string, user = newcomer) => ask(user, orderDetail, { ORDER_ID });
  const stateOf = (REFUND_ID: string, user = newcomer) => ask(user, refundProcess, { REFUND_ID }).STATE;
  return { ...city, skuOf, order, detail, stateOf };
}

test('an order is paid once, sent, received and commented on', () => {
  const { ask, order, detail, pay, wait } = openOrderCity();
  const { ORDER_ID, PAYMENT_STR, skuIds } = order(newcomer, ['砂锅', '绿茶']);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: -1, OP: [2, 1], PAY_FEE: '167.90' });
  const again = ask(newcomer, payOrder, { ORDER_ID, PAYMENT: 'WXPAY' });
  pay(PAYMENT_STR);
  pay(again.PAYMENT_STR);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 1, PAYMENT: 'ALIPAY' });
  expect(() => ask(newcomer, payOrder, { ORDER_ID, PAYMENT: 'WXPAY' })).toThrow('已支付');
  expect(() => ask(newcomer, closeOrder, { ORDER_ID })).toThrow('已支付');
  expect(() => ask(newcomer, orderLogistics, { ORDER_ID })).toThrow('没有发货');

  wait(DAY);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 2, OP: [5, 3] });
  wait(2 * DAY);
  expect(ask(newcomer, orderLogistics, { ORDER_ID }).IS_SIGN).toBe(1);
  ask(newcomer, receiveOrder, { ORDER_ID });
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 3, OP: [4] });

  // Each store's part has an id of its own, which does as well.
  const [pot, tea] = detail(ORDER_ID).STORE_ORDER;
  const [SKU] = detail(tea!.ORDER_ID).STORE_ORDER[0]!.SKU_LIST;
  expect(SKU).toMatchObject({ SKU_ID: skuIds[1], OP: [7, 4] });
  const write = (id: string, SKU_ID: string) =>
    ask(newcomer, addComments, {
      ORDER_ID: id,
      COMMENTS: [{ SKU_ID, CONTENT: '<i>香</i>', IMAGES: ['http://photos.test/1.jpg'] }],
    });
  write(tea!.ORDER_ID, skuIds[1]!);
  expect(() => write(ORDER_ID, skuIds[1]!)).toThrow('已经评价');
  const [newest] = ask(newcomer, commentList, { ...all, SPU_ID: SKU!.SPU_ID }).LIST;
  expect(newest).toMatchObject({ CONTENT: '<i>香</i>', IMAGES: [{ BIG_PIC: 'http://photos.test/1.jpg' }] });
  expect(ask(newcomer, commentDetail, newest!).SKU.SKU_ID).toBe(skuIds[1]);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 3, OP: [4] });
  expect(detail(tea!.ORDER_ID).STORE_ORDER[0]!.SKU_LIST[0]!.OP).not.toContain(4);
  // What goes back needs no comment, unless it stays after all.
  const back = { ...money, ORDER_ID, SKU_ID: skuIds[0]!, REFUND_TYPE: 2, REFUND_FEE: 5 } as const;
  const { REFUND_ID } = ask(newcomer, applyForRefund, back);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 0 });
  ask(newcomer, closeRefund, { REFUND_ID });
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 3 });
  write(pot!.ORDER_ID, skuIds[0]!);
  expect(detail(ORDER_ID)).toMatchObject({ ORDER_STATE: 0, OP: [15] });

  ask(newcomer, deleteOrder, { ORDER_ID });
  expect(() => detail(ORDER_ID)).toThrow('已删除');
});

test('one of two things goes back, and its money returns to the staff card', () => {
  const { ask, order, detail, stateOf, userOf, wait, skuOf } = openOrderCity();
  const card = userOf(driver).cards[1]!;
  card.move({ orderNo: '1', type: 2, time: new Date(), amount: 500_00 });
  const { ORDER_ID, skuIds } = order(driver, ['牛奶', '毛巾'], 'STAFFCARD');
  const [milk, towel] = skuIds as [string, string];
  wait(DAY);
  ask(driver, receiveOrder, { ORDER_ID });
  const paid = card.balance;
  const { stock = 0 } = skuOf('毛巾');

  const form = { ...money, ORDER_ID, SKU_ID: towel, REFUND_TYPE: 2, REFUND_FEE: 19.9 } as const;
  expect(() => ask(driver, applyForRefund, { ...form, REFUND_FEE: 19.91 })).toThrow('不得超过');
  const { REFUND_ID } = ask(driver, applyForRefund, form);
  expect(() => ask(driver, applyForRefund, form)).toThrow('已经申请');
  const [first, second] = detail(ORDER_ID, driver).STORE_ORDER[0]!.SKU_LIST;
  expect([first!.OP, second!.OP]).toEqual([[7, 4], [8]]);

  wait(DAY);
  expect(ask(driver, refundProcess, { REFUND_ID })).toMatchObject({ STATE: 2, OP: [9, 10] });
  ask(driver, returnGoods, { REFUND_ID, COMPANY_ID: 'HLKD', LOGISTICS_NO: 'H1', PICS: [] });
  expect(ask(driver, refundLogistics, { REFUND_ID })).toMatchObject({ LOGISTICS_NO: 'H1', IS_SIGN: 0 });
  expect(() => ask(driver, closeRefund, { REFUND_ID })).toThrow('不能撤销');
  wait(2 * DAY);
  expect(stateOf(REFUND_ID, driver)).toBe(3);
  wait(DAY);
  expect(stateOf(REFUND_ID, driver)).toBe(0);
  expect(card.balance).toBe(paid + 19_90);
  expect(skuOf('毛巾').stock).toBe(stock + 1);
  expect(detail(ORDER_ID, driver).ORDER_STATE).toBe(3);
  expect(detail(ORDER_ID, driver).STORE_ORDER[0]!.SKU_LIST.find((one) => one.SKU_ID === milk)!.OP).toContain(
    7,
  );
});

test('an order whose money is asked back before it was sent stays, comes back in full, and closes', () => {
  const { ask, order, detail, pay, wait } = openOrderCity();
  const { ORDER_ID, PAYMENT_STR, skuIds } = order(newcomer, ['卡套', '明信片']);
  pay(PAYMENT_STR);
  const goods = () => detail(ORDER_ID).STORE_ORDER[0]!.SKU_LIST;
  const apply = (index: number, REFUND_FEE: number, REFUND_TYPE: 1 | 2 = 1) =>
    ask(newcomer, applyForRefund, {
      ...money,
      ORDER_ID,
      SKU_ID: skuIds[index]!,
      REFUND_TYPE,
      REFUND_FEE,
    });
  expect(goods()).toMatchObject([{ OP: [6], REFUNDABLE_FEE: 9.9 }, { REFUNDABLE_FEE: 15 }]);
  expect(() => apply(0, 9.9, 2)).toThrow('仅退款');
  const { REFUND_ID } = apply(0, 9.9);
  // Nothing is left to send: the carriage of 5 yuan comes back with the last of the goods, once.
  apply(1, 20);
  expect(() =>
    ask(newcomer, modifyRefund, { ...money, REFUND_ID, REFUND_TYPE: 1, REFUND_FEE: 14.9 }),
  ).toThrow('不得超过');
  wait(DAY);
  expect(detail(ORDER_ID).ORDER_STATE).toBe(1);
  wait(DAY);
  expect(detail(ORDER_ID).ORDER_STATE).toBe(-2);
  expect(goods().map(({ OP }) => OP)).toEqual([[12], [12]]);
});

test('a refund can be withdrawn, refused, and asked for better', () => {
  const { ask, order, pay, stateOf, wait } = openOrderCity();
  const { ORDER_ID, PAYMENT_STR, skuIds } = order(newcomer, ['卡套']);
  pay(PAYMENT_STR);
  wait(DAY);
  const form = { ...money, REFUND_TYPE: 1, REFUND_FEE: 5 } as const;
  const apply = () => ask(newcomer, applyForRefund, { ...form, ORDER_ID, SKU_ID: skuIds[0]! }).REFUND_ID;
  const first = apply();
  ask(newcomer, closeRefund, { REFUND_ID: first });
  const REFUND_ID = apply();
  wait(DAY);
  expect([stateOf(first), stateOf(REFUND_ID)]).toEqual([-2, -1]);
  ask(newcomer, modifyRefund, { ...form, REFUND_ID, PICS: ['http://photos.test/2.jpg'] });
  expect(ask(newcomer, refundDetail, { REFUND_ID }).PICS).toHaveLength(1);
  wait(DAY);
  expect(stateOf(REFUND_ID)).toBe(3);
});

test('tickets for the bus are ordered like everything else', () => {
  const { ask, detail, pay } = openOrderCity();
  const { ORDER_ID } = ask(newcomer, orderTickets, { SKU_ID: '730200', QUANTITY: 2, PAYMENT: 'WXPAY' });
  expect(detail(ORDER_ID)).toMatchObject({ STYPE: 3, ORDER_STATE: -1, PAY_FEE: '4.00' });
  pay(ask(newcomer, payOrder, { ORDER_ID, PAYMENT: 'ALIPAY' }).PAYMENT_STR);
  expect(detail(ORDER_ID).OP).toEqual([14]);
  expect(ask(newcomer, ticketRecordList, all).LIST).toMatchObject([{ RECORD_NO: ORDER_ID }]);
});

test('orders and refunds can be seen in every state', () => {
  const { ask } = openOrderCity();
  const states = ask(rider, orderList, all).LIST.map(({ ORDER_STATE }) => ORDER_STATE);
  expect(new Set(states)).toEqual(new Set([-2, -1, 0, 1, 2, 3]));
  const unpaid = ask(rider, orderList, { ...all, ORDER_STATE: -1 }).LIST;
  expect(unpaid.map(({ ORDER_STATE }) => ORDER_STATE)).toEqual([-1]);
  const refundStates = ask(rider, refundList, all).LIST.map(({ STATE }) => STATE);
  expect(new Set(refundStates)).toEqual(new Set([-2, -1, 0, 1, 2, 3]));
});
