import type { Draw, Winner } from '../../../contract/draws';
import { PayMode } from '../../../contract/payTypes';
import { yuanText } from '../../../framework/runtime/texts/money';
import type { City } from '../answer';
import { picture } from '../picture';
import { goodsPicture } from '../shop/goodsPicture';
import { timeText } from '../times';
import type { Entry, Issue } from './Issue';

export const issueIds = ({ draw, number }: Issue) => ({ LUCK_SKU_ID: draw.id, ISSUE: String(number) });

/** What a try costs: a bean is worth ten fen. */
export const tryPrice = ({ draw: { plan } }: Issue) => ({
  [PayMode.beans]: plan.beans,
  [PayMode.yuan]: plan.beans / 10,
});

/** An issue as lists show it. */
export function drawRecord(city: City, issue: Issue): Draw {
  const { sku, plan } = issue.draw;
  return {
    ...issueIds(issue),
    PIC: goodsPicture(city, sku.goods, 360),
    TITLE: sku.goods.name,
    LIST_PRICE: yuanText(sku.listPrice),
    NEED_TRIES: plan.tries,
    BEEN_TRIED: issue.tried,
  };
}

/** Name and head picture. Not everybody has one. */
export function person(city: City, who: Entry['who']): { NICK_NAME: string; ICON?: string } {
  const name = typeof who === 'string' ? who : who.nickname;
  const icon =
    typeof who !== 'string' ? who.icon : name.startsWith('乘客') ? '' : picture(city, name.slice(-1), 80, 80);
  return { NICK_NAME: name, ...(icon && { ICON: icon }) };
}

/** Who has won an issue; nobody as long as it runs. */
export function winnerRecords(city: City, issue: Issue): Winner[] {
  const { winner, draw } = issue;
  if (!winner) return [];
  const { who } = winner.entry;
  return [
    {
      ...issueIds(issue),
      ...person(city, who),
      WIN_NO: winner.number,
      WIN_TIME: timeText(winner.time),
      TRIES: issue.triesOf(who),
      PIC: goodsPicture(city, draw.sku.goods, 240),
    },
  ];
}
