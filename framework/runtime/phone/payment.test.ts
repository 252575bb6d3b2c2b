import { expect, test } from 'vitest';
import { markDeviceReady } from './deviceReady';
import { getPaymentSupportList } from './payment';

markDeviceReady();

test.each([
  ['["WXPAY","GOLD","alipay",null]', ['WXPAY', 'ALIPAY']],
  ['[]', []],
  ['', []],
  ['WXPAY', []],
])('of the channels %s pages get %j', async (answer, channels) => {
  const ask = (done: (text: string) => void) => done(answer);
  Object.assign(window, { x_thirdparty: { getPaymentSupportList: ask } });
  expect(await getPaymentSupportList()).toEqual(channels);
});
