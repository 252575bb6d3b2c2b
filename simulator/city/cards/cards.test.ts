import { expect, test } from 'vitest';
import {
  bindIcCard,
  CardState,
  icCardList,
  rideCode,
  unbindIcCard,
  virtualCardList,
} from '../../../contract/cards';
import { canRecharge, orderRecharge, rechargeDetail, skuCoupons } from '../../../contract/recharge';
import { receiveGift, ridePayment } from '../../../contract/rides';
import { openCity } from '../openCity';
import { gifts } from './gifts';
import { holders } from './holders';
import { icCards } from './icCards';
import { recharges } from './recharges';
import { rides } from './rides';
import { virtualCards } from './virtualCards';

type Holder = { phone: string };

function openCardCity() {
  const city = openCity([virtualCards, rides, recharges, gifts, icCards]);
  const cardOf = (holder: Holder) => city.ask(holder, virtualCardList, {}).LIST[0]!;
  return {
    ...city,
    cardOf,
    codeOf(holder: Holder) {
      const { CARD_NO, CARD_TYPE } = cardOf(holder);
      return city.ask(holder, rideCode, { CARD_NO, CARD_TYPE }).QRCODE;
    },
  };
}

const { rider, newcomer, frozen, withoutCard } = holders;
const fifty = { SKU_ID: '710050', COIN: '50', PRICE: '50', PAYMENT: 'WXPAY' } as const;

test('a code pays for one ride, which the phone hears of', () => {
  const { ask, scan, codeOf, cardOf, pushed } = openCardCity();
  const before = cardOf(rider).AMOUNT;
  const code = codeOf(rider);
  expect(scan(code)).toContain('扣款1.80元');
  expect(scan(code)).toContain('已使用');
  expect(cardOf(rider).AMOUNT).toBeCloseTo(before - 1.8, 9);

  expect(pushed).toHaveLength(1);
  const { OUT_TRADE_NO, CARD_TYPE } = JSON.parse(pushed[0]!);
  expect(CARD_TYPE).toBe('zdk_buscard');
  const payment = ask(rider, ridePayment, { OUT_TRADE_NO });
  expect(payment).toMatchObject({ PAY_FEE: 1.8, LIST_PRICE: 2, DISCOUNT: 0.2, ROUTE_NAME: '1路' });
  expect(() => ask(newcomer, ridePayment, { OUT_TRADE_NO })).toThrow('没有找到');
});

test('a reader says why it takes no money', () => {
  const { scan, codeOf, userOf, wait, pushed } = openCardCity();
  const [old, fresh] = [codeOf(rider), codeOf(newcomer)];
  expect(scan(fresh)).toContain('余额不足');
  wait(60);
  expect(scan(old)).toContain('请上车');
  const late = codeOf(rider);
  wait(61);
  expect(scan(late)).toContain('已过期');
  const last = codeOf(rider);
  userOf(rider).cards[0]!.state = CardState.frozen;
  expect(scan(last)).toContain('已冻结');
  expect(scan('https://example.com')).toBeUndefined();
  expect(pushed).toHaveLength(1);
  expect(() => codeOf(frozen)).toThrow();
});

test.each([
  ['WXPAY', 4],
  ['ALIPAY', 5],
  ['WXJSPAY', 6],
] as const)('a recharge by %s reaches the card when it is paid, and once', (PAYMENT, type) => {
  const { ask, pay, cardOf } = openCardCity();
  const { CARD_NO } = cardOf(newcomer);
  const { ORDER_ID, PAYMENT_STR } = ask(newcomer, orderRecharge, { ...fifty, PAYMENT, CARD_NO });
  const detail = () => ask(newcomer, rechargeDetail, { OUT_TRADE_NO: ORDER_ID });
  expect(detail).toThrow('还没有到账');
  expect(cardOf(newcomer).AMOUNT).toBe(0);

  pay(PAYMENT_STR);
  pay(PAYMENT_STR);
  expect(cardOf(newcomer).AMOUNT).toBe(50);
  expect(detail()).toMatchObject({ PAY_FEE: '50.00', PAYMENT: type });
});

