import { html } from 'lit';
import '../../domain/trials/LuckyNumbers';
import '../../domain/trials/PersonRow';
import '../../domain/trials/FinishRecordCell';
import '../../domain/trials/TrySkuCell';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const numbersOf = (count: number) => Array.from({ length: count }, (_, index) => String(10_000_001 + index));

const grid = (count: number, columns: number) =>
  html`<div class="card inside">
    <lucky-numbers .numbers=${numbersOf(count)} columns=${columns}></lucky-numbers>
  </div>`;

const cup = {
  id: '9103',
  issue: '12',
  title: '保温杯 316不锈钢真空',
  picture: cityPicture('保温杯', 360, 360),
  value: '89',
  percent: 33,
};

export const trials: Section = {
  title: '试手气',
  content: html`
    <h3>try-sku-cell</h3>
    <div class="card inside" style="display: grid; grid-template-columns: repeat(2, minmax(0, 1fr))">
      <try-sku-cell .draw=${cup}></try-sku-cell>
      <try-sku-cell .draw=${{ ...cup, title: '茶杯', picture: '', percent: 100 }}></try-sku-cell>
    </div>
    <div class="card"><try-sku-cell row .draw=${cup}></try-sku-cell></div>
    <h3>finish-record-cell</h3>
    <div class="card">
      <finish-record-cell .record=${{ ...cup, tries: 3, isOver: true, hasWon: true }}></finish-record-cell>
      <finish-record-cell .record=${{ ...cup, tries: 120, isOver: true, hasWon: false }}></finish-record-cell>
    </div>
    <h3>person-row</h3>
    <div class="card">
      <person-row icon=${cityPicture('晓', 80, 80)} name="林晓">
        参与5人次<span slot="end">今日 14:05</span>
      </person-row>
      <person-row name="泓岭老市民坐了三十年一路车的退休教师李建国">
        参与120人次<span slot="end">2024-06-05 14:05</span>
      </person-row>
    </div>
    <h3>lucky-numbers</h3>
    ${grid(1, 3)} ${grid(2, 3)} ${grid(5, 3)} ${grid(10, 4)}
  `,
};
