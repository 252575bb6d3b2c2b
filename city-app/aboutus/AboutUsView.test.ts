import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { AboutUsView } from './AboutUsView';

test('has no row for what the operator has left empty', async () => {
  window.SERVICE_TEL = '0000-12345';
  document.body.append(new AboutUsView());
  await expect.element(page.getByRole('link')).toHaveTextContent('0000-12345');
  expect(page.getByText(/官方网站|技术支持/).elements()).toEqual([]);
});
