import { afterEach, expect, test } from 'vitest';
import '../../framework/widgets/styles/theme.css';
import { withValues } from '../../framework/runtime/withValues';
import { LuckyNumbers } from './LuckyNumbers';

afterEach(() => document.body.replaceChildren());

test.each([
  [8, 3],
  [12, 2],
])('numbers of %i digits stand whole, %i in a row', async (digits, inRow) => {
  const list = withValues(new LuckyNumbers(), { numbers: Array(5).fill('8'.repeat(digits)) });
  // As wide as in a popup.
  list.style.cssText = 'width: calc(540 * var(--px))';
  document.body.append(list);
  await list.updateComplete;
  const boxes = [...list.renderRoot.querySelectorAll('li')].map((each) => each.getBoundingClientRect());
  expect(boxes.filter(({ top }) => top === boxes[0]!.top)).toHaveLength(inRow);
  expect(Math.max(...boxes.map(({ right }) => right))).toBeLessThanOrEqual(
    list.getBoundingClientRect().right + 1,
  );
});
