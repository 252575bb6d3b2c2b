/** The only state in which a ticket serves. */
export const USABLE = 1;
export const USED = 3;

const words: Record<number, string> = {
  [-1]: '退款中',
  0: '未领取',
  [USABLE]: '未使用',
  2: '已冻结',
  [USED]: '已使用',
  4: '已过期',
  5: '已失效',
  6: '已退款',
};

/** What people read of a "TICKET_STATE". */
export const ticketWord = (state: number): string => words[state] ?? words[USED]!;
