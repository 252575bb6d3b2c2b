import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/lists/NoData';
import '../../framework/widgets/lists/SeperatePullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import '../../framework/widgets/lists/StepList';
import '../../framework/widgets/lists/TitleDivideLine';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

interface Ride {
  line: string;
  month: string;
}

const rides: Ride[] = [
  { line: '12路', month: '6月' },
  { line: '36路', month: '6月' },
  { line: '夜班2路', month: '6月' },
  { line: '12路', month: '5月' },
];

/** Two rows to a page. */
const loadRides = async (page: number) => ({
  items: rides.slice(2 * page - 2, 2 * page),
  total: rides.length,
});

const rideRow = ({ line, month }: Ride, previous?: Ride) => html`
  ${month === previous?.month ? '' : html`<h2>${month}</h2>`}
  <div><list-row label=${line} value="-2.00元"></list-row></div>
`;

const goodsRow = (name: string) => html`<div class="goods">
  <cache-image src=${cityPicture(name, 330, 330)} alt=""></cache-image>
  <p class="cut">${name}</p>
  <p class="price">￥9.90</p>
</div>`;

const steps = [
  { time: '2026-01-03 09:12:40', text: '派送中，派件员小李 13800000000，请保持电话畅通' },
  { time: '2026-01-02 21:05:00', text: '到达泓岭分拨中心', note: '共2件' },
  { time: '2026-01-02 08:30:00', text: '包裹已揽收' },
];

/** Loads a panel once. Each needs a function of its own: one for two would run with every drawing. */
const start = () => ref((panel) => (panel as SPullPanel<unknown> | undefined)?.reloadFirstPage());

export const lists: Section = {
  title: '列表',
  content: html`
    <style>
      .goods cache-image {
        width: 100%;
        aspect-ratio: 1;
        margin-bottom: calc(12 * var(--px));
        border-radius: calc(12 * var(--px));
      }
      /* As on a smaller phone. */
      .empty {
        --px: calc(min(100vw, 540px) / 1200);
        display: grid;
        grid-template-columns: 1fr 1fr;
      }
    </style>
    <h3>s-pull-panel look="groups"</h3>
    <s-pull-panel look="groups" .row=${rideRow} .pageProvider=${loadRides} ${start()}></s-pull-panel>
    <h3>seperate-pull-panel</h3>
    <seperate-pull-panel
      .pageProvider=${async () => ({ items: [] })}
      .recommended=${{ title: '猜你喜欢', load: async () => ({ items: ['茶杯', '雨伞'] }), row: goodsRow }}
      ${start()}
    >
      <no-data slot="empty" kind="content" text="购物车是空的"></no-data>
    </seperate-pull-panel>
    <h3>step-list</h3>
    <div class="card"><step-list .steps=${steps}></step-list></div>
    <h3>title-divide-line</h3>
    <title-divide-line>商品详情</title-divide-line>
    <h3>no-data</h3>
    <div class="empty">
      <no-data></no-data>
      <no-data kind="content"></no-data>
      <no-data kind="sku"></no-data>
      <no-data kind="card"></no-data>
      <no-data kind="ticket"></no-data>
      <no-data kind="ticket" text="没有失效的卡券"></no-data>
    </div>
  `,
};
