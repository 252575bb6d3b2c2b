import { html } from 'lit';
import '../../domain/checkout/DefaultBottomRight';
import '../../domain/goods/AdListSkuCell';
import '../../domain/goods/GoodsAboutModule';
import '../../domain/goods/GoodsPrice';
import type { ShownGoods } from '../../domain/goods/readGoodsCard';
import '../../domain/goods/SkuPropInfoModule';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const cup: ShownGoods = {
  id: '3001101',
  name: '保温杯 316不锈钢真空',
  description: '早上的热茶，下班还是热的',
  picture: cityPicture('保温杯', 360, 360),
  price: '59.00',
  listPrice: '89.00',
  values: '',
  type: 0,
};

const cell = (goods: Partial<ShownGoods>) =>
  html`<ad-list-sku-cell .goods=${{ ...cup, ...goods }}></ad-list-sku-cell>`;

const properties = [
  ['材质', '316不锈钢'],
  ['适合', '冷水、热水、茶、咖啡、牛奶、果汁，还有妈妈煮的银耳汤'],
];

export const goods: Section = {
  title: '商品',
  content: html`
    <h3>ad-list-sku-cell</h3>
    <div class="card inside" style="display: grid; grid-template-columns: repeat(3, minmax(0, 1fr))">
      ${cell({})} ${cell({ name: '拿铁', listPrice: '', type: 4 })}
      ${cell({ price: '12999.00', listPrice: '13999.00', description: '', picture: '' })}
    </div>
    <h3>sku-prop-info-module</h3>
    <div class="card inside"><sku-prop-info-module .properties=${properties}></sku-prop-info-module></div>
    <h3>goods-price</h3>
    <div class="card inside">
      <goods-price price="59.00" listPrice="89.00" from></goods-price>
      <goods-price beans price="30" listPrice="89.00"></goods-price>
    </div>
    <h3>goods-about-module</h3>
    <goods-about-module .about=${{ properties, detailUrl: '', commentCount: 0 }}></goods-about-module>
    <h3>default-bottom-right</h3>
    <div class="card inside"><default-bottom-right .total=${1299900}>立即购买</default-bottom-right></div>
  `,
};
