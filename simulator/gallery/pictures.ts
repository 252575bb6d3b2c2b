import { html } from 'lit';
import '../../domain/ads/AbsAD';
import '../../domain/ads/ThirdAD';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/pictures/QrBlock';
import '../../framework/widgets/bars/JRollPanel';
import '../../framework/widgets/pictures/ZSlider';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const ad = (name: string, target = '') => ({
  NAME: name,
  PIC_URL: cityPicture(name, 690, 120),
  PIC_GOTO: target,
});

const small = (name: string) =>
  html`<cache-image class="small" src=${cityPicture(name, 300, 300)} alt=${name}></cache-image>`;

const large = (name: string) =>
  html`<cache-image class="large" loading="eager" src=${cityPicture(name)} alt=${name}></cache-image>`;

export const pictures: Section = {
  title: '图片和轮播',
  content: html`
    <style>
      .strip {
        display: flex;
        gap: calc(20 * var(--px));
        padding: calc(30 * var(--px));
      }
      j-roll-panel .strip {
        width: max-content;
      }
      .small {
        width: calc(180 * var(--px));
        height: calc(180 * var(--px));
        border-radius: calc(12 * var(--px));
      }
      .large {
        width: 100%;
        height: calc(300 * var(--px));
      }
      .headline {
        padding: 0 calc(30 * var(--px));
        line-height: calc(104 * var(--px));
      }
      abs-ad-without-url {
        margin: calc(20 * var(--px)) 0;
      }
    </style>
    <h3>cache-image</h3>
    <div class="card strip">
      ${small('茶杯')}
      <cache-image class="small" src="null"></cache-image>
      <cache-image class="small" src="missing.jpg" substitute=${cityPicture('代替', 300, 300)}></cache-image>
    </div>
    <h3>qr-block: with a code, on its way, used, expired</h3>
    <div class="card">
      <j-roll-panel>
        <div class="strip">
          <qr-block code="HL20180309140500"></qr-block>
          <qr-block></qr-block>
          <qr-block instead="已使用"></qr-block>
          <qr-block code="HL20180309140500" stamp="已使用"></qr-block>
          <qr-block instead="已过期，点击重试" .act=${() => {}}></qr-block>
        </div>
      </j-roll-panel>
    </div>
    <h3>j-roll-panel</h3>
    <div class="card">
      <j-roll-panel><div class="strip">${['茶壶', '茶杯', '茶叶', '雨伞', '背包'].map(small)}</div></j-roll-panel>
    </div>
    <h3>z-slider loop interval="5000"</h3>
    <z-slider class="card" label="广告" loop interval="5000">${['夏日乘车', '周末出游'].map(large)}</z-slider>
    <h3>z-slider indicator="number"</h3>
    <z-slider class="card" label="商品图片" indicator="number">${['茶杯', '雨伞', '背包'].map(large)}</z-slider>
    <h3>z-slider vertical</h3>
    <z-slider class="card" label="头条" vertical loop interval="3000" indicator="none">
      <div class="headline cut">今日起12路、36路因道路施工临时改道</div>
      <div class="headline cut">新能源公交车上线，乘车更安静</div>
      <div class="headline cut">国庆假期公交延长运营一小时</div>
    </z-slider>
    <h3>abs-ad</h3>
    <div class="card">
      <abs-ad .ads=${{ LIST: [ad('绿色出行 少走弯路', 'module=city-app&page=service'), ad('云卡乘车 一码就走')] }}></abs-ad>
    </div>
    <div class="card"><abs-ad .ads=${{ LIST: [ad('周末去湖边 坐26路')] }}></abs-ad></div>
    <h3>third-ad</h3>
    <div class="card"><third-ad .outsideAd=${{ adId: '1', adPic: cityPicture('环湖骑行季', 690, 120) }}></third-ad></div>
    <h3>abs-ad-without-url</h3>
    <abs-ad-without-url
      .pictures=${['茶壶', '茶杯', '茶叶'].map((name) => cityPicture(name, 750, 400))}
      adHeight="400"
      indicator="number"
    ></abs-ad-without-url>
  `,
};
