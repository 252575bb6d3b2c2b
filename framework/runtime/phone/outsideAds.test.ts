import { expect, test, vi } from 'vitest';
import { markDeviceReady } from './deviceReady';
import { getAdInfo } from './outsideAds';

markDeviceReady();

const ad = { adId: '1', adPic: 'a.png' };

test.each([
  ['a slot that is switched off', '', ad, undefined],
  ['an ad without a picture', 'slot', { adId: '1', adPic: null }, undefined],
  ['an ad', 'slot', ad, ad],
])('the phone’s ad service: %s', async (_, slotId, answer, shown) => {
  const service = vi.fn((found: (text: string) => void) => found(JSON.stringify(answer)));
  Object.assign(window, { x_thirdparty: { getAdInfo: service } });
  expect(await getAdInfo(slotId)).toEqual(shown);
  expect(service).toHaveBeenCalledTimes(slotId ? 1 : 0);
});
