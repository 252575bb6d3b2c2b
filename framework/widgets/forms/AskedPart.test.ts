import { html } from 'lit';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { withValues } from '../../runtime/withValues';
import { AskedPart } from './AskedPart';

class AskedFee extends AskedPart<string> {
  protected override renderAnswer(fee: string) {
    return html`<p>${fee}</p>`;
  }
}
customElements.define('asked-fee', AskedFee);

test('a question that failed in any way can be asked again', async () => {
  const ask = vi
    .fn()
    .mockResolvedValueOnce(undefined)
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue('8元');
  const part = withValues(new AskedFee(), { ask });
  document.body.append(part);
  await expect.element(page.getByRole('button', { name: '重试' })).toBeVisible();
  await expect(part.load()).rejects.toThrow();
  await page.getByRole('button', { name: '重试' }).click();
  await expect.element(page.getByText('8元')).toBeVisible();
});
