import { bindIcCard, icCardList, unbindIcCard } from '../../../contract/cards';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { listBody } from '../pageOf';
import { wang } from '../Residents';

export interface PlasticCard {
  number: string;
  /** 0 ordinary, 1 pupils, 2 elders, 3 love card, 4 the city's own. */
  type: number;
  name: string;
  idNumber: string;
  /** Fen. */
  balance: number;
}

/** Cards of plastic whose holders can be told by name, identity number and card number, two of which are enough. */
export const plasticCards: PlasticCard[] = [
  { number: '9800010001', type: 0, name: '王小满', idNumber: '980102199205211228', balance: 42_50 },
  { number: '9800010002', type: 1, name: '王乐乐', idNumber: '980102201506014512', balance: 8_00 },
  { number: '9800010003', type: 2, name: '王建国', idNumber: '980102195503126619', balance: 0 },
  { number: '9800010004', type: 4, name: '林晓岚', idNumber: '980102199003071234', balance: 120_00 },
  { number: '9800010005', type: 0, name: '林晓岚', idNumber: '980102199003071234', balance: 15_60 },
  { number: '9800010006', type: 3, name: '陈立', idNumber: '98010219881111331X', balance: 30_00 },
];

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
          AMOUNT: balance / 100,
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
