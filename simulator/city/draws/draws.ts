import {
  DrawState,
  drawDetail,
  drawList,
  drawSettlement,
  luckyNumbers,
  myDraws,
  orderTries,
  participantList,
  UNKNOWN_DRAW,
  winnerList,
} from '../../../contract/draws';
import { PayMode } from '../../../contract/payTypes';
import { answer, answerUser, type CityPart, Refusal } from '../answer';
import { addressOf } from '../checkout/settle';
import { findOrder } from '../orders/findOrder';
import { ordering } from '../orders/ordering';
import { listBody } from '../pageOf';
import { wang } from '../Residents';
import { shownGoods } from '../shop/shownGoods';
import { sum } from '../sum';
import { timeText } from '../times';
import { drawing } from './drawing';
import { drawRecord, issueIds, person, tryPrice, winnerRecords } from './drawRecords';
import { type Issue, numbersOf } from './Issue';
import { liveWithDraws } from './pastDraws';
import { costOf, triesForm } from './triesForm';

const ALL = 2;

const latest = ({ draw }: Issue): Issue => draw.issues.at(-1)!;
const newestFirst = (one: { time: Date }, other: { time: Date }) => other.time.getTime() - one.time.getTime();

/** Goods that many try for and one wins. */
export const draws: CityPart = (city) => {
  const { place } = ordering(city);
  const all = drawing(city);
  liveWithDraws(city, city.residents.withPhone(wang.phone)!, all);

  const issues = () => all.draws.flatMap((draw) => draw.issues);
  /** Without a number the running issue. */
  const issueWith = ({ LUCK_SKU_ID, ISSUE }: { LUCK_SKU_ID: string; ISSUE: string }): Issue => {
    const found = issues().findLast(
      ({ draw, number }) => draw.id === LUCK_SKU_ID && (!ISSUE || String(number) === ISSUE),
    );
    if (!found) throw new Refusal(UNKNOWN_DRAW[0], '商品不存在');
    return found;
  };

  /** What is left when it is less than somebody wants. */
  const shortage = ({ left }: Issue, tries: number) => {
    if (!Number.isInteger(tries) || tries < 1) throw new Refusal('TRIER10005', '请选择参与人次');
    return tries > left && { OUT_OF_STOCK: 1, STOCK: left };
  };

  return [
    answer(drawList, (asked) =>
      listBody(
        all.draws
          .map(({ issues }) => issues.at(-1)!)
          .filter(({ winner }) => !winner)
          .map((issue) => drawRecord(city, issue)),
        asked,
      ),
    ),

    answer(drawDetail, (asked, { user }) => {
      const issue = issueWith(asked);
      const { PIC, ...record } = drawRecord(city, issue);
      const { goods } = issue.draw.sku;
      const [winner] = winnerRecords(city, issue);
      const tries = issue.triesOf(user);
      return {
        ...record,
        ...shownGoods(city, goods),
        LUCK_SKU_STATE: winner ? DrawState.announced : DrawState.running,
        STORE_NAME: goods.store.name,
        PAY_PRICE: tryPrice(issue),
        ...(user && { POINTS: user.beans.balance }),
        TAKE_PART_IN: tries ? 1 : 0,
        TRIES: tries,
        ...(winner && {
          LATEST_ISSUE: issueIds(latest(issue)).ISSUE,
          WIN_USER: { ...winner, LUCK_NO: winner.WIN_NO },
        }),
      };
    }),

    answerUser(drawSettlement, ({ SKU_NUM, PAY_MODE, ADDR_ID, ...asked }, user) => {
      const issue = issueWith(asked);
      const short = shortage(issue, SKU_NUM);
      if (short) return short;
      const { PIC, TITLE, LIST_PRICE } = drawRecord(city, issue);
      const { sku } = issue.draw;
      const address = addressOf(user, ADDR_ID);
      const cost = costOf(issue, SKU_NUM, PAY_MODE);
      return {
        OUT_OF_STOCK: 0,
        PAY_MODE,
        PAY_FEE: PAY_MODE === PayMode.beans ? cost : cost / 100,
        ...(address && { ADDR: address }),
        STORE_NAME: sku.goods.store.name,
        TITLE,
        POINTS: user.beans.balance,
        LUCK_SKU: {
          ...issueIds(issue),
          SKU_NUM,
          PIC,
          TITLE,
          PROPS_NAME: sku.propsName,
          PAY_PRICE: tryPrice(issue),
          LIST_PRICE,
        },
      };
    }),

    answerUser(orderTries, ({ ADDR_ID, SKU_NUM, PAYMENT, ...asked }, user) => {
      const issue = issueWith(asked);
      const short = shortage(issue, SKU_NUM);
      if (short) return short;
      const address = ADDR_ID && addressOf(user, ADDR_ID);
      if (!address) throw new Refusal('ORDER10007', '请选择收货地址');
      const isInBeans = PAYMENT === 'POINTS';
      const form = triesForm(issue, SKU_NUM, isInBeans ? PayMode.beans : PayMode.yuan, (order) =>
        all.join(issue, { who: user, time: city.now(), order }, SKU_NUM),
      );
      const placed = place(user, { ...form, address: { ...address } }, PAYMENT);
      return { OUT_OF_STOCK: 0, ...placed, ...(isInBeans && { STATE: 1 }) };
    }),

    answerUser(luckyNumbers, (asked, user) => {
      const order = 'ORDER_NO' in asked ? findOrder(user, asked.ORDER_NO).order : undefined;
      const isAsked = (entry: Issue['entries'][number]) => entry.order === order;
      const issue =
        'ORDER_NO' in asked ? issues().find(({ entries }) => entries.some(isAsked)) : issueWith(asked);
      if (!issue) throw new Refusal('TRIER10006', '订单还没有支付');
      const entries = order ? issue.entries.filter(isAsked) : issue.entriesOf(user);
      return {
        ...issueIds(issue),
        TRIES: sum(entries.map(({ tries }) => tries)),
        PIC: drawRecord(city, issue).PIC,
        LUCK_NOS: entries.flatMap(numbersOf),
        REFUND_TRIES: sum(entries.map(({ refunded }) => refunded)),
        LATEST_ISSUE: issueIds(latest(issue)).ISSUE,
      };
    }),

    answer(winnerList, ({ LUCK_SKU_ID, ...asked }) => {
      const over = issues().filter(({ draw }) => !LUCK_SKU_ID || draw.id === LUCK_SKU_ID);
      const winners = over.flatMap((issue) => winnerRecords(city, issue));
      return listBody(
        winners.sort((one, other) => other.WIN_TIME.localeCompare(one.WIN_TIME)),
        asked,
      );
    }),

    answer(participantList, (asked) => {
      const entries = issueWith(asked).entries.filter(({ tries }) => tries);
      const records = entries.toSorted(newestFirst).map(({ who, tries, time }) => ({
        ...person(city, who),
        TRIES: tries,
        CREATE_TIME: timeText(time),
      }));
      return listBody(records, asked);
    }),

    answerUser(myDraws, ({ STATE, ...asked }, user) => {
      const mine = issues()
        .filter(({ winner }) => STATE === ALL || !winner === (STATE !== DrawState.announced))
        .flatMap((issue) =>
          issue
            .entriesOf(user)
            .slice(-1)
            .map(({ time }) => ({ issue, time })),
        )
        .sort(newestFirst)
        .map(({ issue }) => ({
          ...drawRecord(city, issue),
          TRIES: issue.triesOf(user),
          // It says 0 of what runs, and null of what is lost.
          HAS_WON: issue.winner ? (issue.winner.entry.who === user ? 1 : null) : 0,
        }));
      return listBody(mine, asked);
    }),
  ];
};
