import { IcCardType } from '../../contract/cards';
import { whole } from '../../framework/server/sent';

export interface CardKindFace {
  name: string;
  /** Of the plastic, by which people know the card, and of the words on it. */
  colour: string;
  ink: string;
}

export const cardKinds: Record<IcCardType, CardKindFace> = {
  [IcCardType.ordinary]: { name: '普通A卡', colour: '#1478cc', ink: '#fff' },
  [IcCardType.pupils]: { name: '学生B卡', colour: '#0b7f6a', ink: '#fff' },
  [IcCardType.elders]: { name: '老人C卡', colour: '#fdbd39', ink: '#333' },
  [IcCardType.love]: { name: '爱心卡', colour: '#c4511a', ink: '#fff' },
  [IcCardType.city]: { name: '岚澈卡', colour: '#7052c4', ink: '#fff' },
};

/** What a server calls 3, "3" or 3.0. A kind that nobody knows yet has no name. */
export const cardKindOf = (type: unknown): CardKindFace =>
  cardKinds[whole(type) as IcCardType] ?? { name: '', colour: '#666', ink: '#fff' };
