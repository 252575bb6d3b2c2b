import { OrderState } from '../../../contract/orders';
import type { City } from '../answer';
import type { CityOrder } from '../orders/CityOrder';
import { giveBack, ordering } from '../orders/ordering';
import { drawPlans, others, triesOfOthers } from './drawPlans';
import { type CityDraw, type Entry, Issue } from './Issue';

const MINUTE = 60_000;
const MINUTES_BETWEEN_LOOKS = 10;
const JOINS_FOR_TEN_TRIES = triesOfOthers.length;

/** Keeps the draws going: others join as time goes on, a full issue has its winner, and the next one opens. */
export function drawing(city: City) {
  const { send } = ordering(city);

  /** What has won is sent; all other orders are done. */
  const finish = (issue: Issue, order: CityOrder) => {
    if (issue.winner?.entry.order === order) {
      send(order);
      return;
    }
    order.state = OrderState.done;
    order.goods.forEach(giveBack);
  };

  /** Takes tries, or as many as are left. Money for the others goes back by itself. */
  const join = (issue: Issue, { who, time, order }: Pick<Entry, 'who' | 'time' | 'order'>, asked: number) => {
    const { left, tried, draw } = issue;
    const tries = Math.min(asked, left);
    issue.entries.push({ who, time, order, tries, refunded: asked - tries, first: tried });
    if (order && !tries) {
      order.state = OrderState.closed;
      order.goods.forEach(giveBack);
    } else {
      for (const goods of order?.goods ?? []) goods.price = goods.paid = (goods.paid / asked) * tries;
    }
    if (!left || issue.left) return;
    if (!draw.plan.isOver) draw.issues.push(new Issue(draw, issue.number + 1));
    for (const entry of issue.entries) if (entry.order && entry.tries) finish(issue, entry.order);
  };

  const draws = drawPlans.map((plan, index): CityDraw => {
    const sku = city.shop.goodsCalled(plan.goods).skus[0]!;
    const draw: CityDraw = { id: String(9101 + index), plan, sku, issues: [] };
    draw.issues.push(new Issue(draw, 1));
    return draw;
  });

  /** Lets others join a draw at their pace, however far the clock has gone since. They began long ago. */
  const crowd = (draw: CityDraw) => {
    const { past, tries, tried, minutes } = draw.plan;
    const joined = ((past * tries + tried) / 10) * JOINS_FOR_TEN_TRIES;
    const start = city.now().getTime() - (joined - 0.5) * minutes * MINUTE;
    let joins = 0;
    return () => {
      for (; start + joins * minutes * MINUTE <= city.now().getTime(); joins++) {
        const who = others[(joins * 3 + Number(draw.id)) % others.length]!;
        const time = new Date(start + joins * minutes * MINUTE);
        join(draw.issues.at(-1)!, { who, time }, triesOfOthers[joins % triesOfOthers.length]!);
      }
    };
  };
  const crowds = draws.map(crowd);
  const look = () => {
    for (const letIn of crowds) letIn();
    city.at(new Date(city.now().getTime() + MINUTES_BETWEEN_LOOKS * MINUTE), look);
  };
  look();

  return { draws, join, finish };
}
