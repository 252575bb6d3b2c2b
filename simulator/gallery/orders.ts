import { html } from 'lit';
import '../../domain/checkout/HasDefaultAddrInfoDisplay';
import '../../domain/checkout/NoDefaultAddrInfoDisplay';
import '../../domain/goods/PreorderSkuModule';
import '../../domain/meals/BookCell';
import { readOrder } from '../../domain/orders/Order';
import '../../domain/orders/OrderListOrderModule';
import '../../domain/orders/OrderStateModule';
import '../../framework/widgets/buttons/XTapButton';
import '../../domain/checkout/StoreListModule';
import { truckIcon } from '../../framework/widgets/icons/icons';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const address = {
  receiver: '林小满',
  phone: '138****1234',
  address: '云州省泓岭市东湖区湖滨街道望湖社区春晓路128弄锦绣花园二期16幢3单元1802室，请放快递柜',
  isDefault: true,
};

const draw = readOrder({
  ORDER_ID: '1',
  ORDER_TYPE: 3,
  ORDER_STATE: 1,
  PAY_MODE: 2,
  PAY_FEE: 3,
  ORDER_TRIES: 3,
  TRY_LUCK_SKU: {
    SKU_NAME: '手工烧制青瓷茶杯四件套礼盒装',
    SKU_PIC: cityPicture('茶杯', 320, 320),
    ISSUE: '12',
    PAY_PRICE: { 1: 100, 2: 1 },
  },
});

export const orders: Section = {
  title: '订单',
  content: html`
    <h3>no-default-addr-info-display</h3>
    <div class="card"><no-default-addr-info-display></no-default-addr-info-display></div>
    <h3>has-default-addr-info-display</h3>
    <div class="card"><has-default-addr-info-display .address=${address}></has-default-addr-info-display></div>
    <h3>store-list-module, preorder-sku-module</h3>
    <div class="card">
      <store-list-module name="湖畔手作" logo=${cityPicture('湖', 88, 88)}>
        <span slot="end" style="color: var(--dark-blue)">卖家已发货</span>
        <preorder-sku-module
          picture=${cityPicture('茶杯', 320, 320)}
          name="手工烧制青瓷茶杯四件套礼盒装"
          count="2"
          kind="天青色 四件套"
          price="￥59.00"
          listPrice="￥99.00"
        ></preorder-sku-module>
        <preorder-sku-module picture="null" name="竹编杯垫" count="1" kind="圆形" price="120试豆"></preorder-sku-module>
      </store-list-module>
    </div>
    <h3>order-state-module</h3>
    <div class="card">
      <order-state-module .state=${{ icon: truckIcon, title: '卖家已发货', hint: '还剩6天自动确认' }}></order-state-module>
    </div>
    <h3>order-list-order-module, try-luck-sku-module</h3>
    <div class="card"><order-list-order-module .order=${draw}></order-list-order-module></div>
    <h3>book-cell</h3>
    <div class="card">
      <book-cell name="工作午餐" price="8"><x-tap-button small>订餐</x-tap-button></book-cell>
    </div>
    <div class="card">
      <book-cell day="6月5日周三" place="客运中心食堂" name="工作午餐 × 1" price="8">已完成</book-cell>
    </div>
  `,
};
