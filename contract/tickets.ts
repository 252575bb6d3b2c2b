import { apiCall, changeCall, type ListBody, type NoParameters, type PageParameters } from './ApiCall';
import type { KQPayType } from './payTypes';

// Tickets for the bus: bought by kind and number, kept in records, each with a code of its own.

/** A kind of ticket. These keys are spelled small. */
export interface TicketSku {
  skuid: string;
  /** Yuan. */
  list_price: number;
  sale_price: number;
}

export const ticketGoods = apiCall<NoParameters, { SKU_MAP: Record<string, TicketSku> }>('/brt/goods/detail');

/** PAYMENT_STR is what the pay channel takes. */
export const orderTickets = changeCall<
  { SKU_ID: string; QUANTITY: number; PAYMENT: KQPayType },
  { PAYMENT_STR: string; ORDER_ID: string }
>('/brt/ordering');

/** Tickets that were bought together. */
export interface TicketRecord {
  RECORD_NO: string;
  TICKET_PRICE: number;
  AVAILABLE_COUNT: number;
}

export const ticketRecordList = apiCall<PageParameters, ListBody<TicketRecord>>('/brt/record/list');

export const TicketState = {
  refunding: -1,
  notHandedOut: 0,
  /** The only state in which a ticket serves. */
  unused: 1,
  frozen: 2,
  used: 3,
  expired: 4,
  invalid: 5,
  refunded: 6,
} as const;
export type TicketState = (typeof TicketState)[keyof typeof TicketState];

export interface SpentTicket {
  CNO: string;
  NAME: string;
  TICKET_PRICE: number;
  TICKET_STATE: TicketState;
}

/** The tickets that were used or can no longer be. */
export const spentTicketList = apiCall<PageParameters, ListBody<SpentTicket>>('/brt/ticket/list/bystate');

export interface Ticket {
  CNO: string;
  /** What a bus reads. */
  QRCODE_CNO: string;
  TICKET_STATE: TicketState;
  GET_TIME: string;
  USE_TIME: string;
}

export const recordTickets = apiCall<
  PageParameters & { RECORD_NO: string },
  {
    AVAILABLE_COUNT: number;
    /** TicketState.refunding while the whole record is being refunded. */
    RECORD_STATE: number;
    GET_TIME: string;
    USE_TIME: string;
    /** Markup. */
    USEAGE: string;
    /** Those that can be used. Page 1 always holds the next ones: the list gets shorter as they are used. */
    LIST: Ticket[];
  }
>('/brt/ticket/list/byrecord');

export const ticketState = apiCall<{ CNO: string }, Ticket & { AVAILABLE_COUNT: number; USEAGE: string }>(
  '/brt/ticket/state',
);
