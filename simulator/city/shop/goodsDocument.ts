import { yuanText } from '../../../framework/runtime/texts/money';
import { escapeText } from '../../../tools/escapeText';
import type { City } from '../answer';
import { goodsPicture } from './goodsPicture';
import type { ShopGoods } from './Shop';

/** What a store has written of its goods, as stores do: with sizes for a wide screen, and a table. */
export function goodsDocument(city: City, goods: ShopGoods): string {
  const image = (view: string) =>
    `<p><img src="${goodsPicture(city, goods, 750, view)}" style="width: 100%"></p>`;
  const rows = goods.skus.map(
    ({ propsName, price }) => `<tr><td>${propsName || '统一规格'}</td><td>${yuanText(price)}元</td></tr>`,
  );
  return `<div style="text-align: center">
<p><span style="font-size: 24px; color: #c0392b"><b>${escapeText(goods.description)}</b></span></p>
${image(' 正面')}
<p><span style="font-size: 14px">${escapeText(goods.name)}，由${goods.store.name}直接发货。<br>收到后七天内可以退换。</span></p>
${image(' 使用')}
<table style="width: 100%; font-size: 14px"><tr><th>规格</th><th>价格</th></tr>${rows.join('')}</table>
</div>`;
}
