import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appSession } from '../../framework/runtime/store/session';
import { TicketDeck } from './TicketDeck';

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const ticket = (number: number) => ({ CNO: `${number}`, QRCODE_CNO: `code ${number}`, TICKET_STATE: 1 });

/** A city that takes the ticket on top whenever it is asked about it. */
function openCity(listed: () => number[]): TicketDeck {
  appSession.id = 'session';
  vi.spyOn(window, 'fetch').mockImplementation(async (address, request) => {
    const { PAGE_INDEX } = JSON.parse(String(request?.body));
    const page = listed().slice((PAGE_INDEX - 1) * 10, PAGE_INDEX * 10);
    const left = listed().length;
    const BODY = String(address).includes('/state')
      ? { TICKET_STATE: 3, AVAILABLE_COUNT: left }
      : { LIST: page.map(ticket), AVAILABLE_COUNT: left };
    return new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY }));
  });
  return new TicketDeck({ ORDER_NO: '1' }, () => {});
}

const numbers = ({ tickets }: TicketDeck) => tickets.map(({ number }) => Number(number));

/** Rides with the ticket on top and throws it away. */
async function ride(deck: TicketDeck): Promise<void> {
  await vi.advanceTimersByTimeAsync(3000);
  await expect.poll(() => deck.tickets[0]!.state).toBe(3);
  deck.putAway(deck.tickets[0]!);
}

test('every ticket of a long order comes up once, though the list of the city gets shorter', async () => {
  const all = Array.from({ length: 13 }, (_, index) => index);
  const ridden: number[] = [];
  const deck = openCity(() => all.filter((number) => !ridden.includes(number)));
  await deck.load();
  expect(numbers(deck)).toEqual(all.slice(0, 10));
  while (deck.tickets.length > 1) {
    ridden.push(numbers(deck)[0]!);
    await ride(deck);
    if (deck.tickets.length < 3) await deck.loadMore();
  }
  expect([...ridden, ...numbers(deck)]).toEqual(all);
});

test('an old list brings back no ticket that was put away', async () => {
  const deck = openCity(() => [1, 2, 3]);
  await deck.load();
  await ride(deck);
  await deck.loadMore();
  expect(numbers(deck)).toEqual([2, 3]);
});
