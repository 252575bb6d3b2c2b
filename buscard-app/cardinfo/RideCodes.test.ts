import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { beginVisit, endVisit } from '../../framework/server/visit';
import { RideCodes, type ShownCodes } from './RideCodes';
import { buildCardDeck, type SentCards } from './SmartCard';

const [card] = buildCardDeck([{ CARD_TYPE: 'zdk_buscard', STATE: 2, CARD_NO: '9801' }] as SentCards);

let shown: ShownCodes;
let codes: RideCodes;
const refusal = vi.fn(() => true);

beforeEach(() => {
  vi.useFakeTimers();
  shown = { codes: new Map() };
  codes = new RideCodes((change) => Object.assign(shown, change), refusal);
});

afterEach(() => {
  codes.follow(undefined);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const code = () => shown.codes.get('9801');

/** Each code says how many were asked for. */
function answer(): ReturnType<typeof vi.spyOn> {
  let count = 0;
  return vi.spyOn(window, 'fetch').mockImplementation(async () => {
    const BODY = { QRCODE: `code ${++count}` };
    return new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY }));
  });
}

const loseReception = () => vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError());

async function start(): Promise<void> {
  answer();
  codes.follow(card);
  await vi.waitFor(() => expect(code()).toBe('code 1'));
}

test('a code is renewed before its minute is over', async () => {
  await start();
  await vi.advanceTimersByTimeAsync(59_000);
  expect(code()).toBe('code 2');
});

test('without reception the code stays for its minute, then the page says so and asks until it has one', async () => {
  await start();
  loseReception();
  await vi.advanceTimersByTimeAsync(58_000);
  expect(code()).toBe('code 1');
  await vi.advanceTimersByTimeAsync(2000);
  expect(code()).toBeUndefined();
  expect(shown.trouble).toBe('offline');

  answer();
  await vi.waitFor(() => expect(code()).toBe('code 1'), 3000);
  expect(shown.trouble).toBeUndefined();
});

test('a code that has ended while nobody looked is not shown again', async () => {
  await start();
  endVisit();
  // Phones that sleep do not count the time.
  vi.setSystemTime(Date.now() + 61_000);
  vi.spyOn(window, 'fetch').mockImplementation(() => new Promise(() => {}));
  beginVisit();
  await vi.advanceTimersByTimeAsync(0);
  expect(code()).toBeUndefined();
});

test('a refusal ends the code at once', async () => {
  await start();
  vi.spyOn(window, 'fetch').mockResolvedValue(
    new Response('{"RSPCD":"VCD100002","RSPMSG":"此卡暂不能使用"}'),
  );
  await codes.renew();
  expect(refusal).toHaveBeenCalledOnce();
  expect(code()).toBeFalsy();
  expect(shown.trouble).toBe('refused');
});
