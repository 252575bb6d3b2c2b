import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../../framework/runtime/visit';
import { RideCodes, type ShownCodes } from './RideCodes';
import { buildCardDeck, type SentCards, type SmartCard } from './SmartCard';

const [card, staffCard] = buildCardDeck([
  { CARD_TYPE: 'zdk_buscard', STATE: 2, CARD_NO: '9801' },
  { CARD_TYPE: 'zdk_staffcard', STATE: 3, CARD_NO: '9801' },
] as SentCards) as [SmartCard, SmartCard];

let shown: ShownCodes;
let codes: RideCodes;
const refusal = vi.fn(() => true);

beforeEach(() => {
  vi.useFakeTimers();
  codes = new RideCodes((change) => {
    shown = change;
  }, refusal);
});

afterEach(() => {
  codes.follow([]);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const code = () => shown.get(card.id)?.code;
const trouble = () => shown.get(card.id)?.trouble;

/** Each code says how many were asked for. */
function answer(lateMs = 0) {
  let count = 0;
  return vi.spyOn(window, 'fetch').mockImplementation((_, { signal } = {}) => {
    const BODY = { QRCODE: `code ${++count}` };
    const reply = new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY }));
    return new Promise((send, fail) => {
      setTimeout(() => send(reply), lateMs);
      signal!.addEventListener('abort', fail);
    });
  });
}

const loseReception = () => vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError());

async function start(): Promise<void> {
  answer();
  codes.follow([card], card);
  await expect.poll(() => code()).toBe('code 1');
}

test('a late code is waited for, whatever the user taps or swipes meanwhile', async () => {
  answer(4000);
  codes.follow([card, staffCard], card);
  for (let taps = 0; taps < 10; taps++) {
    await vi.advanceTimersByTimeAsync(410);
    codes.renew(card);
    codes.follow([card, staffCard], staffCard);
    codes.follow([card, staffCard], card);
  }
  expect([...shown.values()]).toMatchObject([{ code: 'code 1' }, { code: 'code 2' }]);
});

test('who taps on after a tunnel has a code as soon as there can be one, also where the clock was put back', async () => {
  await start();
  vi.spyOn(window, 'fetch').mockImplementation(
    (_, init) => new Promise((_answer, fail) => init!.signal!.addEventListener('abort', fail)),
  );
  await vi.advanceTimersByTimeAsync(65_000);
  vi.setSystemTime(Date.now() - 5 * 60_000);
  expect(code()).toBe('');
  answer();
  for (let taps = 0; taps < 4; taps++) {
    codes.renew(card);
    await vi.advanceTimersByTimeAsync(1000);
  }
  expect(code()).toBeTruthy();
});

test('a card that is chosen without reception has its code; only the one on the screen is renewed', async () => {
  const asked = answer();
  codes.follow([card, staffCard], card);
  await vi.advanceTimersByTimeAsync(56_000);
  expect(asked).toHaveBeenCalledTimes(3);
  loseReception();
  codes.follow([card, staffCard], staffCard);
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown.get(staffCard.id)).toEqual({ code: 'code 2', trouble: 'offline' });
});

test('a code is renewed before its minute is over, also when one answer gets lost', async () => {
  await start();
  answer(5000).mockImplementationOnce(
    (_, { signal } = {}) => new Promise((_answer, fail) => signal!.addEventListener('abort', fail)),
  );
  await vi.advanceTimersByTimeAsync(61_000);
  expect(code()).toBeTruthy();
});

test('without reception the code stays for its minute, then the page says so and asks until it has one', async () => {
  await start();
  loseReception();
  await vi.advanceTimersByTimeAsync(58_000);
  expect(code()).toBe('code 1');
  await vi.advanceTimersByTimeAsync(2000);
  expect(code()).toBe('');
  expect(trouble()).toBe('offline');

  answer();
  await expect.poll(() => code()).toBe('code 1');
  expect(trouble()).toBeUndefined();
});

test('a code that has ended while nobody looked is not shown again', async () => {
  await start();
  endVisit();
  // Phones that sleep do not count the time.
  vi.setSystemTime(Date.now() + 61_000);
  vi.spyOn(window, 'fetch').mockImplementation(() => new Promise(() => {}));
  beginVisit();
  await vi.advanceTimersByTimeAsync(0);
  expect(code()).toBe('');
});

test('a refusal ends the code at once', async () => {
  await start();
  vi.spyOn(window, 'fetch').mockResolvedValue(
    new Response('{"RSPCD":"VCD100002","RSPMSG":"此卡暂不能使用"}'),
  );
  codes.renew(card);
  await expect.poll(() => refusal).toHaveBeenCalledOnce();
  expect(code()).toBeFalsy();
  expect(trouble()).toBe('refused');
});
