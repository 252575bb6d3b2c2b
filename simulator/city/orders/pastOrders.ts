import { GoodsType } from '../../../contract/goods';
import { GroupState, type Order, OrderState, OrderType } from '../../../contract/orders';
import { RefundState, RefundType } from '../../../contract/refunds';
import type { City, CityUser } from '../answer';
import { codeGoods, TicketOrder } from '../tickets/TicketOrder';
import { type OrderForm, orderedGoods, Refund } from './CityOrder';
import { ordering } from './ordering';
import { refunding } from './refunding';

const HOUR = 3600_000;

interface Past {
  /** How long ago. */
  hours: number;
  state: OrderState;
  /** Beginnings of the names of goods. */
  names: string[];
  /** On how many of them the user has commented. */
  commented?: number;
  /** What became of the money for the first of the goods, step by step. */
  refund?: RefundState[];
  form?: Partial<OrderForm>;
}

const group = (GROUP_STATE: number): Partial<OrderForm> => ({
  type: OrderType.group,
  record: (): Partial<Order> => ({ GROUP_STATE, ...(GROUP_STATE === GroupState.waiting && { OP: [] }) }),
});

/** Orders in every state and of most kinds, the newest first. */
const past: Past[] = [
  { hours: 0, state: OrderState.unpaid, names: ['晴雨伞', '土蜂蜜'] },
  { hours: 3, state: OrderState.toBeSent, names: ['双肩包'] },
  { hours: 7, state: OrderState.toBeSent, names: ['拼图', '明信片'], refund: [RefundState.asked] },
  { hours: 20, state: OrderState.toBeSent, names: ['竹筷'], form: group(GroupState.waiting) },
  { hours: 30, state: OrderState.sent, names: ['线路图丝巾', '山核桃', '香菇'] },
  {
    hours: 80,
    state: OrderState.sent,
    names: ['靠枕', '围裙'],
    refund: [RefundState.asked, RefundState.toBeReturned],
  },
  { hours: 100, state: OrderState.done, names: ['柠檬茶', '可颂'], form: { stype: GoodsType.offline } },
  { hours: 130, state: OrderState.toBeCommented, names: ['脐橙', '绿萝'] },
  { hours: 135, state: OrderState.toBeCommented, names: ['香菇', '站牌冰箱贴', '明信片'], commented: 1 },
  {
    hours: 140,
    state: OrderState.toBeCommented,
    names: ['T恤'],
    refund: [RefundState.asked, RefundState.refused],
  },
  {
    hours: 200,
    state: OrderState.done,
    names: ['头灯', '骑行手套'],
    refund: [RefundState.asked, RefundState.approved],
  },
  {
    hours: 260,
    state: OrderState.done,
    names: ['卡套', '站牌冰箱贴'],
    refund: [RefundState.asked, RefundState.approved, RefundState.done],
  },
  { hours: 300, state: OrderState.done, names: ['竹筷'], refund: [RefundState.asked, RefundState.withdrawn] },
  { hours: 400, state: OrderState.closed, names: ['帐篷'] },
  { hours: 500, state: OrderState.closed, names: ['土蜂蜜'], form: group(GroupState.paidBack) },
  { hours: 700, state: OrderState.done, names: ['明信片'], form: { stype: GoodsType.travel } },
];

/** Gives a user a past with the shop. What is under way goes on. */
export function liveWithOrders(city: City, user: CityUser): void {
  const { place, send, recall } = ordering(city);
  const enter = refunding(city);

  for (const { hours, state, names, commented = 0, refund = [], form: special } of past) {
    const time = new Date(city.now().getTime() - hours * HOUR);
    const after = (some: number) => new Date(time.getTime() + some * HOUR);
    const skus = names.map((begin) => city.shop.goodsCalled(begin).skus[0]!);
    const form: OrderForm = {
      stype: GoodsType.toAddress,
      parts: [...new Set(skus.map(({ goods }) => goods.store))].map((store) => ({
        store,
        goods: skus
          .filter(({ goods }) => goods.store === store)
          .map((sku) => ({ ...orderedGoods(sku, 1), isCommented: skus.indexOf(sku) < commented })),
      })),
      address: user.addresses[0],
      ...special,
    };
    if (state === OrderState.unpaid) {
      place(user, form, 'WXPAY');
      continue;
    }
    const order = recall(user, form, time, state);
    if (form.stype === GoodsType.offline) {
      const codes = order.goods.map(
        (goods) => new TicketOrder(order.id, goods.price, time, 1, codeGoods(goods)),
      );
      user.pickUps.push(...codes);
      continue;
    }
    if (state === OrderState.toBeSent && !special) city.later(1, () => send(order));
    if (!refund.length) continue;
    const [part] = form.parts;
    const [goods] = part!.goods;
    const asked = new Refund(
      order,
      part!,
      goods!,
      {
        REFUND_TYPE: refund.includes(RefundState.toBeReturned) ? RefundType.withGoods : RefundType.moneyOnly,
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
