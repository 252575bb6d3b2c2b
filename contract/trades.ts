import { apiCall, type ListBody, type PageIndex } from './ApiCall';

/**
 * What moved money on a card. 1, 4, 5, 6: recharges (4 WeChat, 5 Alipay, 6 WeChat in a browser); 2, 3: received;
 * 11 to 14: paid online, at a merchant, for a ride, for a meal; 21 to 24: refunded; 31, 32: withdrawn on closing the
 * card, withdrawn from recharges; 41, 51: frozen and set free for a meal.
 */
export type TradeType = 1 | 2 | 3 | 4 | 5 | 6 | 11 | 12 | 13 | 14 | 21 | 22 | 23 | 24 | 31 | 32 | 41 | 51;

export interface Trade {
  OUT_TRADE_NO: string;
  TRADE_NO: string;
  TRADE_DETAIL_TYPE: TradeType;
  /** Yuan, without a sign. */
  PAY_FEE: number;
  TRADE_TIME: string;
  /** 0 done, 1 under way, -1 failed or taken back, -2 failed. */
  STATE: number;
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
  /** 4 and 6 WeChat, any other Alipay. */
  PAYMENT?: number;
  TITLE?: string;
  /** 1 eaten, 4 frozen, 5 set free. */
  MEAL_TYPE?: number;
  /** The type of the trade that a refund or a withdrawal belongs to. */
  SOURCE_TYPE?: number;
}

export const tradeDetail = apiCall<
  Pick<Trade, 'OUT_TRADE_NO' | 'TRADE_NO' | 'TRADE_DETAIL_TYPE'>,
  TradeDetail
>('buscard-api/vcard/trade/detail');
