import { html } from 'lit';
import { cutText } from '../../framework/runtime/texts/cutText';
import { dayText } from '../../framework/runtime/texts/dayText';
import { beansText, priceText, shortYuanText, signedYuanText } from '../../framework/runtime/texts/money';
import { relativeTimeText, serverTimeText, timeText } from '../../framework/runtime/texts/serverTime';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/texts/CountDownTool';
import '../../framework/widgets/texts/SKUPicDetailModule';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

/** Words are written in their colour, marks and surfaces are filled with it. */
const words = ['text', 'text-second', 'text-hint', 'text-off', 'dark-blue', 'dark-red'];
const surfaces = [
  ...['blue', 'red', 'orange', 'green', 'star', 'sign-off', 'dark-blue', 'dark-red'],
  ...['pale-blue', 'pale-orange', 'page', 'line'],
];

const sizes = [
  [48, '￥128.00'],
  [34, '页面和弹窗的标题'],
  [30, '列表行、输入框'],
  [28, '正文'],
  [24, '次要的说明'],
];

const samples = {
  'priceText(990)': priceText(990),
  'shortYuanText(990)': shortYuanText(990),
  'signedYuanText(-200)': signedYuanText(-200),
  'beansText(12.8)': beansText(12.8),
  'cutText(text, 20)': cutText('手工烧制青瓷茶杯四件套礼盒装', 20),
  'serverTimeText(time, …)': serverTimeText('2024-06-05 08:00:00', 'M月d日'),
  'dayText(date)': dayText('2024-06-05'),
  'relativeTimeText(date)': relativeTimeText(new Date()),
};

const inTwoHours = timeText(new Date(Date.now() + 2 * 3600_000), 'yyyy-MM-dd HH:mm:ss');

const markup = `<p style="font-size:30px;">使用说明</p><ol><li>有效期内可乘坐任意线路</li><li>每次限一人使用</li></ol>
  <img src="${cityPicture('图文详情', 690, 240)}"><script>alert(1)</script>`;

export const basics: Section = {
  title: '颜色和文字',
  content: html`
    <style>
      .colours {
        display: grid;
        grid-template-columns: repeat(4, 1fr);
        gap: calc(30 * var(--px)) calc(20 * var(--px));
        text-align: center;
      }
      .colours div::before {
        content: '';
        display: block;
        height: calc(80 * var(--px));
        margin-bottom: calc(8 * var(--px));
        border: var(--hairline) solid var(--line);
        border-radius: calc(12 * var(--px));
        background: var(--colour);
      }
      .words {
        display: grid;
        grid-template-columns: repeat(3, 1fr);
        gap: calc(20 * var(--px));
        text-align: center;
      }
      .size {
        display: flex;
        align-items: baseline;
        justify-content: space-between;
        line-height: 1.8;
      }
    </style>
    <h3>theme.css</h3>
    <div class="card inside colours">
      ${surfaces.map((name) => html`<div class="third" style="--colour: var(--${name})">${name}</div>`)}
    </div>
    <div class="card inside words">
      ${words.map((name) => html`<span style="color: var(--${name})">${name}</span>`)}
    </div>
    <div class="card inside">
      ${sizes.map(
        ([size, text]) => html`<p class="size">
          <span style="font-size: calc(${size} * var(--px))">${text}</span><span class="third">${size}</span>
        </p>`,
      )}
    </div>
    <h3>money, cutText, serverTime</h3>
    <div class="card">
      ${Object.entries(samples).map(([call, text]) => html`<list-row compact label=${call} value=${text}></list-row>`)}
    </div>
    <h3>count-down-tool</h3>
    <div class="card inside">距离结束还剩 <count-down-tool to=${inTwoHours}></count-down-tool></div>
    <h3>sku-pic-detail-module</h3>
    <div class="card inside"><sku-pic-detail-module .markup=${markup}></sku-pic-detail-module></div>
  `,
};
