import { expect, test } from 'vitest';
import { buildCardDeck } from './SmartCard';

const bus = (STATE: unknown) => ({ CARD_TYPE: 'zdk_buscard', STATE });
const staff = (STATE: unknown, more = {}) => ({ CARD_TYPE: 'zdk_staffcard', STATE, ...more });

test.each([
  ['the usable card of the staff comes first', [bus(2), staff('2')], 'staffcard opened, buscard opened'],
  ['a frozen one stays in its place', [bus(2), staff(3)], 'buscard opened, staffcard frozen'],
  ['only the bus card can be applied for', [staff(0), bus(4)], 'buscard not opened'],
  ['what nobody knows has no face', [{ CARD_TYPE: 'other', STATE: 2 }, bus(3)], 'buscard frozen'],
  ['who has no card sees the one to apply for', [], 'buscard not opened'],
])('%s', (_, sent, faces) => {
  const deck = buildCardDeck(sent as never);
  expect(deck.map(({ kind, look }) => `${kind.replace('zdk_', '')} ${look}`).join(', ')).toBe(faces);
});

test.each([
  [undefined, true],
  [1, true],
  [-1, false],
  ['-1', false],
])('a service state of %s: %s', (SERVICE_STATE, hasServices) => {
  expect(buildCardDeck([staff(2, { SERVICE_STATE })] as never)[0]!.hasServices).toBe(hasServices);
});
