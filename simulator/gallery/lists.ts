import { html } from 'lit';
import { ref } from 'lit/directives/ref.js';
import '../../framework/widgets/CacheImage';
import '../../framework/widgets/ListRow';
import '../../framework/widgets/NoData';
import '../../framework/widgets/SeperatePullPanel';
import type { SeperatePullPanel } from '../../framework/widgets/SeperatePullPanel';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

interface Ride {
  line: string;
  month: string;
}

const rides: Ride[] = [
  { line: '12路', month: '6月' },
  { line: '36路', month: '6月' },
  { line: '夜班2路', month: '5月' },
];

const rideRow = ({ line, month }: Ride, previous?: Ride) => html`
  ${month === previous?.month ? '' : html`<h2>${month}</h2>`}
  <div class="card"><list-row label=${line} value="-2.00元"></list-row></div>
`;

const goodsRow = (name: string) => html`<div class="goods">
  <cache-image src=${cityPicture(name, 330, 330)} alt=""></cache-image>
  <p class="cut">${name}</p>
  <p class="price">￥9.90</p>
</div>`;

const start = (panel?: Element) => (panel as SeperatePullPanel<Ride, string> | undefined)?.reloadFirstPage();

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
    <h3>s-pull-panel, seperate-pull-panel</h3>
    <seperate-pull-panel
      recommendTitle="猜你喜欢"
      .row=${rideRow}
      .pageProvider=${async () => ({ items: rides })}
      .recommendRow=${goodsRow}
      .recommendProvider=${async () => ({ items: ['茶杯', '雨伞'] })}
      ${ref(start)}
    ></seperate-pull-panel>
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
