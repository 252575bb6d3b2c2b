import type { IcCard } from '../../contract/cards';
import { type Sent, text } from '../../framework/server/sent';
import { type CardKindFace, cardKindOf } from './cardKinds';

/** A card of plastic that the user has bound. */
export interface ICCard {
  kind: CardKindFace;
  number: string;
  /** As the city writes it. */
  balance: string;
}

export const readICCard = ({ CARD_TYPE, CARD_NO, AMOUNT }: Sent<IcCard>): ICCard => ({
  kind: cardKindOf(CARD_TYPE),
  number: text(CARD_NO),
  balance: text(AMOUNT),
});
