import { whole } from '../../framework/server/sent';

export interface CardKindFace {
  name: string;
  /** Of the plastic, by which people know the card, and of the words on it. */
  colour: string;
  ink: string;
}

/** The kinds of plastic cards, by their "CARD_TYPE". */
export const cardKinds: CardKindFace[] = [
  { name: '普通A卡', colour: '#1478cc', ink: '#fff' },
  { name: '学生B卡', colour: '#0b7f6a', ink: '#fff' },
  { name: '老人C卡', colour: '#fdbd39', ink: '#333' },
  { name: '爱心卡', colour: '#c4511a', ink: '#fff' },
  { name: '岚澈卡', colour: '#7052c4', ink: '#fff' },
];

/** What a server calls 3, "3" or 3.0. A kind that nobody knows yet has no name. */
export const cardKindOf = (type: unknown): CardKindFace =>
  cardKinds[whole(type, -1)] ?? { name: '', colour: '#666', ink: '#fff' };