test('a coupon serves for one recharge that is paid', () => {
  const { ask, pay, cardOf } = openCardCity();
  const { CARD_NO, AMOUNT } = cardOf(rider);
  const offered = () => ask(rider, skuCoupons, { SKU_ID: fifty.SKU_ID, STORE_ID: 'zdkbus' }).LIST;
  const [coupon] = offered();
  expect(coupon).toMatchObject({ PAY_PRICE: '45.00', STATE: 1 });

  const withCoupon = { ...fifty, CARD_NO, PRICE: '45', COUPON_NO: coupon!.COUPON_ID };
  const orders = [ask(rider, orderRecharge, withCoupon), ask(rider, orderRecharge, withCoupon)];
  expect(offered()).toHaveLength(1);
  for (const { PAYMENT_STR } of orders) pay(PAYMENT_STR);
  expect(cardOf(rider).AMOUNT).toBeCloseTo(AMOUNT + 50 + 45, 9);
  expect(offered()).toHaveLength(0);
  expect(() => ask(rider, orderRecharge, withCoupon)).toThrow('优惠券');
});

test('somebody else’s card is recharged by phone number, if it can be', () => {
  const { ask, pay, cardOf } = openCardCity();
  expect(ask(rider, canRecharge, { PHONE: newcomer.phone })).toEqual({ STATE: 2, NAME: '*立' });
  pay(ask(rider, orderRecharge, { ...fifty, PHONE: newcomer.phone }).PAYMENT_STR);
  expect(cardOf(newcomer).AMOUNT).toBe(50);

  const refused: [object, string][] = [
    [{ PHONE: frozen.phone }, '已冻结'],
    [{ PHONE: withoutCard.phone }, '没有开通'],
    [{ PHONE: '13000000000' }, '没有注册'],
    [{ CARD_NO: cardOf(newcomer).CARD_NO }, '没有找到'],
    [{ CARD_NO: cardOf(rider).CARD_NO, PRICE: '1' }, '价格'],
    [{ CARD_NO: cardOf(rider).CARD_NO, SKU_ID: '720050' }, '金额'],
    [{}, '要充值的卡'],
  ];
  for (const [change, reason] of refused) {
    expect(() => ask(rider, orderRecharge, { ...fifty, ...change }), reason).toThrow(reason);
  }
});

test('the beans of a ride are given once, however often the phone asks', () => {
  const { ask, scan, codeOf, pushed } = openCardCity();
  scan(codeOf(rider));
  const gift = { GIFT_ID: 'beans', OUT_SNO: JSON.parse(pushed[0]!).OUT_TRADE_NO };
  const first = ask(rider, receiveGift, gift);
  expect(ask(rider, receiveGift, gift)).toEqual(first);
  expect(() => ask(newcomer, receiveGift, gift)).toThrow();
});

test('a card of plastic is bound with two things that fit, by one user', () => {
  const { ask } = openCardCity();
  const listed = (holder: Holder) => ask(holder, icCardList, { PAGE_INDEX: 1, PAGE_CAPACITY: 10 }).COUNT;
  const card = { CARD_NO: '9800010006', REAL_NAME: '陈立' };
  expect(() => ask(newcomer, bindIcCard, { ...card, REAL_NAME: '陈力' })).toThrow('没有找到');
  ask(newcomer, bindIcCard, card);
  expect(listed(newcomer)).toBe(1);
  expect(() => ask(newcomer, bindIcCard, card)).toThrow('您已经绑定');
  expect(() => ask(rider, bindIcCard, card)).toThrow('其他用户');
  ask(newcomer, unbindIcCard, { CARD_NO: card.CARD_NO });
  expect(listed(newcomer)).toBe(0);
  ask(rider, bindIcCard, card);
});
