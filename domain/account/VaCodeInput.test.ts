import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { withValues } from '../../framework/runtime/withValues';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import { VaCodeInput } from './VaCodeInput';

let input: VaCodeInput;
const requestCode = vi.fn();

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  input = withValues(new VaCodeInput(), { requestCode });
  document.body.append(input);
});
afterEach(() => {
  vi.useRealTimers();
  vi.resetAllMocks();
  input.remove();
});

async function button(): Promise<XTapButton> {
  await input.updateComplete;
  return input.shadowRoot!.querySelector('x-tap-button')!;
}
const caption = async () => (await button()).textContent!.trim();

async function tap(): Promise<void> {
  (await button()).click();
  await Promise.resolve();
}

test('after a code was sent the next one waits two minutes, also while the phone sleeps', async () => {
  requestCode.mockResolvedValue(true);
  await tap();
  await expect.poll(caption).toBe('120S');
  input.value = '4711';
  vi.advanceTimersByTime(1000);
  expect(await caption()).toBe('119S');
  await tap();
  expect(requestCode).toHaveBeenCalledTimes(1);

  vi.setSystemTime(Date.now() + 100_000);
  vi.advanceTimersByTime(1000);
  expect(await caption()).toBe('18S');
  vi.advanceTimersByTime(18_000);
  expect(await caption()).toBe('获取验证码');
  expect(input.value).toBe('');
});

test('each number waits for its own next code', async () => {
  requestCode.mockResolvedValue(true);
  for (const phone of ['13800138000', '13900139000']) {
    input.belongTo(phone);
    await tap();
    await expect.poll(caption).toBe('120S');
    vi.advanceTimersByTime(10_000);
  }
  input.belongTo('13800138000');
  expect(await caption()).toBe('100S');
  input.belongTo('13700137000');
  expect(await caption()).toBe('获取验证码');
});

test('taps while a code is asked for do nothing; after a failure the next one asks at once', async () => {
  const answers: ((isSent: boolean) => void)[] = [];
  requestCode.mockImplementation(() => new Promise((answer) => answers.push(answer)));
  await tap();
  await tap();
  expect(requestCode).toHaveBeenCalledTimes(1);
  answers[0]!(false);
  await expect.poll(async () => (await button()).busy).toBe(false);
  expect(await caption()).toBe('获取验证码');
  await tap();
  expect(requestCode).toHaveBeenCalledTimes(2);
});
