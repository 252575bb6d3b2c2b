import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { markDeviceReady } from '../../framework/runtime/phone/deviceReady';
import { withValues } from '../../framework/runtime/withValues';
import { CityPayChooseModule } from './CityPayChooseModule';

markDeviceReady();

const phoneSupports = (answer: string) =>
  Object.assign(window, {
    x_thirdparty: { getPaymentSupportList: (success: (text: string) => void) => success(answer) },
  });

const place = (properties: Partial<CityPayChooseModule> = {}) => {
  const chooser = withValues(new CityPayChooseModule(), properties);
  document.body.append(chooser);
  return chooser;
};
const names = () =>
  page
    .getByRole('radio')
    .elements()
    .map((row) => row.shadowRoot!.textContent!.trim());

afterEach(() => document.body.replaceChildren());

test('offers what the page has and what the phone supports, and checks only the row that is chosen', async () => {
  phoneSupports('["WXPAY","ALIPAY"]');
  const chooser = place({ own: ['POINTS'] });
  const chosen: unknown[] = [];
  chooser.addEventListener('pay-select', (event) => chosen.push((event as CustomEvent).detail));
  await expect.poll(names).toEqual(['试豆支付', '微信', '支付宝']);
  expect(page.getByRole('radio', { checked: true }).elements()).toEqual([]);
  await page.getByText('微信').click();
  await page.getByText('支付宝').click();
  expect(chosen).toEqual(['WXPAY', 'ALIPAY']);
  expect(page.getByRole('radio', { checked: true }).elements()).toHaveLength(1);
  expect(chooser.selected).toBe('ALIPAY');
});

test('a phone whose answer cannot be read has no rows', async () => {
  phoneSupports('WXPAY');
  place({ own: ['STAFFCARD'] });
  await new Promise((done) => setTimeout(done, 20));
  expect(names()).toEqual(['员工卡']);
});

test('a phone that could not say at first is asked again when somebody wants to pay', async () => {
  phoneSupports('');
  const chooser = place();
  await new Promise((done) => setTimeout(done, 20));
  phoneSupports('["WXPAY"]');
  expect(chooser.isRight()).toBe(false);
  await expect.poll(names).toEqual(['微信']);
});
