import { textGlobal } from '../../framework/runtime/globals';
import { doOnekeyShare, type SharedPage } from '../../framework/runtime/phone/share';

/** Lets the user show others an issue of a draw. */
export function shareDraw(id: string, issue: string, page: Omit<SharedPage, 'url'>): Promise<void> {
  const query = `skuId=${encodeURIComponent(id)}&issue=${encodeURIComponent(issue)}`;
  return doOnekeyShare({ ...page, url: `${textGlobal('tryluck_sku_share_url')}?${query}` });
}
