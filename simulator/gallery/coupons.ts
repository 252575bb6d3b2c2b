import { html } from 'lit';
import type { Coupon } from '../../domain/coupons/Coupon';
import '../../domain/coupons/CouponCell';
import '../../domain/coupons/CouponChooseCell';
import '../../domain/tickets/TicketCode';
import '../../domain/tickets/TicketUsage';
import type { Voucher } from '../../domain/wallet/Voucher';
import '../../domain/wallet/VoucherModule';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/ToggleList';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const forShop: Coupon = {
  value: '10',
  condition: '满100使用',
  name: '全场满100元减10元',
  validity: '2024.06.01-2024.06.30',
};
const forStore: Coupon = {
  scope: 'store',
  value: '8.5',
  isDiscount: true,
  logo: cityPicture('湖', 80, 80),
  name: '湖畔手作青瓷茶具专享八五折优惠券',
};
const recharge: Coupon = { scope: 'goods', value: '1288.50', condition: '券后价', name: '云卡充值立减5元' };

const voucher: Voucher = {
  name: '公交电子票',
  kind: '2元',
  picture: cityPicture('公交', 300, 200),
  terms: ['有效期：2024.06.01-2024.08.30'],
  spent: '',
};

export const coupons: Section = {
  title: '卡券',
  content: html`
    <style>
      coupon-choose-cell {
        margin: calc(20 * var(--px)) calc(30 * var(--px));
      }
    </style>
    <h3>coupon-cell</h3>
    <div class="card"><coupon-cell .coupon=${forShop}></coupon-cell></div>
    <div class="card">
      <coupon-cell .coupon=${forStore}><x-tap-button small kind="outline">领取</x-tap-button></coupon-cell>
    </div>
    <div class="card"><coupon-cell .coupon=${{ ...forShop, spent: '已使用' }}></coupon-cell></div>
    <h3>coupon-choose-cell</h3>
    <toggle-list label="优惠券">
      <coupon-choose-cell .value=${'5'} selected>
        <coupon-cell .coupon=${recharge}></coupon-cell>
      </coupon-choose-cell>
      <coupon-choose-cell></coupon-choose-cell>
    </toggle-list>
    <h3>voucher-module</h3>
    <div class="card"><voucher-module .voucher=${{ ...voucher, count: '3张' }}></voucher-module></div>
    <div class="card"><voucher-module .voucher=${{ ...voucher, spent: '已失效' }}></voucher-module></div>
    <h3>ticket-code</h3>
    <div class="card"><ticket-code code="HLP0123456789" number="822404298853"></ticket-code></div>
    <h3>ticket-usage</h3>
    <div class="card">
      <ticket-usage markup="<p>上车时对准扫码机，<b>一票一人</b>。</p><p>购买后90天内有效。</p>"></ticket-usage>
    </div>
  `,
};
