import { OrderState } from '../../../contract/orders';
import { PayMode } from '../../../contract/payTypes';
import type { City, CityUser } from '../answer';
import { addressOf } from '../checkout/settle';
import { ordering } from '../orders/ordering';
import type { drawing } from './drawing';
import type { Entry, Issue } from './Issue';
import { triesForm } from './triesForm';

/** Gives a user a past with draws, in the place of other people: one is won, one is lost, one is running. */
export function liveWithDraws(
  city: City,
  user: CityUser,
  { draws, finish }: ReturnType<typeof drawing>,
): void {
  const { recall } = ordering(city);
  const takeOver = (issue: Issue, entry: Entry) => {
    const form = { ...triesForm(issue, entry.tries, PayMode.beans), address: addressOf(user) };
    const order = recall(user, form, entry.time, OrderState.toBeSent);
    Object.assign(entry, { who: user, order });
    if (issue.winner) finish(issue, order);
  };
  const issueOf = (goods: string, back: number) =>
    draws.find(({ plan }) => plan.goods === goods)!.issues.at(-1 - back)!;

  const [won, lost, running] = [issueOf('拼图', 1), issueOf('双肩包', 1), issueOf('山核桃', 0)];
  takeOver(won, won.winner!.entry);
  takeOver(lost, lost.entries.find((one) => one !== lost.winner!.entry)!);
  takeOver(running, running.entries[0]!);
}
