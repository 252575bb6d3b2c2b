import { expect, test } from 'vitest';
import { readBusTicket, renewTicket } from './BusTicket';

test('a ticket tells when it came until it says when it was used', () => {
  const ticket = readBusTicket({ TICKET_STATE: 1, GET_TIME: '2024-06-05 08:00:00', USE_TIME: 'null' });
  expect(ticket.day).toBe('领取时间：2024-06-05');
  expect(renewTicket(ticket, { USE_TIME: 'null' }).day).toBe('领取时间：2024-06-05');
  expect(renewTicket(ticket, { USE_TIME: '2024-06-07 08:00:00' }).day).toBe('使用时间：2024-06-07');
});
