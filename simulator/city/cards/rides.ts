import { randomUUID } from 'node:crypto';
import { CARD_CHANGED, CardState, rideCode } from '../../../contract/cards';
import { ridePayment } from '../../../contract/rides';
import { yuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, Refusal } from '../answer';
import { lines } from '../bus/lines';
import { picture } from '../picture';
import { timeText } from '../times';
import type { PhoneCard } from './PhoneCard';
import { ride, ridePrice } from './ride';

const CODE_SECONDS = 60;

/** Codes that pay for a ride, and what rides have cost. */
export const rides: CityPart = (city) => {
  const codes = new Map<string, { card: PhoneCard; until: number; isUsed: boolean }>();
  let scans = 0;

  city.onCode((text) => {
    const code = codes.get(text);
    if (!code) return undefined;
    const { card } = code;
    if (code.isUsed) return '此码已使用，请刷新';
    if (city.now().getTime() > code.until) return '此码已过期，请刷新';
    if (card.state === CardState.frozen) return '此卡已冻结';
    const line = lines[scans % lines.length]!;
    if (card.balance < ridePrice(card, line)) return `余额不足，还有${yuanText(card.balance)}元，请充值`;

    scans += 1;
    code.isUsed = true;
    const orderNo = ride(card, line, city.now());
    city.push('90101', JSON.stringify({ OUT_TRADE_NO: orderNo, CARD_TYPE: card.kind }));
    return `请上车，扣款${yuanText(ridePrice(card, line))}元，余额${yuanText(card.balance)}元`;
  });

  return [
    answerUser(rideCode, ({ CARD_NO, CARD_TYPE }, { cards }) => {
      const card = cards.find(({ number, kind }) => number === CARD_NO && kind === CARD_TYPE);
      if (card?.state !== CardState.open) throw new Refusal(CARD_CHANGED, '此卡暂不能使用');
      const text = `HLX${randomUUID().replaceAll('-', '').toUpperCase()}`;
      codes.set(text, { card, until: city.now().getTime() + CODE_SECONDS * 1000, isUsed: false });
      return { QRCODE: text };
    }),

    answerUser(ridePayment, ({ OUT_TRADE_NO }, { cards }) => {
      const card = cards.find(({ movements }) => movements.some(({ orderNo }) => orderNo === OUT_TRADE_NO));
      const payment = card?.movements.find(({ orderNo }) => orderNo === OUT_TRADE_NO);
      if (!card || !payment?.ride) throw new Refusal('VCD100003', '没有找到这次乘车');
      const { listPrice, line } = payment.ride;
      const discount = listPrice + payment.amount;
      return {
        OUT_TRADE_NO,
        PAY_FEE: -payment.amount / 100,
        LIST_PRICE: listPrice / 100,
        DISCOUNT: discount / 100,
        DISCOUNT_LOGO: discount ? picture(city, '惠', 80, 80) : '',
        DISCOUNT_NAME: discount ? '云卡乘车九折' : '',
        PAY_NAME: card.kind === 'zdk_buscard' ? '公交云卡' : '员工卡',
        PAY_TIME: timeText(payment.time),
        TRADE_TIME: timeText(payment.time),
        ROUTE_NAME: line,
      };
    }),
  ];
};
