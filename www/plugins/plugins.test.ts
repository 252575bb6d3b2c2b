import { beforeAll, expect, test, vi } from 'vitest';
import type { BridgeCall } from './definePlugin';

type Service = Record<string, (...values: unknown[]) => void>;

const services: Record<string, Service> = {};
const bridgeCall = vi.fn<BridgeCall>();
const [success, failure] = [() => {}, () => {}];

beforeAll(async () => {
  window.shellPlugin = (module, make) => {
    services[module] = make(bridgeCall) as Service;
  };
  await import('./orbalt-plugin-system/system');
  await import('./orbalt-plugin-ui/ui');
});

test.each([
  ['ui', 'showDialog', ['a', 'b', 'c', ''], 'UiPlugin', 'showDialog', ['a', 'b', 'c', '']],
  ['ui', 'showOptionPicker', ['a', 'b', '[]', 4], 'UiPlugin', 'showOptionPicker', ['a', 'b', '[]']],
  ['system', 'getCache', ['key'], 'SystemPlugin', 'getCache', ['key']],
  ['system', 'addressPicker', ['980102'], 'SystemPlugin', 'doChooseCity', ['980102']],
  ['system', 'photoPicker', [6], 'SystemPlugin', 'doChoosePhoto', [6, 0, 0]],
  ['system', 'photoPicker', [1, 500, 500], 'SystemPlugin', 'doChoosePhoto', [1, 500, 500]],
  ['system', 'photoPicker', [1, 500, 0], 'SystemPlugin', 'doChoosePhoto', [1, 0, 0]],
])('%s.%s%j is one call of the shell', (module, method, values, ...call) => {
  bridgeCall.mockClear();
  services[`orbalt-plugin-${module}`]![method]!(success, failure, ...values);
  expect(bridgeCall.mock.calls).toEqual([[success, failure, ...call]]);
});
