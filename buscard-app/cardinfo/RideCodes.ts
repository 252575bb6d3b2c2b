import type { CallFailure } from '../../framework/server/failures';
import { RideCode, type ShownCode } from './RideCode';
import type { SmartCard } from './SmartCard';

/** By the card's id. */
export type ShownCodes = ReadonlyMap<string, ShownCode>;

/** The codes of the cards in the deck. Each is asked for as soon as its card is there: reception may end before a swipe. */
export class RideCodes {
  private codes: readonly RideCode[] = [];

  /** A refusal that the page deals with by itself needs no word. */
  constructor(
    private readonly show: (codes: ShownCodes) => void,
    private readonly dealWith: (refusal: CallFailure) => boolean,
  ) {}

  /** Takes the cards that have codes, and the one on the screen. */
  follow(cards: readonly SmartCard[], current?: SmartCard): void {
    const known = this.codes;
    this.codes = cards.map(
      (card) =>
        known.find(({ card: { id } }) => id === card.id) ?? new RideCode(card, this.showCodes, this.dealWith),
    );
    for (const code of known) if (!this.codes.includes(code)) code.stop();
    for (const code of this.codes) code.follow(code.card.id === current?.id);
    this.showCodes();
  }

  /** Asks for new ones in place of those that may have been used. */
  replace(): void {
    for (const code of this.codes) code.replace();
  }

  /** Asks for another code for the card at once. */
  renew({ id }: SmartCard): void {
    this.codes.find(({ card }) => card.id === id)?.renew();
  }

  private readonly showCodes = (): void =>
    this.show(new Map(this.codes.map(({ card, code, trouble }) => [card.id, { code, trouble }])));
}
