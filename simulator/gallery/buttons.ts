import { html } from 'lit';
import '../../framework/widgets/BubbleNotice';
import '../../framework/widgets/KQCartButton';
import '../../framework/widgets/KQCheckBox';
import '../../framework/widgets/KQCloseButton';
import '../../framework/widgets/KQDelButton';
import '../../framework/widgets/KQFavouriteButton';
import '../../framework/widgets/KQPhoneServiceButton';
import '../../framework/widgets/KQServiceButton';
import '../../framework/widgets/KQShareButton';
import '../../framework/widgets/KQStarButton';
import '../../framework/widgets/XTapButton';
import type { Section } from './Section';

const flip = (key: 'on' | 'checked') => (event: Event) => {
  const button = event.currentTarget as unknown as Record<typeof key, boolean>;
  button[key] = !button[key];
};

export const buttons: Section = {
  title: '按钮',
  content: html`
    <style>
      .stack {
        display: grid;
        gap: calc(20 * var(--px));
      }
      .line {
        display: flex;
        flex-wrap: wrap;
        align-items: center;
        gap: calc(10 * var(--px));
      }
      .cart {
        position: relative;
      }
    </style>
    <div class="card inside stack">
      <x-tap-button>确认支付</x-tap-button>
      <x-tap-button busy>正在提交</x-tap-button>
      <x-tap-button disabled>库存不足</x-tap-button>
      <x-tap-button kind="outline">查看订单</x-tap-button>
      <x-tap-button kind="plain">返回首页</x-tap-button>
    </div>
    <div class="card inside line">
      <x-tap-button small>付款</x-tap-button>
      <x-tap-button small kind="strong">立即购买</x-tap-button>
      <x-tap-button small kind="outline">确认收货</x-tap-button>
      <x-tap-button small kind="plain">查看物流</x-tap-button>
      <x-tap-button small kind="plain" disabled>已评价</x-tap-button>
      <x-tap-button small kind="text">申请退款</x-tap-button>
    </div>
    <div class="card inside line">
      <kq-star-button @click=${flip('on')}></kq-star-button>
      <kq-star-button on @click=${flip('on')}></kq-star-button>
      <kq-favourite-button @click=${flip('on')}></kq-favourite-button>
      <kq-favourite-button on @click=${flip('on')}></kq-favourite-button>
      <kq-check-box label="全选" @click=${flip('checked')}></kq-check-box>
      <kq-check-box label="全选" checked @click=${flip('checked')}></kq-check-box>
      <kq-share-button></kq-share-button>
      <kq-service-button></kq-service-button>
      <kq-phone-service-button></kq-phone-service-button>
      <span class="cart"><kq-cart-button></kq-cart-button><bubble-notice count="3"></bubble-notice></span>
      <span class="cart"><kq-cart-button></kq-cart-button><bubble-notice count="128"></bubble-notice></span>
      <kq-del-button></kq-del-button>
      <kq-close-button></kq-close-button>
    </div>
  `,
};
