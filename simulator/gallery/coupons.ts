import { html } from 'lit';
import '../../domain/coupons/CouponCell';
import '../../domain/coupons/CouponChooseCell';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/ToggleList';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

export const coupons: Section = {
  title: '优惠券',
  content: html`
    <style>
      coupon-choose-cell {
        margin: calc(20 * var(--px)) calc(30 * var(--px));
      }
      coupon-cell x-tap-button {
        margin-right: calc(20 * var(--px));
      }
    </style>
    <h3>coupon-cell</h3>
    <div class="card">
      <coupon-cell
        value="10"
        condition="满100使用"
        name="全场满100元减10元"
        validity="有效期：2024.06.01-2024.06.30"
      ></coupon-cell>
    </div>
    <div class="card">
      <coupon-cell scope="store" value="8.5" discount logo=${cityPicture('湖', 80, 80)} name="湖畔手作青瓷茶具专享八五折优惠券">
        <x-tap-button small kind="outline">领取</x-tap-button>
      </coupon-cell>
    </div>
    <h3>coupon-choose-cell</h3>
    <toggle-list label="优惠券">
      <coupon-choose-cell .value=${'5'} selected>
        <coupon-cell scope="goods" value="1288.50" condition="券后价" name="云卡充值立减5元"></coupon-cell>
      </coupon-choose-cell>
      <coupon-choose-cell></coupon-choose-cell>
    </toggle-list>
  `,
};
