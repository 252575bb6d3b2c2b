import {
  MealTrade,
  type Trade,
  type TradeDetail,
  TradeState,
  TradeType,
  tradeDetail,
  tradeList,
} from '../../../contract/trades';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { byMonth } from '../byMonth';
import { pageOf } from '../pageOf';
import { timeText } from '../times';
import type { Movement, PhoneCard } from './PhoneCard';

const PAGE_CAPACITY = 10;

const PAID: TradeType[] = [
  TradeType.onlinePayment,
  TradeType.merchantPayment,
  TradeType.ride,
  TradeType.meal,
];
const REFUNDED: TradeType[] = [
  TradeType.rideRefund,
  TradeType.merchantRefund,
  TradeType.mealRefund,
  TradeType.onlineRefund,
];
const WITHDRAWN: TradeType[] = [TradeType.closingWithdrawal, TradeType.rechargeWithdrawal];
const mealTrades: Partial<Record<TradeType, MealTrade>> = {
  [TradeType.meal]: MealTrade.eaten,
  [TradeType.mealFrozen]: MealTrade.frozen,
  [TradeType.mealUnfrozen]: MealTrade.unfrozen,
};

const trade = ({ orderNo, type, amount, time, isTakenBack }: Movement): Trade => ({
  OUT_TRADE_NO: orderNo,
  TRADE_NO: `T${orderNo}`,
  TRADE_DETAIL_TYPE: type,
  PAY_FEE: Math.abs(amount) / 100,
  TRADE_TIME: timeText(time),
  STATE: isTakenBack ? TradeState.takenBack : TradeState.done,
});

function detail(movement: Movement, holder: CityUser): TradeDetail {
  const { type, title, source, ride, recharge, time } = movement;
  const payer = recharge?.payer ?? holder;
  const shared = trade(movement);
  if (ride) return { ...shared, ROUTE_NAME: ride.line, PAY_TIME: timeText(time) };
  if (mealTrades[type]) return { ...shared, TITLE: title, MEAL_TYPE: mealTrades[type] };
  if (PAID.includes(type)) return { ...shared, MERCHANT_NAME: title };
  if (REFUNDED.includes(type)) return { ...shared, SOURCE_TYPE: source };
  if (WITHDRAWN.includes(type)) return { ...shared, SOURCE_TYPE: type };
  return {
    ...shared,
    PAYMENT: type,
    IS_OTHER: payer === holder ? 0 : 1,
    ...(payer !== holder && { NICK_NAME: payer.nickname }),
  };
}

/** Yuan that moved in trades of some types. */
const sum = (movements: Movement[], types: TradeType[]) =>
  movements.reduce((fen, { type, amount }) => fen + (types.includes(type) ? Math.abs(amount) : 0), 0) / 100;

/** The bills of the cards in phones. */
export const trades: CityPart = () => {
  const cardOf = ({ cards }: CityUser, cardNo: string): PhoneCard => {
    const card = cards.find(({ number }) => number === cardNo);
    if (!card) throw new Refusal('VCD100001', '没有找到这张卡');
    return card;
  };

  return [
    answerUser(tradeList, ({ CARD_NO, PAGE_INDEX }, user) => {
      const all = cardOf(user, CARD_NO).movements.toSorted(
        (one, other) => other.time.getTime() - one.time.getTime(),
      );
      const shown = new Set(pageOf(all, { PAGE_INDEX, PAGE_CAPACITY }));
      const months = byMonth(all, ({ time }) => timeText(time)).map(([MONTH, movements]) => ({
        MONTH,
        PAY_FEE: sum(movements, PAID),
        REFUND_FEE: sum(movements, REFUNDED),
        TRADE_DETAIL: movements.filter((movement) => shown.has(movement)).map(trade),
      }));
      return { COUNT: all.length, LIST: months.filter(({ TRADE_DETAIL }) => TRADE_DETAIL.length) };
    }),

    answerUser(tradeDetail, ({ OUT_TRADE_NO }, user) => {
      const movement = user.cards
        .flatMap(({ movements }) => movements)
        .find(({ orderNo }) => orderNo === OUT_TRADE_NO);
      if (!movement) throw new Refusal('VCD100016', '没有找到这笔交易');
      return detail(movement, user);
    }),
  ];
};
