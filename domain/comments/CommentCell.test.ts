import { afterEach, expect, test } from 'vitest';
import { withValues } from '../../framework/runtime/withValues';
import { readComment } from './BuyerComment';
import { CommentCell } from './CommentCell';
import type { CommentHead } from './CommentHead';

afterEach(() => document.body.replaceChildren());

const LONG = '好'.repeat(85);

async function show(comment: Parameters<typeof readComment>[0], preview = false) {
  const cell = withValues(new CommentCell(), { comment: readComment(comment), preview });
  document.body.append(cell);
  await cell.updateComplete;
  return {
    said: () => cell.shadowRoot!.querySelector('p')!.textContent,
    more: () => cell.shadowRoot!.querySelector<HTMLElement>('x-tap-button'),
    isMarked: cell.shadowRoot!.querySelector<CommentHead>('comment-head')!.recommended,
    cell,
  };
}

test.each([
  ['recommended, though short', { RANK: 1, CONTENT: '好' }, true, '展示全部'],
  [
    'ordinary and short behind its markup',
    { RANK: 0, CONTENT: `<b title="${LONG}">好</b>` },
    false,
    undefined,
  ],
  ['ordinary and long', { RANK: '0', CONTENT: LONG }, false, '展开'],
  ['of another kind', { RANK: 2, CONTENT: LONG }, false, undefined],
])('a comment that is %s', async (_, comment, isMarked, button) => {
  const shown = await show(comment);
  expect(shown.isMarked).toBe(isMarked);
  expect(shown.more()?.textContent).toBe(button);
  const preview = await show(comment, true);
  expect(preview.isMarked).toBe(false);
  expect(preview.more()).toBeNull();
});

test('a long comment unfolds where it stands', async () => {
  const { said, more, cell } = await show({ CONTENT: LONG });
  expect(said()).toBe(`${'好'.repeat(84)}...`);
  more()!.click();
  await cell.updateComplete;
  expect([said(), more()!.textContent]).toEqual([LONG, '收起']);
});
