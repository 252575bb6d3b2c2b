import { expect, test } from 'vitest';
import { withValues } from '../../framework/runtime/withValues';
import { buildCardDeck } from './SmartCard';
import { SmartCardModule } from './SmartCardModule';

test('a card is called empty only when the city names its balance', async () => {
  const shownWith = async (AMOUNT?: unknown) => {
    const [card] = buildCardDeck([{ CARD_TYPE: 'zdk_buscard', STATE: 2, CARD_NO: '1', AMOUNT }] as never);
    const view = withValues(new SmartCardModule(), { card });
    document.body.append(view);
    await view.updateComplete;
    return view.shadowRoot!.textContent;
  };
  expect(await shownWith(0)).toContain('余额不足');
  expect(await shownWith()).not.toContain('余额');
});
