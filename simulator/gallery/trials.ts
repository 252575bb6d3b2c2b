import { html } from 'lit';
import '../../domain/trials/LuckyNumbers';
import '../../domain/trials/PersonRow';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const numbersOf = (count: number) => Array.from({ length: count }, (_, index) => String(10_000_001 + index));

const grid = (count: number, columns: number) =>
  html`<div class="card inside">
    <lucky-numbers .numbers=${numbersOf(count)} columns=${columns}></lucky-numbers>
  </div>`;

export const trials: Section = {
  title: '试手气',
  content: html`
    <h3>person-row</h3>
    <div class="card">
      <person-row icon=${cityPicture('晓', 80, 80)} name="林晓">
        参与<span class="price">5</span>人次<span slot="end">今日 14:05</span>
      </person-row>
      <person-row name="泓岭老市民坐了三十年一路车的退休教师李建国">
        参与<span class="price">120</span>人次<span slot="end">2024-06-05 14:05</span>
      </person-row>
    </div>
    <h3>lucky-numbers</h3>
    ${grid(1, 3)} ${grid(2, 3)} ${grid(5, 3)} ${grid(10, 4)}
  `,
};
