import { expect, test } from 'vitest';
import { withValues } from '../../framework/runtime/withValues';
import { DefaultBottomRight } from './DefaultBottomRight';

test('where letters are large the button gets narrower, and stays on the screen', async () => {
  const bar = withValues(new DefaultBottomRight(), { total: 19980 });
  bar.textContent = '结算';
  bar.style.cssText = 'width: 220px; --px: 0.5px';
  document.body.append(bar);
  await bar.updateComplete;
  expect(bar.scrollWidth).toBe(220);
});
