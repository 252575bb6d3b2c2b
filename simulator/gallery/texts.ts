import { html } from 'lit';
import { cutText } from '../../framework/runtime/cutText';
import { beansText, priceText, shortYuanText, signedYuanText } from '../../framework/runtime/money';
import { relativeTimeText, serverTimeText } from '../../framework/runtime/serverTime';
import '../../framework/widgets/ListRow';
import '../../framework/widgets/SKUPicDetailModule';
import type { Section } from './Section';

const samples = {
  'priceText(990)': priceText(990),
  'shortYuanText(990)': shortYuanText(990),
  'signedYuanText(-200)': signedYuanText(-200),
  'beansText(12.8)': beansText(12.8),
  'cutText(…, 20)': cutText('手工烧制青瓷茶杯四件套礼盒装', 20),
  'serverTimeText(…, "M月d日")': serverTimeText('2024-06-05 08:00:00', 'M月d日'),
  'relativeTimeText(…)': relativeTimeText(new Date()),
};

const markup = `<p style="font-size:15px;">使用说明</p><ol><li>有效期内可乘坐任意线路</li><li>每次限一人使用</li></ol>
  <img src="/city-pictures/690x240/图文详情.svg"><script>alert(1)</script>`;

export const texts: Section = {
  title: '文字',
  content: html`
    <div class="card">
      ${Object.entries(samples).map(([call, text]) => html`<list-row compact label=${call} value=${text}></list-row>`)}
    </div>
    <div class="card inside"><sku-pic-detail-module .markup=${markup}></sku-pic-detail-module></div>
  `,
};
