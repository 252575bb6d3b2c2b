import type { Order, OrderState } from '../../../contract/orders';
import type { RefundState } from '../../../contract/refunds';
import type { City, CityUser } from '../answer';
import { FETCHED, SENT as TO_AN_ADDRESS } from '../shop/goodsCard';
import { TicketOrder } from '../tickets/TicketOrder';
import {
  CLOSED,
  DONE,
  GROUP,
  type OrderForm,
  orderedGoods,
  SENT,
  TO_BE_COMMENTED,
  TO_BE_SENT,
  UNPAID,
} from './CityOrder';
import { ordering } from './ordering';
import { APPROVED, ASKED, REFUNDED, REFUSED, Refund, TO_BE_RETURNED, WITHDRAWN } from './Refund';
import { refunding } from './refunding';

const HOUR = 3600_000;

interface Past {
  /** How long ago. */
  hours: number;
  state: OrderState;
  /** Beginnings of the names of goods. */
  names: string[];
  /** What became of the money for the first of the goods, step by step. */
  refund?: RefundState[];
  form?: Partial<OrderForm>;
}

const group = (GROUP_STATE: number): Partial<OrderForm> => ({
  type: GROUP,
  record: (): Partial<Order> => ({ GROUP_STATE, ...(GROUP_STATE === 4 && { OP: [] }) }),
});

/** Orders in every state and of most kinds, the newest first. */
const past: Past[] = [
  { hours: 0, state: UNPAID, names: ['晴雨伞', '土蜂蜜'] },
  { hours: 3, state: TO_BE_SENT, names: ['双肩包'] },
  { hours: 7, state: TO_BE_SENT, names: ['拼图', '明信片'], refund: [ASKED] },
  { hours: 20, state: TO_BE_SENT, names: ['竹筷'], form: group(4) },
  { hours: 30, state: SENT, names: ['线路图丝巾', '山核桃', '香菇'] },
  { hours: 80, state: SENT, names: ['靠枕', '围裙'], refund: [ASKED, TO_BE_RETURNED] },
  { hours: 100, state: DONE, names: ['柠檬茶'], form: { stype: FETCHED } },
  { hours: 130, state: TO_BE_COMMENTED, names: ['脐橙', '绿萝'] },
  { hours: 140, state: TO_BE_COMMENTED, names: ['T恤'], refund: [ASKED, REFUSED] },
  { hours: 200, state: DONE, names: ['头灯', '骑行手套'], refund: [ASKED, APPROVED] },
  { hours: 260, state: DONE, names: ['卡套', '站牌冰箱贴'], refund: [ASKED, APPROVED, REFUNDED] },
  { hours: 300, state: DONE, names: ['竹筷'], refund: [ASKED, WITHDRAWN] },
  { hours: 400, state: CLOSED, names: ['帐篷'] },
  { hours: 500, state: CLOSED, names: ['土蜂蜜'], form: group(-4) },
  { hours: 700, state: DONE, names: ['明信片'], form: { stype: 2 } },
];

/** Gives a user a past with the shop. What is under way goes on. */
export function liveWithOrders(city: City, user: CityUser): void {
  const { place, send, recall } = ordering(city);
  const enter = refunding(city);

  for (const { hours, state, names, refund = [], form: special } of past) {
    const time = new Date(city.now().getTime() - hours * HOUR);
    const after = (some: number) => new Date(time.getTime() + some * HOUR);
    const skus = names.map((begin) => city.shop.goodsCalled(begin).skus[0]!);
    const form: OrderForm = {
      stype: TO_AN_ADDRESS,
      parts: [...new Set(skus.map(({ goods }) => goods.store))].map((store) => ({
        store,
        goods: skus.filter(({ goods }) => goods.store === store).map((sku) => orderedGoods(sku, 1)),
      })),
      address: user.addresses[0],
      ...special,
    };
    if (state === UNPAID) {
      place(user, form, 'WXPAY');
      continue;
    }
    const order = recall(user, form, time, state);
    if (form.stype === FETCHED) {
      user.pickUps.push(new TicketOrder(order.id, order.fee, time, 1, order.goods[0]!.name));
      continue;
    }
    if (state === TO_BE_SENT && !special) city.later(1, () => send(order));
    if (!refund.length) continue;
    const [part] = form.parts;
    const [goods] = part!.goods;
    const asked = new Refund(
      user,
      order,
      part!,
      goods!,
      {
        REFUND_TYPE: refund.includes(TO_BE_RETURNED) ? 2 : 1,
        REASON: '质量问题',
        REFUND_FEE: goods!.paid / 100,
        MEMO: '和照片不一样',
        PICS: [],
      },
      goods!.paid,
      time,
    );
    for (const [index, step] of refund.entries()) enter(asked, step, '', after(index));
  }
}
