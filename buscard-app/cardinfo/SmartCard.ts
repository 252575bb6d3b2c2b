import { type CardKind, CardState, type VirtualCard } from '../../contract/cards';
import { fen, list, number, type Sent, type SentList, text } from '../../framework/server/sent';

/** A card as the deck shows it. */
export interface SmartCard {
  /** Tells it from the user's others: a bus card and a staff card can have the same number. */
  id: string;
  kind: CardKind;
  look: 'opened' | 'frozen' | 'not opened';
  /** A CardState. */
  state: number;
  number: string;
  /** In fen; NaN when the city does not say. */
  balance: number;
  caption: string;
  /** Whether it can be used for more than rides. */
  hasServices: boolean;
}

const LOOKS: Record<number, SmartCard['look']> = {
  [CardState.open]: 'opened',
  [CardState.frozen]: 'frozen',
};

function readCard(sent: Sent<VirtualCard>): SmartCard | undefined {
  const kind = sent.CARD_TYPE;
  const state = number(sent.STATE);
  const look = LOOKS[state] ?? 'not opened';
  // Only the city's own card can be applied for here.
  if (kind !== 'zdk_buscard' && (kind !== 'zdk_staffcard' || look === 'not opened')) return undefined;
  const cardNo = text(sent.CARD_NO);
  return {
    id: `${kind} ${cardNo}`,
    kind,
    look,
    state,
    number: cardNo,
    balance: fen(sent.AMOUNT, Number.NaN),
    caption: text(sent.CARD_DESC),
    hasServices: kind === 'zdk_staffcard' && number(sent.SERVICE_STATE) !== -1,
  };
}

const isUsableStaffCard = ({ kind, look }: SmartCard) => kind === 'zdk_staffcard' && look === 'opened';

export type SentCards = SentList<VirtualCard>;

/** The cards as they lie in the deck: the one of the staff first. Who has none sees the one to apply for. */
export function buildCardDeck(sent: SentCards | undefined): SmartCard[] {
  const deck: SmartCard[] = [];
  for (const card of list(sent).map(readCard)) {
    if (card && isUsableStaffCard(card)) deck.unshift(card);
    else if (card) deck.push(card);
  }
  return deck.length ? deck : [readCard({ CARD_TYPE: 'zdk_buscard' })!];
}

/** Decks with the same kinds of cards in the same places are the same to the user, whatever is on the cards. */
export const kindsOf = (deck: readonly SmartCard[]): string => deck.map(({ kind }) => kind).join();
