import { html } from 'lit';
import '../../framework/widgets/buttons/BubbleNotice';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/buttons/KQBackArrow';
import '../../framework/widgets/buttons/KQCartButton';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/KQCloseButton';
import '../../framework/widgets/buttons/KQDelButton';
import '../../framework/widgets/buttons/KQDownArrowButton';
import '../../framework/widgets/buttons/KQEyeButton';
import '../../framework/widgets/buttons/KQFavouriteButton';
import '../../framework/widgets/buttons/KQPhoneServiceButton';
import '../../framework/widgets/buttons/KQRightArrowButton';
import '../../framework/widgets/buttons/KQServiceButton';
import '../../framework/widgets/buttons/KQShareButton';
import '../../framework/widgets/buttons/KQStarButton';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/buttons/XTapFlowPanel';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const flip = (key: 'on' | 'checked') => (event: Event) => {
  const button = event.currentTarget as unknown as Record<typeof key, boolean>;
  button[key] = !button[key];
};

const signs = {
  'kq-star-button': html`
    <kq-star-button @click=${flip('on')}></kq-star-button>
    <kq-star-button on @click=${flip('on')}></kq-star-button>
  `,
  'kq-favourite-button': html`
    <kq-favourite-button @click=${flip('on')}></kq-favourite-button>
    <kq-favourite-button on @click=${flip('on')}></kq-favourite-button>
  `,
  'kq-check-box': html`
    <kq-check-box label="全选" @click=${flip('checked')}></kq-check-box>
    <kq-check-box label="全选" checked @click=${flip('checked')}></kq-check-box>
  `,
  'kq-back-arrow': html`<kq-back-arrow></kq-back-arrow>`,
  'kq-close-button': html`<kq-close-button></kq-close-button>`,
  'kq-del-button': html`<kq-del-button></kq-del-button>`,
  'kq-cart-button, bubble-notice': html`
    <span class="cart"><kq-cart-button></kq-cart-button><bubble-notice count="3"></bubble-notice></span>
    <span class="cart"><kq-cart-button></kq-cart-button><bubble-notice count="28"></bubble-notice></span>
  `,
  'kq-share-button': html`<kq-share-button></kq-share-button>`,
  'kq-service-button': html`<kq-service-button></kq-service-button>`,
  'kq-phone-service-button': html`<kq-phone-service-button></kq-phone-service-button>`,
  'kq-right-arrow-button': html`<kq-right-arrow-button></kq-right-arrow-button>`,
  'kq-down-arrow-button': html`<kq-down-arrow-button></kq-down-arrow-button>`,
  'kq-eye-button': html`<kq-eye-button></kq-eye-button>`,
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
        gap: calc(10 * var(--px)) calc(20 * var(--px));
      }
      .signs {
        display: grid;
        grid-template-columns: repeat(3, 1fr);
        gap: calc(20 * var(--px)) 0;
        text-align: center;
      }
      .states {
        display: flex;
        align-items: center;
        justify-content: center;
        height: calc(80 * var(--px));
        color: var(--text);
      }
      .cart {
        position: relative;
      }
    </style>
    <h3>x-tap-button</h3>
    <div class="card inside stack">
      <x-tap-button>确认支付</x-tap-button>
      <x-tap-button busy>正在提交</x-tap-button>
      <x-tap-button disabled>库存不足</x-tap-button>
      <x-tap-button kind="strong">删除</x-tap-button>
      <x-tap-button kind="outline">查看订单</x-tap-button>
      <x-tap-button kind="plain">返回首页</x-tap-button>
      <x-tap-button kind="text">暂不绑定</x-tap-button>
    </div>
    <h3>x-tap-button small</h3>
    <div class="card inside line">
      <x-tap-button small>付款</x-tap-button>
      <x-tap-button small busy>付款</x-tap-button>
      <x-tap-button small kind="strong">删除</x-tap-button>
      <x-tap-button small kind="outline">确认收货</x-tap-button>
      <x-tap-button small kind="plain">查看物流</x-tap-button>
      <x-tap-button small kind="plain" disabled>已评价</x-tap-button>
      <x-tap-button small kind="text">申请退款</x-tap-button>
    </div>
    <h3>x-tap-flow-panel</h3>
    <div class="card">
      <x-tap-flow-panel>
        <div class="inside line">
          <cache-image src=${cityPicture('湖', 88, 88)} style="width: calc(88 * var(--px)); height: calc(88 * var(--px))"></cache-image>
          <div><b>湖畔手作</b><br /><span class="third">整块都可以点</span></div>
        </div>
      </x-tap-flow-panel>
    </div>
    <h3>kq-…-button</h3>
    <div class="card inside signs">
      ${Object.entries(signs).map(([tag, states]) => html`<div class="third"><div class="states">${states}</div>${tag}</div>`)}
    </div>
  `,
};
