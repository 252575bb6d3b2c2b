import { html, nothing } from 'lit';
import { couponPlans, getCoupon, type ShopCoupon } from '../../contract/shopCoupons';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { findIn } from '../../framework/server/findIn';
import { post } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';
import '../../framework/widgets/buttons/XTapButton';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import '../../framework/widgets/lists/TitleDivideLine';
import { recommendGoods } from '../goods/recommendGoods';
import { appPlaces } from '../places/appPlaces';
import './CouponCell';
import { couponGoods, couponStore } from './openCouponGet';
import { readShopCoupon } from './readShopCoupon';

/** A coupon that can be collected, and what it is collected by. */
const readOffer = (sent: Sent<ShopCoupon>) => ({ coupon: readShopCoupon(sent), plan: text(sent.PLAN_ID) });
type Offer = ReturnType<typeof readOffer>;

interface Asked {
  SPU_ID?: string;
  STORE_ID?: string;
}

async function loadOffers(asked: Asked): Promise<{ forGoods: Offer[]; all: Offer[] } | undefined | null> {
  const plans = await post(couponPlans, asked);
  if (!plans) return undefined;
  const offers = { forGoods: list(plans.GOODS_LIST).map(readOffer), all: list(plans.LIST).map(readOffer) };
  return offers.forGoods.length + offers.all.length ? offers : null;
}

/** Starts the page where users collect coupons: those for the goods that they come from, and all that are offered. */
export function startCouponGetPage(): void {
  // A page from outside names the goods in the address.
  const goodsId = new URLSearchParams(location.search).get('spuid');
  const SPU_ID = goodsId || couponGoods.takeOpenedFor();
  const STORE_ID = goodsId ? undefined : couponStore.takeOpenedFor();
  const asked: Asked = { ...(SPU_ID && { SPU_ID }), ...(STORE_ID && { STORE_ID }) };
  setTitle('领取优惠券');

  /** They stay in their place until the list is loaded anew. */
  const collected = new Set<string>();
  const collect = async (plan: string) => {
    // What the user has got is no longer offered.
    const findOut = () =>
      findIn(
        couponPlans,
        asked,
        ({ GOODS_LIST, LIST }) =>
          ![...list(GOODS_LIST), ...list(LIST)].some(({ PLAN_ID }) => text(PLAN_ID) === plan) && {},
      );
    if (await post(getCoupon, { PLAN_ID: plan }, { findOut })) {
      collected.add(plan);
      page.list.redrawRows();
      toast('领取成功');
    } else page.list.refreshAllPages();
  };

  const row = ({ coupon, plan }: Offer) => html`<coupon-cell .coupon=${coupon}>
    <x-tap-button
      small
      kind="outline"
      ?disabled=${!plan || collected.has(plan)}
      .act=${() => collect(plan)}
    >${collected.has(plan) ? '已领取' : '领取'}</x-tap-button>
  </coupon-cell>`;
  const section = (title: string, offers: Offer[]) =>
    offers.length ? html`<title-divide-line>${title}</title-divide-line>${offers.map(row)}` : nothing;

  const page = startDetailPage({
    load() {
      collected.clear();
      return loadOffers(asked);
    },
    show: ({ forGoods, all }) => html`
      ${section('本品可用优惠券', forGoods)} ${section('所有优惠券', all)}
    `,
    empty: '现在没有可以领取的优惠券',
    recommended: recommendGoods('优惠推荐'),
    places: appPlaces,
  });
}
