import { OrderState } from '../../../contract/orders';
import { type CityUser, Refusal } from '../answer';
import type { Pieces } from '../shop/Shop';
import { sum } from '../sum';

const count = (pieces: { quantity: number }[]) => sum(pieces.map(({ quantity }) => quantity));

/** Refuses more than there is, and more than one user may buy, earlier orders included. */
export function checkQuantities({ orders }: CityUser, pieces: Pieces[]): void {
  const bought = orders.filter(({ state }) => state !== OrderState.closed).flatMap(({ goods }) => goods);
  for (const { sku, quantity } of pieces) {
    const { id, name, quota, isWithdrawn } = sku.goods;
    if (isWithdrawn) throw new Refusal('SHP100009', `${name}已下架`);
    if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('SHP100010', '请选择数量');
    if (count(pieces.filter((one) => one.sku === sku)) > sku.stock)
      throw new Refusal('SHP100011', `${name}库存不足`);
    const all = count([
      ...pieces.filter((one) => one.sku.goods.id === id),
      ...bought.filter(({ spuId }) => spuId === id),
    ]);
    if (quota && all > quota) throw new Refusal('SHP100012', `${name}限购${quota}件`);
  }
}
