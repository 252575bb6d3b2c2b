import { type Trade, type TradeMonth, TradeState } from '../../contract/trades';
import { movedYuanText, type TradeKind, tradeKindOf } from '../../domain/cards/tradeKinds';
import { readServerTime, relativeTimeText } from '../../framework/runtime/texts/serverTime';
import { list, number, type Sent, text, whole, yuan } from '../../framework/server/sent';

/** A row in the bill of a card. */
export interface BillRow {
  /** As the city writes it: trades of one month stand together. */
  month: string;
  /** What was paid and what came back in the whole month. */
  monthTotals: string;
  /** Absent in a month without any. */
  trade?: ConsumeRecord;
}

/** A trade in the bill. */
export interface ConsumeRecord {
  type: number;
  outTradeNo: string;
  tradeNo: string;
  kind: TradeKind;
  time: string;
  /** The amount with its sign, once the money has moved. */
  amount: string;
  /** What there is to say instead. */
  state: string;
}

function readTrade(trade: Sent<Trade>): ConsumeRecord {
  const type = whole(trade.TRADE_DETAIL_TYPE);
  const state = whole(trade.STATE);
  const kind = tradeKindOf(type);
  const time = readServerTime(text(trade.TRADE_TIME));
  return {
    type,
    outTradeNo: text(trade.OUT_TRADE_NO),
    tradeNo: text(trade.TRADE_NO),
    kind,
    /** As it is called when it is drawn: the bill may lie open until the next day. */
    get time() {
      return time ? relativeTimeText(time) : text(trade.TRADE_TIME);
    },
    amount: state === TradeState.done ? movedYuanText(kind, trade.PAY_FEE) : '',
    state: kind.words[state] ?? '',
  };
}

export function readMonth({ MONTH, PAY_FEE, REFUND_FEE, TRADE_DETAIL }: Sent<TradeMonth>): BillRow[] {
  const month = {
    month: text(MONTH),
    monthTotals: `支出${yuan(number(PAY_FEE))}　退款${yuan(number(REFUND_FEE))}`,
  };
  const trades = list(TRADE_DETAIL).map((trade) => ({ ...month, trade: readTrade(trade) }));
  return trades.length ? trades : [month];
}
