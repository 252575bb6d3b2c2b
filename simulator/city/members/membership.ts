import { membership as memberRecord, type Privilege, privileges } from '../../../contract/membership';
import { answerUser, type CityPart, Refusal } from '../answer';
import { picture } from '../picture';
import { levelOf, levels, savedBy } from './levels';

/** What members get, from which level on. */
const offered: [level: number, name: string, type: Privilege['TYPE']][] = [
  [1, '专属徽章', 'badge'],
  [1, '试豆返利', 'bean'],
  [2, '优惠券', 'coupon'],
  [3, '生日特权', 'birth'],
  [3, '电子票', 'ticket'],
  [4, '试用特权', 'try'],
];

const kilograms = (grams: number) => `${(grams / 1000).toFixed(1)}千克`;

/** Levels of members, who rise by riding. */
export const membership: CityPart = (city) => {
  /** Percent of the level that holds the value. */
  const progress = (value: number) => {
    const next = levels.find(({ from }) => from > value);
    if (!next) return 100;
    const { from } = levels[levels.indexOf(next) - 1]!;
    return Math.floor((100 * (value - from)) / (next.from - from));
  };

  return [
    answerUser(memberRecord, (_, user) => {
      const now = city.now();
      const value = savedBy(user, now);
      const level = levels[levelOf(user, now) - 1]!;
      const ahead = city.residents.users.filter((other) => savedBy(other, now) > value).length;
      return {
        PANEL_PIC: picture(city, level.name.slice(0, 2), 160, 160),
        PANEL_TEXT: `绿色出行已减碳${kilograms(value)}`,
        GRADE_CODE: level.code,
        VALUE: value,
        RANKING: value,
        RANKING_TEXT: `第${ahead + 1}名`,
        PROGRESS: String(progress(value)),
        GRADE_LIST: levels.map(({ code, name, from }, index) => ({
          GRADE_CODE: code,
          NAME: name,
          NOTE: from ? `减碳${from / 1000}千克` : '注册即享',
          LOWER: from,
          UPPER: (levels[index + 1]?.from ?? 0) - 1,
          PIC: picture(city, name.slice(0, 2), 120, 120),
          PIC_GREY: picture(city, '未达', 120, 120),
        })),
      };
    }),

    answerUser(privileges, ({ GRADE_CODE }) => {
      const index = levels.findIndex(({ code }) => code === GRADE_CODE);
      if (index < 0) throw new Refusal('VIP100001', '没有这个会员等级');
      const LIST = offered
        .filter(([from]) => from <= index + 1)
        .map(([, NAME, TYPE]) => ({ NAME, TYPE, PIC: picture(city, NAME.slice(0, 1), 100, 100) }));
      return { LIST };
    }),
  ];
};
