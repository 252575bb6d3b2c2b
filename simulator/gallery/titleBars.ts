import { html } from 'lit';
import '../../framework/widgets/BigBottomButton';
import '../../framework/widgets/BottomBar';
import '../../framework/widgets/CacheImage';
import '../../framework/widgets/KQShareButton';
import '../../framework/widgets/ShowFixedOnScroll';
import '../../framework/widgets/SkuTitleBar';
import '../../framework/widgets/XTapButton';
import type { Section } from './Section';

export const titleBars: Section = {
  title: '标题栏和底栏',
  content: html`
    <style>
      /* What is fixed to a screen is fixed to this one. */
      .screen {
        position: relative;
        height: calc(330 * var(--px));
        margin-bottom: calc(20 * var(--px));
        transform: translate(0);
        overflow: hidden;
        border-radius: calc(12 * var(--px));
        border: var(--hairline) solid var(--line);
      }
      .screen cache-image {
        width: 100%;
        height: 100%;
      }
    </style>
    <div class="card" style="background: none">
      <div class="screen">
        <sku-title-bar heading="编辑地址"><x-tap-button small kind="text">保存</x-tap-button></sku-title-bar>
        <big-bottom-button>保存并设为默认地址</big-bottom-button>
      </div>
      <div class="screen">
        <sku-title-bar heading="手工烧制青瓷茶杯四件套礼盒装家用办公"><kq-share-button></kq-share-button></sku-title-bar>
        <bottom-bar>
          <span>实付：<span class="price">￥59.00</span></span>
          <x-tap-button>确认支付</x-tap-button>
        </bottom-bar>
      </div>
      <div class="screen">
        <sku-title-bar clear><kq-share-button></kq-share-button></sku-title-bar>
        <cache-image src="/city-pictures/690x330/青瓷.svg"></cache-image>
      </div>
    </div>
    <show-fixed-on-scroll>
      <sku-title-bar heading="组件"><kq-share-button></kq-share-button></sku-title-bar>
    </show-fixed-on-scroll>
  `,
};
