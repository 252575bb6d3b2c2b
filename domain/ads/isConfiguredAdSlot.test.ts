import { expect, test } from 'vitest';
import { APP_CONFIG_KEY } from './appConfigKey';
import { isConfiguredAdSlot } from './isConfiguredAdSlot';

const configuration = (items: object[]) =>
  JSON.stringify({
    UPDATE_DATE: '2024-06-05',
    CONFIG: JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY: { COUNT: 1, LIST: items } }),
  });
const adConfig = { CONFIG_KEY: 'AD_CONFIG', CONFIG: '["app_route_detail"]' };

test.each([
  [configuration([{ CONFIG_KEY: 'HOME' }, adConfig]), true],
  [configuration([{ ...adConfig, CONFIG: '["app_gift_list"]' }]), false],
  [configuration([{ CONFIG_KEY: 'AD_CONFIG' }]), false],
  [configuration([]), false],
  ['{"CONFIG":""}', false],
  ['', false],
])('with the configuration %s the answer is %s', (stored, answer) => {
  localStorage.setItem(APP_CONFIG_KEY, stored);
  expect(isConfiguredAdSlot('app_route_detail')).toBe(answer);
});
