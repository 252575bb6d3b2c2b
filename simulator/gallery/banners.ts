import { html } from 'lit';
import '../../framework/widgets/AbsAD';
import '../../framework/widgets/AbsAdWithoutUrl';
import type { Section } from './Section';

const ad = (name: string, target = '') => ({
  NAME: name,
  PIC_URL: `/city-pictures/690x120/${name}.svg`,
  PIC_GOTO: target,
});
const pictures = ['茶壶', '茶杯', '茶叶'].map((name) => `/city-pictures/750x400/${name}.svg`);

export const banners: Section = {
  title: '轮播图',
  content: html`
    <div class="card">
      <abs-ad .ads=${{ LIST: [ad('绿色出行 少走弯路', 'module=city-app&page=service'), ad('云卡乘车 一码就走')] }}></abs-ad>
    </div>
    <div class="card"><abs-ad .ads=${{ LIST: [ad('周末去湖边 坐26路')] }}></abs-ad></div>
    <abs-ad-without-url .pictures=${pictures} adHeight="400" indicator="number"></abs-ad-without-url>
  `,
};
