import { TicketState } from '../../contract/tickets';

const words: Record<number, string> = {
  [TicketState.refunding]: '退款中',
  [TicketState.notHandedOut]: '未领取',
  [TicketState.unused]: '未使用',
  [TicketState.frozen]: '已冻结',
  [TicketState.used]: '已使用',
  [TicketState.expired]: '已过期',
  [TicketState.invalid]: '已失效',
  [TicketState.refunded]: '已退款',
};

/** What people read of a "TICKET_STATE". */
export const ticketWord = (state: number): string => words[state] ?? words[TicketState.used]!;
