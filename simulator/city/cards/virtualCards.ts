import { type CardKind, virtualCardList } from '../../../contract/cards';
import { answerUser, type CityPart } from '../answer';
import { giveCards } from './holders';

const captions: Record<CardKind, string> = {
  zdk_buscard: '市区一票制公交车通用',
  zdk_staffcard: '乘车、订餐、员工商城通用',
};

/** The cards in phones. */
export const virtualCards: CityPart = (city) => {
  giveCards(city);
  return [
    answerUser(virtualCardList, (_, { cards }) => ({
      LIST: cards.map(({ kind, state, number, balance }) => ({
        CARD_TYPE: kind,
        STATE: state,
        CARD_NO: number,
        AMOUNT: balance / 100,
        CARD_DESC: captions[kind],
      })),
    })),
  ];
};
