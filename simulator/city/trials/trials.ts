import { GoodsType } from '../../../contract/goods';
import { OrderState, OrderType } from '../../../contract/orders';
import { PayMode } from '../../../contract/payTypes';
import {
  orderTrial,
  type Trial,
  trialDetail,
  trialList,
  trialSections,
  trialSettlement,
  UNKNOWN_TRIAL,
} from '../../../contract/trials';
import { fenOf, yuanText } from '../../../framework/runtime/texts/money';
import { answer, answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { addressOf, carriageOf, postageTo } from '../checkout/settle';
import { type OrderForm, orderedGoods } from '../orders/CityOrder';
import { ordering } from '../orders/ordering';
import { listBody } from '../pageOf';
import { picture } from '../picture';
import { wang } from '../Residents';
import { goodsPicture } from '../shop/goodsPicture';
import { shownGoods } from '../shop/shownGoods';
import { timeText } from '../times';
import type { CityTrial, TrialState } from './CityTrial';
import type { TrialPlan } from './programmes';
import { trialCalendar } from './trialCalendar';

/** Lists show them in this order. */
const states: TrialState[] = ['running', 'waiting', 'sold out', 'closed'];

const refusals: Partial<Record<TrialState, string>> = {
  waiting: '本期每日试还没有开始',
  'sold out': '商品已售完',
  closed: '本期每日试已结束',
};

/** Beans, or yuan with two decimals at most. */
const shownPrice = ({ payMode, price }: Pick<TrialPlan, 'payMode' | 'price'>): number =>
  payMode === PayMode.beans ? price : price / 100;

/** Goods to try, some each day, for few people: they open and close by the city's clock. */
export const trials: CityPart = (city) => {
  const { place, recall } = ordering(city);
  const calendar = trialCalendar(city);
  const rank = (trial: CityTrial) => states.indexOf(trial.state(city.now()));

  /** Those of yesterday, today and tomorrow. */
  const shown = () =>
    [-1, 0, 1]
      .flatMap(calendar.on)
      .sort((one, other) => rank(one) - rank(other) || one.start.getTime() - other.start.getTime());
  const trialWith = (id: string): CityTrial => {
    const trial = shown().find((one) => one.id === id) ?? calendar.with(id);
    if (!trial) throw new Refusal(UNKNOWN_TRIAL[0], '商品不存在');
    return trial;
  };
  /** Refuses who comes too early, too late, or twice. */
  const openTrial = (id: string, user: CityUser): CityTrial => {
    const trial = trialWith(id);
    if (trial.participants.has(user)) throw new Refusal('TRIER20004', '您已参加本期每日试，敬请期待下期');
    const refusal = refusals[trial.state(city.now())];
    if (refusal) throw new Refusal('TRIER20005', refusal);
    return trial;
  };

  const shortBody = (trial: CityTrial): Trial => {
    const { id, plan, sku, start, end } = trial;
    return {
      DAY_SKU_ID: id,
      TITLE: sku.goods.name,
      PIC: goodsPicture(city, sku.goods, 360),
      PAY_MODE: plan.payMode,
      PAY_PRICE: plan.payMode === PayMode.beans ? plan.price : yuanText(plan.price),
      LIST_PRICE: yuanText(sku.listPrice),
      REMAINING: trial.remaining(city.now()),
      START_TIME: timeText(start),
      END_TIME: timeText(end),
    };
  };

  /** What a trial costs this user. Goods for beans travel free, and so does what costs nothing. */
  const settle = ({ plan }: CityTrial, user: CityUser, addressId?: string) => {
    const address = addressOf(user, addressId);
    const postage =
      address && plan.payMode === PayMode.yuan && plan.price ? postageTo(address, plan.price) : undefined;
    const carriage = carriageOf(postage ?? []);
    const total = shownPrice({ ...plan, price: plan.price + carriage });
    return { address, postage, carriage, total };
  };

  const formOf = ({ id, plan, sku, participants }: CityTrial, user: CityUser): OrderForm => {
    const { payMode, price } = plan;
    const goods = { ...orderedGoods(sku, 1), price, paid: price, record: { DAY_SKU_ID: id } };
    return {
      type: OrderType.trial,
      stype: GoodsType.toAddress,
      payMode,
      parts: [{ store: sku.goods.store, goods: [goods] }],
      onClosed: () => participants.delete(user),
    };
  };

  // 王小满 has tried something lately, and may say what it was like.
  const user = city.residents.withPhone(wang.phone)!;
  const [tried] = calendar.on(-4);
  recall(user, { ...formOf(tried!, user), address: addressOf(user) }, tried!.start, OrderState.toBeCommented);
  tried!.participants.add(user);

  return [
    answer(trialList, (asked) => listBody(shown().map(shortBody), asked)),

    answer(trialDetail, ({ DAY_SKU_ID }, { user }) => {
      const trial = trialWith(DAY_SKU_ID);
      const { PIC, ...body } = shortBody(trial);
      return {
        ...body,
        ...shownGoods(city, trial.sku.goods),
        DESCRIPTION: `<p style="color: #333333">${trial.sku.goods.description}</p>`,
        TAKE_PART_IN: user && trial.participants.has(user) ? 1 : 0,
      };
    }),

    answerUser(trialSettlement, ({ DAY_SKU_ID, ADDR_ID }, user) => {
      const trial = openTrial(DAY_SKU_ID, user);
      const { address, postage, total } = settle(trial, user, ADDR_ID);
      const { PAY_MODE, PAY_PRICE, LIST_PRICE, PIC, TITLE } = shortBody(trial);
      return {
        PAY_MODE,
        COUNT_FEE: total,
        ...(address && { ADDR: address }),
        STORE_NAME: trial.sku.goods.store.name,
        POINTS: user.beans.balance,
        ...(postage && { POSTAL_FEE: postage }),
        DAY_SKU: {
          DAY_SKU_ID,
          SKU_NUM: 1,
          PAY_MODE,
          PAY_PRICE,
          LIST_PRICE,
          PIC,
          TITLE,
          PROPS_NAME: trial.sku.propsName,
        },
      };
    }),

    answerUser(orderTrial, ({ DAY_SKU_ID, ADDR_ID, SKU_NUM, PAYMENT, ...asked }, user) => {
      const trial = openTrial(DAY_SKU_ID, user);
      const { address, postage, carriage, total } = settle(trial, user, ADDR_ID);
      if (!address || !ADDR_ID) throw new Refusal('ORDER10007', '请选择收货地址');
      if (SKU_NUM !== 1) throw new Refusal('TRIER20006', '每人限购一件');
      if (
        fenOf(asked.TOTAL_PRICE) !== fenOf(total) ||
        asked.CARRY_MODE !== postage?.find(({ STATE }) => STATE)?.CARRY_MODE
      )
        throw new Refusal('ORDER10006', '价格有变动，请重新确认');
      const form = formOf(trial, user);
      Object.assign(form.parts[0]!, { carriage, memo: asked.MEMO });
      const placed = place(user, { ...form, address: { ...address } }, PAYMENT);
      trial.participants.add(user);
      return placed;
    }),

    answer(trialSections, () => {
      // The one that has opened last, else the next one.
      const trial = shown().findLast((one) => one.state(city.now()) === 'running') ?? shown()[0]!;
      const { PIC, TITLE, START_TIME, END_TIME } = shortBody(trial);
      return {
        LIST: [
          {
            AD_ID: 'trier_day_sku',
            GOTO: 'module=trial-app&page=dailytrial',
            PIC,
            TITLE,
            START_TIME,
            END_TIME,
          },
          {
            AD_ID: 'trier_finance',
            GOTO: 'module=city-app&page=mypoint',
            PIC: picture(city, '赚试豆', 200, 200, 'Coins'),
            TITLE: '天天赚试豆',
          },
          {
            AD_ID: 'trier_luck_sku',
            GOTO: 'module=trial-app&page=trylucklist',
            PIC: picture(city, '试手气', 200, 200, 'Clover'),
            TITLE: '一豆试手气',
          },
        ],
      };
    }),
  ];
};
