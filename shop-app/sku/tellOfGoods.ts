import { GoodsType } from '../../contract/goods';
import { ExtractedSkuPlace, SKUPlace } from '../../domain/places/shopPlaces';
import { moduleTokenToUrl } from '../../framework/page/moduleLoader';
import { textGlobal } from '../../framework/runtime/globals';
import { openServiceActivitySendProduct } from '../../framework/runtime/phone/customerService';
import { doOnekeyShare } from '../../framework/runtime/phone/share';
import { priceText } from '../../framework/runtime/texts/money';
import type { Goods } from './Goods';

/** What the page was opened for. */
interface Opened {
  id: string;
  values: string;
  isOffline: boolean;
}

/** Lets the user share the goods. */
export function shareGoods(
  { name, description, pictures: [picture = ''] }: Goods,
  { id, values, isOffline }: Opened,
): Promise<void> {
  const query = { spuid: id, prop: values, ...(isOffline && { stype: GoodsType.offline }) };
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  const url = `${textGlobal('sku_share_url')}?${pairs.join('&')}`;
  return doOnekeyShare({ title: name, text: description || name, picture, url });
}

/** Opens the chat with the goods to talk about. */
export function showToService(
  { name, description, price, pictures: [picture = ''] }: Goods,
  { id, isOffline }: Opened,
): void {
  const place = isOffline ? ExtractedSkuPlace : SKUPlace;
  const url = moduleTokenToUrl(`${place.module}&spuid=${encodeURIComponent(id)}`, place)!;
  openServiceActivitySendProduct(
    { title: document.title, url },
    { title: name, desc: description, note: price >= 0 ? priceText(price) : '', picture, url },
  );
}
