import { html } from 'lit';
import type { ApplicationFee } from '../../contract/applications';
import { yuanText } from '../../framework/runtime/texts/money';
import { fen, type Sent, text } from '../../framework/server/sent';
import '../../framework/widgets/lists/ListRow';

const titles = {
  DEPOSIT: '卡押金',
  RECHARGE_AMOUNT: '充值金额',
  POSTAGE_FEE: '邮费',
  RENT_BIKE_DEPOSIT: '自行车保证金',
};

const keys = Object.keys(titles) as (keyof typeof titles)[];

/** Whether the city names an amount at all, be it 0. */
export const namesAmount = (fee: Sent<ApplicationFee>): boolean =>
  [...keys, 'TOTAL_AMOUNT' as const].some((key) => text(fee[key]));

/** All of it in fen: what the city says, or else the sum of the parts. */
export function totalOf(fee: Sent<ApplicationFee>): number {
  const parts = keys.map((key) => fen(fee[key]));
  const sum = parts.reduce((sofar, part) => sofar + part, 0);
  return fen(fee.TOTAL_AMOUNT, sum);
}

/** What an application costs: its parts, and all of them together. */
export function amountRows(fee: Sent<ApplicationFee>, write = yuanText) {
  const parts = keys
    .filter((key) => fen(fee[key]))
    .map(
      (key) => html`<list-row compact label=${titles[key]} value=${`${write(fen(fee[key]))}元`}></list-row>`,
    );
  return html`
    ${parts.length ? html`<div>${parts}</div>` : ''}
    <list-row label="总费用">
      <strong class="price" style="font-size: calc(40 * var(--px))">${write(totalOf(fee))}元</strong>
    </list-row>
  `;
}
