import { type CardKind, CardState } from '../../../contract/cards';
import type { TradeType } from '../../../contract/trades';

/** Money that came on a card or left it. All amounts are in fen. */
export interface Movement {
  orderNo: string;
  type: TradeType;
  time: Date;
  /** Below zero when it left. */
  amount: number;
  /** What was on the card afterwards. */
  balance: number;
  /** Of a ride: the line, and its price without the discount. */
  ride?: { line: string; listPrice: number };
  /** Of a recharge that came through the app. */
  recharge?: { payer: { nickname: string }; paid: number };
  /** The merchant or the meal that it is about. */
  title?: string;
  /** Of money that came back: the type of the trade that had taken it. */
  source?: TradeType;
  /** Its money came back later. */
  isTakenBack?: boolean;
}

/** A card in a phone. Its balance is what its movements have left on it. */
export class PhoneCard {
  /** In the order in which the card took them. */
  readonly movements: Movement[] = [];

  constructor(
    readonly kind: CardKind,
    readonly number: string,
    public state: CardState = CardState.notOpened,
  ) {}

  get balance(): number {
    return this.movements.at(-1)?.balance ?? 0;
  }

  move(change: Omit<Movement, 'balance'>): Movement {
    const movement = { ...change, balance: this.balance + change.amount };
    this.movements.push(movement);
    return movement;
  }
}
