import '../../framework/widgets/bars/ProgressBar';
import { html } from 'lit';
import '../../framework/widgets/bars/BigBottomButton';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/buttons/KQFavouriteButton';
import '../../framework/widgets/buttons/KQShareButton';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/XTapButton';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

export const bars: Section = {
  title: '标题栏和底栏',
  content: html`
    <h3>sku-title-bar, big-bottom-button</h3>
    <div class="card screen">
      <sku-title-bar heading="编辑地址"><x-tap-button kind="bar">删除</x-tap-button></sku-title-bar>
      <div class="card">
        <input-row label="收货人" value="林小满"></input-row>
        <input-row label="手机号码" placeholder="请输入手机号码"></input-row>
      </div>
      <big-bottom-button>保存</big-bottom-button>
    </div>
    <h3>progress-bar</h3>
    <div class="card inside"><progress-bar percent="35"></progress-bar></div>
    <h3>sku-title-bar, bottom-bar</h3>
    <div class="card screen">
      <sku-title-bar heading="手工烧制青瓷茶杯四件套礼盒装家用办公"><kq-share-button></kq-share-button></sku-title-bar>
      <div class="card">
        <list-row label="商品合计" value="￥59.00"></list-row>
        <list-row label="运费" value="￥0.00"></list-row>
      </div>
      <bottom-bar>
        <span>实付：<span class="price">￥59.00</span></span>
        <x-tap-button>确认支付</x-tap-button>
      </bottom-bar>
    </div>
    <h3>sku-title-bar clear</h3>
    <div class="card screen">
      <sku-title-bar clear><kq-share-button></kq-share-button></sku-title-bar>
      <cache-image src=${cityPicture('青瓷', 690, 400)} style="width: 100%; height: calc(400 * var(--px))"></cache-image>
    </div>
  `,
};
