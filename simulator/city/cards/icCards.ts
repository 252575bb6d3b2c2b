import { bindIcCard, icCardList, unbindIcCard } from '../../../contract/cards';
import { yuanText } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { type PlasticCard, plasticCards } from './PlasticCard';

/** Who has bound which card of plastic. */
export const icCards: CityPart = (city) => {
  const bound = new Map<PlasticCard, CityUser>();
  for (const card of plasticCards.slice(0, 3)) bound.set(card, city.residents.withPhone(wang.phone)!);

  const cardsOf = (user: CityUser) => [...bound].flatMap(([card, holder]) => (holder === user ? card : []));

  return [
    answerUser(icCardList, (asked, user) =>
      listBody(
        cardsOf(user).map(({ number, type, balance }) => ({
          CARD_TYPE: type,
          CARD_NO: number,
          AMOUNT: yuanText(balance),
        })),
        asked,
      ),
    ),

    answerUser(bindIcCard, ({ CARD_NO, REAL_NAME, ID_CARD_NUMBER }, user) => {
      const known = [CARD_NO, REAL_NAME, ID_CARD_NUMBER].filter(Boolean);
      if (known.length < 2) throw new Refusal('CRD100001', '请填写完整的信息');
      const matching = [...plasticCards, ...city.residents.newCards].filter(({ number, name, idNumber }) =>
        known.every((text) => [number, name, idNumber].includes(text!)),
      );
      if (!matching.length) throw new Refusal('CRD100002', '没有找到这张卡，请核对后再试');
      const free = matching.find((card) => !bound.has(card));
      if (!free) {
        const isOwn = matching.some((card) => bound.get(card) === user);
        throw new Refusal('CRD100003', isOwn ? '这张卡您已经绑定了' : '这张卡已被其他用户绑定');
      }
      bound.set(free, user);
      return {};
    }),

    answerUser(unbindIcCard, ({ CARD_NO }, user) => {
      const card = cardsOf(user).find(({ number }) => number === CARD_NO);
      if (!card) throw new Refusal('CRD100005', '这张卡没有绑定');
      bound.delete(card);
      return {};
    }),
  ];
};
