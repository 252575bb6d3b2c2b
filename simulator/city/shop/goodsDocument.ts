import { yuanText } from '../../../framework/runtime/texts/money';
import { escapeText } from '../../../tools/escapeText';
import type { City } from '../answer';
import { picture } from '../picture';
import { goodsPicture } from './goodsPicture';
import type { ShopGoods } from './Shop';

/** What a store has written of its goods, as stores do: in boxes, with sizes for a screen 750 pixels wide. */
export function goodsDocument(city: City, goods: ShopGoods): string {
  const image = (view: string) =>
    `<p><img src="${goodsPicture(city, goods, 750, view)}" style="width: 710px; height: 710px"></p>`;
  const rows = goods.skus.map(
    ({ propsName, price }) => `<tr><td>${propsName || '统一规格'}</td><td>${yuanText(price)}元</td></tr>`,
  );
  return `<div style="width: 710px; padding: 20px; text-align: center">
<p><span style="font-size: 24px; color: #c0392b"><b>${escapeText(goods.description)}</b></span></p>
${image(' 正面')}
<p><img src="${picture(city, '发', 60, 60)}" style="height: 20px"> <span style="font-size: 14px">${escapeText(goods.name)}，由${goods.store.name}直接发货。<br>收到后七天内可以退换。</span></p>
${image(' 使用')}
<table width="710" style="font-size: 14px"><tr><th width="500">规格</th><th width="210">价格</th></tr>${rows.join('')}</table>
</div>`;
}
