import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import '../../framework/widgets/CacheImage';
import '../../framework/widgets/ListRow';
import '../../framework/widgets/NoData';
import '../../framework/widgets/SeperatePullPanel';
import type { SeperatePullPanel } from '../../framework/widgets/SeperatePullPanel';
import type { Section } from './Section';

interface RidePay {
  line: string;
  month: string;
}

const rides: RidePay[] = [
  { line: '12路', month: '6月' },
  { line: '36路', month: '6月' },
  { line: '夜班2路', month: '5月' },
];

const row = ({ line, month }: RidePay, previous?: RidePay) => html`
  ${month === previous?.month ? '' : html`<h2 style="margin: 20px 15px 8px">${month}</h2>`}
  <list-row label=${line} value="-2.00元"></list-row>
`;

const goods = (name: string) => html`<div>
  <cache-image src="/city-pictures/330x330/${name}.svg" style="width: 100%; aspect-ratio: 1"></cache-image>
  <p class="cut">${name}</p>
  <p class="price">￥9.90</p>
</div>`;

const start = (panel?: Element) =>
  (panel as SeperatePullPanel<RidePay, string> | undefined)?.reloadFirstPage();

export const lists: Section = {
  title: '列表',
  content: html`
    <seperate-pull-panel
      recommendTitle="猜你喜欢"
      .row=${row}
      .pageProvider=${async () => ({ items: rides })}
      .recommendRow=${goods}
      .recommendProvider=${async () => ({ items: ['茶杯', '雨伞'] })}
      ${ref(start)}
    ></seperate-pull-panel>
    <h2>没有内容</h2>
    <no-data></no-data>
    <no-data kind="content"></no-data>
    <no-data kind="sku"></no-data>
    <no-data kind="card"></no-data>
    <no-data kind="ticket" text="没有失效的卡券"></no-data>
  `,
};
