import { apiCall, type ListBody, type PageIndex } from './ApiCall';

/** What moved money on a card. */
export const TradeType = {
  recharge: 1,
  /** From the holder's company. */
  benefit: 2,
  received: 3,
  wechatRecharge: 4,
  alipayRecharge: 5,
  /** WeChat, paid from a page in WeChat itself. */
  wechatPageRecharge: 6,
  onlinePayment: 11,
  merchantPayment: 12,
  ride: 13,
  meal: 14,
  rideRefund: 21,
  merchantRefund: 22,
  mealRefund: 23,
  onlineRefund: 24,
  /** What was left on a card that was closed. */
  closingWithdrawal: 31,
  rechargeWithdrawal: 32,
  mealFrozen: 41,
  mealUnfrozen: 51,
} as const;
export type TradeType = (typeof TradeType)[keyof typeof TradeType];

export const TradeState = {
  failed: -2,
  /** Also of what failed where nothing can be taken back. */
  takenBack: -1,
  done: 0,
  underWay: 1,
} as const;
export type TradeState = (typeof TradeState)[keyof typeof TradeState];

/** Which of the three trades a meal stands for. */
export const MealTrade = {
  eaten: 1,
  frozen: 4,
  unfrozen: 5,
} as const;
export type MealTrade = (typeof MealTrade)[keyof typeof MealTrade];

export interface Trade {
  OUT_TRADE_NO: string;
  TRADE_NO: string;
  TRADE_DETAIL_TYPE: TradeType;
  /** Yuan, without a sign. */
  PAY_FEE: number;
  TRADE_TIME: string;
  STATE: TradeState;
}

/** The trades of a month, with what was paid and what came back in it. A month can go on on the next page. */
export interface TradeMonth {
  /** "2018-03". */
  MONTH: string;
  PAY_FEE: number;
  REFUND_FEE: number;
  TRADE_DETAIL: Trade[];
}

/** COUNT is the number of trades. A page holds ten. */
export const tradeList = apiCall<{ CARD_NO: string } & PageIndex, ListBody<TradeMonth>>(
  'buscard-api/vcard/trade/list',
);

/** What is said of a trade depends on its type. */
export interface TradeDetail extends Trade {
  MERCHANT_NAME?: string;
  ROUTE_NAME?: string;
  PAY_TIME?: string;
  /** 1 when somebody else recharged the card: NICK_NAME. */
  IS_OTHER?: number;
  NICK_NAME?: string;
  /** That of the recharge. */
  PAYMENT?: TradeType;
  TITLE?: string;
  MEAL_TYPE?: MealTrade;
  /** The type of the trade that a refund or a withdrawal belongs to. */
  SOURCE_TYPE?: TradeType;
}

export const tradeDetail = apiCall<
  Pick<Trade, 'OUT_TRADE_NO' | 'TRADE_NO' | 'TRADE_DETAIL_TYPE'>,
  TradeDetail
>('buscard-api/vcard/trade/detail');
