import { offlineSettlement, settlement } from '../contract/checkout';
import type { CityServer } from '../simulator/city/CityServer';
import { checkout } from '../simulator/city/checkout/checkout';
import { wang } from '../simulator/city/Residents';

/** What the page before leaves for the checkout: goods by the beginning of their name, one piece of each. */
export function settledGoods(city: CityServer, names: string[], user = wang): Record<string, string> {
  const skus = names.map((begin) => city.shop.goods.find(({ name }) => name.startsWith(begin))!.skus[0]!);
  const STORE_SKU_LIST = [...new Set(skus.map(({ goods }) => goods.store))].map((store) => ({
    STORE_ID: store.id,
    SKU_LIST: skus.filter(({ goods }) => goods.store === store).map(({ id }) => ({ SKU_ID: id, SKU_NUM: 1 })),
  }));
  const call = skus[0]!.goods.store.isOffline ? offlineSettlement : settlement;
  const { reply } = checkout(city).find(({ path }) => path === call.path)!;
  const asker = { sessionId: '', user: city.residents.withPhone(user.phone), query: new URLSearchParams() };
  const BODY = reply({ STORE_SKU_LIST }, asker);
  return { temporderji111dkjaf: JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY }) };
}
