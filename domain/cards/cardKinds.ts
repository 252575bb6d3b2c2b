import { number } from '../../framework/server/sent';

export interface CardKindFace {
  name: string;
  /** By which people know the card. Dark enough for white words. */
  colour: string;
}

/** The kinds of plastic cards, by their "CARD_TYPE". */
export const cardKinds: CardKindFace[] = [
  { name: '普通A卡', colour: '#006fc8' },
  { name: '学生B卡', colour: '#0b7a66' },
  { name: '老人C卡', colour: '#876100' },
  { name: '爱心卡', colour: '#b64d12' },
  { name: '岚澈卡', colour: '#6a4fbb' },
];

/** What a server calls 3, "3" or 3.0. A kind that nobody knows yet has no name. */
export const cardKindOf = (type: unknown): CardKindFace =>
  cardKinds[Math.trunc(number(type, -1))] ?? { name: '', colour: 'var(--text-second)' };
