import type { IconNode } from 'lucide';
import { MealTrade, type TradeDetail, TradeType } from '../../contract/trades';
import { movedYuanText, tradeKindOf } from '../../domain/cards/tradeKinds';
import { shortYuanText } from '../../framework/runtime/texts/money';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { fen, type Sent, text, whole } from '../../framework/server/sent';
import { type Fact, tradeLayouts } from './tradeLayouts';

/** A trade of a card as its page tells it. */
export interface ConsumeRecordDetail {
  icon: IconNode;
  title: string;
  /** Empty for a state that nobody knows yet; then there is no amount either. */
  state: string;
  /** With a sign where money has moved or will. */
  amount: string;
  hasFailed: boolean;
  facts: Fact[];
}

/** Meals say themselves which trade they are. */
const mealTrades: Partial<Record<number, TradeType>> = {
  [MealTrade.eaten]: TradeType.meal,
  [MealTrade.frozen]: TradeType.mealFrozen,
  [MealTrade.unfrozen]: TradeType.mealUnfrozen,
};
const isMeal = (type: TradeType) => Object.values(mealTrades).includes(type);

export function readConsumeRecordDetail(type: TradeType, trade: Sent<TradeDetail>): ConsumeRecordDetail {
  const told = isMeal(type) ? (mealTrades[whole(trade.MEAL_TYPE)] ?? type) : type;
  const { title, words, failures, facts, times, numberKey } = tradeLayouts[told]!;
  const kind = tradeKindOf(told);
  const state = whole(trade.STATE);
  const failure = failures?.[state];
  const said = failure ?? (typeof words === 'string' ? words : words[state]) ?? '';
  const time = (key: 'TRADE_TIME' | 'PAY_TIME'): Fact => [
    times[key] ?? '',
    serverTimeText(text(trade[key]), 'yyyy-MM-dd HH:mm'),
  ];
  const all: Fact[] = [
    ...(facts?.(trade) ?? []),
    time('TRADE_TIME'),
    time('PAY_TIME'),
    ['交易单号', text(trade[numberKey])],
  ];
  return {
    icon: kind.icon,
    title: title ? title(trade, kind.title) : kind.title,
    state: said,
    amount:
      said &&
      (failure ? shortYuanText(fen(trade.PAY_FEE)) : movedYuanText(kind, trade.PAY_FEE, shortYuanText)),
    hasFailed: Boolean(failure),
    facts: all.filter(([label, value]) => label && value),
  };
}
