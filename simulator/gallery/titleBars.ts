import { html } from 'lit';
import '../../framework/widgets/KQShareButton';
import '../../framework/widgets/ShowFixedOnScroll';
import '../../framework/widgets/SkuTitleBar';
import '../../framework/widgets/XTapButton';
import type { Section } from './Section';

export const titleBars: Section = {
  title: '标题栏',
  content: html`
    <div style="display: grid; gap: calc(20 * var(--px))">
      <sku-title-bar style="position: static" heading="登录"></sku-title-bar>
      <sku-title-bar style="position: static" heading="编辑地址">
        <x-tap-button small kind="text">保存</x-tap-button>
      </sku-title-bar>
      <sku-title-bar style="position: static" heading="手工烧制青瓷茶杯四件套礼盒装家用办公">
        <kq-share-button></kq-share-button>
      </sku-title-bar>
    </div>
    <show-fixed-on-scroll>
      <sku-title-bar heading="组件"><kq-share-button></kq-share-button></sku-title-bar>
    </show-fixed-on-scroll>
  `,
};
