import { goToPlace, loadModule } from '../../framework/page/moduleLoader';
import { openGoods } from '../goods/openGoods';
import { openStaffStore } from '../goods/openStaffStore';
import { SmartCardPlace } from '../places/cardPlaces';
import { TrialOptimumPlace } from '../places/trialPlaces';
import type { WalletCoupon } from './WalletCoupon';

/** Goods that no page of the shop sells, and where they are bought. */
const services: Record<string, () => void> = {
  online_recharge: () => goToPlace(SmartCardPlace),
  staff_recharge: () => goToPlace(SmartCardPlace),
  spuid_brtticket: () => loadModule('module=bus-app&page=toPay&_rv=true'),
};

/** Opens the goods that a coupon serves for. */
const openCouponUse = (goodsId: string): void => (services[goodsId] ?? (() => openGoods(goodsId)))();

/** What leads to where the coupon serves; undefined when nothing does. */
export function useOfCoupon({ scope, spent, goodsId, storeId }: WalletCoupon): (() => void) | undefined {
  if (spent) return undefined;
  if (scope === 'shop') return () => goToPlace(TrialOptimumPlace);
  if (scope === 'goods') return goodsId ? () => openCouponUse(goodsId) : undefined;
  return storeId ? () => openStaffStore(storeId) : undefined;
}
