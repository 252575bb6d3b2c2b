import { CardState } from '../../../contract/cards';
import type { KQPayType } from '../../../contract/payTypes';
import { canRecharge, orderRecharge, rechargeDetail, skuCoupons } from '../../../contract/recharge';
import { TradeType } from '../../../contract/trades';
import { type HeldCoupon, WalletState } from '../../../contract/wallet';
import { fenOf, shortYuanText, yuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { orderNo } from '../orderNo';
import { payments } from '../payments';
import { timeText } from '../times';
import type { Movement, PhoneCard } from './PhoneCard';
import { RECHARGE_STORE } from './rechargeCoupons';
import { rechargeAmounts } from './rechargeGoods';

/** The types of trades that recharges are, by how they were paid. */
const TRADE_TYPES: Partial<Record<KQPayType, TradeType>> = {
  WXPAY: TradeType.wechatRecharge,
  WXJSPAY: TradeType.wechatPageRecharge,
  ALIPAY: TradeType.alipayRecharge,
};

/** The coupons that a price in fen can be paid with, the one that saves most first. */
const usableCoupons = ({ coupons }: CityUser, price: number, now: Date): HeldCoupon[] =>
  coupons
    .filter(({ STORE_ID, STATE }) => STORE_ID === RECHARGE_STORE && STATE === WalletState.usable)
    .filter(({ TOP_PRICE, DEADLINE }) => fenOf(TOP_PRICE) <= price && DEADLINE > timeText(now))
    .sort((one, other) => other.PRIVILEGE - one.PRIVILEGE);

/** Puts money on cards: on the user's own, or on somebody else's by their phone number. */
export const recharges: CityPart = (city) => {
  const preparePayment = payments(city);
  const paid = new Map<string, Movement>();

  const busCardOf = (phone: string): [PhoneCard, CityUser] => {
    const holder = city.residents.withPhone(phone);
    const card = holder?.cards.find(({ kind }) => kind === 'zdk_buscard');
    if (!holder || !card) throw new Refusal('VCD100004', '该手机号还没有注册');
    return [card, holder];
  };
  const ownCard = ({ cards }: CityUser, cardNo: string): PhoneCard => {
    const card = cards.find(({ number }) => number === cardNo);
    if (!card) throw new Refusal('VCD100001', '没有找到这张卡');
    return card;
  };
  const amountOf = ({ kind }: PhoneCard, skuId: string) => {
    const amount = rechargeAmounts[kind].find((one) => one.skuId === skuId);
    if (!amount) throw new Refusal('VCD100005', '请选择充值金额');
    return amount;
  };

  return [
    answerUser(canRecharge, ({ PHONE }) => {
      const [card, { nickname }] = busCardOf(PHONE);
      return { STATE: card.state, NAME: `*${nickname.slice(1)}` };
    }),

    answerUser(skuCoupons, ({ SKU_ID, STORE_ID }, user) => {
      const amount = rechargeAmounts.zdk_buscard.find(({ skuId }) => skuId === SKU_ID);
      const coupons =
        amount && STORE_ID === RECHARGE_STORE ? usableCoupons(user, amount.price, city.now()) : [];
      const LIST = coupons.map(({ COUPON_NO, TOP_PRICE, PRIVILEGE }, index) => ({
        COUPON_ID: COUPON_NO,
        NAME: TOP_PRICE ? `满${TOP_PRICE}减${PRIVILEGE}元` : `立减${PRIVILEGE}元`,
        PAY_PRICE: yuanText(amount!.price - fenOf(PRIVILEGE)),
        STATE: index ? 0 : 1,
      }));
      return { COUNT: LIST.length, LIST };
    }),

    // Of the price that the phone sends nothing is believed: it only has to be one that the user can have seen.
    answerUser(orderRecharge, ({ SKU_ID, PRICE, PAYMENT, COUPON_NO, CARD_NO, PHONE }, user) => {
      if (!CARD_NO === !PHONE) throw new Refusal('VCD100006', '请选择要充值的卡');
      const card = CARD_NO ? ownCard(user, CARD_NO) : busCardOf(PHONE!)[0];
      if (card.state === CardState.frozen) throw new Refusal('VCD100007', '此卡已冻结，不能充值');
      if (card.state !== CardState.open) throw new Refusal('VCD100008', '此卡还没有开通，不能充值');

      const { coin, price } = amountOf(card, SKU_ID);
      const coupons = card.kind === 'zdk_buscard' ? usableCoupons(user, price, city.now()) : [];
      const coupon = coupons.find((one) => one.COUPON_NO === COUPON_NO);
      if (COUPON_NO && !coupon) throw new Refusal('VCD100009', '优惠券已使用或已失效');
      const toPay = price - fenOf(coupon?.PRIVILEGE ?? 0);
      if (![price, toPay].includes(fenOf(Number(PRICE))))
        throw new Refusal('VCD100010', '价格有变动，请重新选择');

      const type = TRADE_TYPES[PAYMENT];
      if (!type) throw new Refusal('VCD100011', '请选择支付方式');
      const order = orderNo(city.now());
      const PAYMENT_STR = preparePayment(
        {
          orderNo: order,
          subject: `${card.kind === 'zdk_buscard' ? '公交云卡' : '员工卡'}充值${shortYuanText(coin)}元`,
          amount: toPay,
          payment: PAYMENT,
        },
        () => {
          // Of two orders with one coupon the second brings what was paid.
          const arrives = coupon && coupon.STATE !== WalletState.usable ? toPay : coin;
          if (coupon) coupon.STATE = WalletState.used;
          const recharge = { payer: user, paid: toPay };
          paid.set(order, card.move({ orderNo: order, type, time: city.now(), amount: arrives, recharge }));
        },
      );
      return { ORDER_ID: order, PAYMENT_STR };
    }),

    answerUser(rechargeDetail, ({ OUT_TRADE_NO }, user) => {
      const movement = paid.get(OUT_TRADE_NO);
      if (movement?.recharge?.payer !== user) throw new Refusal('VCD100012', '充值还没有到账，请稍后查看');
      return {
        OUT_TRADE_NO,
        PAY_FEE: yuanText(movement.recharge.paid),
        TRADE_TIME: timeText(movement.time),
        PAYMENT: movement.type,
      };
    }),
  ];
};
