import type { CardKind, VirtualCard } from '../../contract/cards';
import { handOver } from '../../framework/runtime/store/handOver';
import { list, type SentList, text } from '../../framework/server/sent';

/** The cards in the phone as the city told them last. The card page leaves them, and begins with them. */
export const knownCards = handOver<{ LIST?: SentList<VirtualCard> }>(
  'knowncards',
  'user',
  (stored) => stored,
);

/** The number of the card of a kind; empty when there is none. */
export const cardNoIn = (cards: SentList<VirtualCard> | undefined, kind: CardKind): string =>
  text(list(cards).find(({ CARD_TYPE }) => CARD_TYPE === kind)?.CARD_NO);

/** As cardNoIn, for the cards that are known. */
export const knownCardNo = (kind: CardKind): string => cardNoIn(knownCards.read()?.LIST, kind);
