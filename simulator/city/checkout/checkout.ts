/*
 * Answers what goods would cost and takes orders for them, delivered or fetched at a store.
 * Settling and ordering both go through settle, so an order is worked out anew from the current
 * prices, coupons and address instead of trusting the page's sums. An order is then compared with
 * what the page has shown, placed, and its coupon marked as used; closing the order gives the
 * coupon back. Amounts are in fen inside and become yuan only in the answer.
 */
import {
  addOfflineOrder,
  addOrder,
  offlineSettlement,
  type Settlement,
  settlement,
} from '../../../contract/checkout';
import { GoodsType } from '../../../contract/goods';
import type { ShopCoupon } from '../../../contract/shopCoupons';
import { WalletState } from '../../../contract/wallet';
import { fenOf } from '../../../framework/runtime/texts/money';
import { answerUser, type CityPart, type CityUser, Refusal } from '../answer';
import { type CityOrder, orderedGoods } from '../orders/CityOrder';
import { ordering } from '../orders/ordering';
import { stypeOf } from '../shop/goodsCard';
import { goodsPicture } from '../shop/goodsPicture';
import { codeGoods, TicketOrder } from '../tickets/TicketOrder';
import { couponName } from './couponPlans';
import { carriageOf, type Settled, settle, type UsableCoupon } from './settle';

/**
 * Orders with an address are passed on as this form too; what only they have is checked in their
 * own answer.
 */
type Form = NonNullable<typeof addOfflineOrder.parameters>;

/**
 * A Set keeps the order in which stores first appear, so the first store here is also the one that
 * bears the carriage of an order.
 */
const storesOf = ({ pieces }: Settled) => [...new Set(pieces.map(({ sku }) => sku.goods.store))];
/**
 * One store that is not for staff is enough to make this false. An empty list would count as staff
 * goods, but settle refuses it beforehand.
 */
const isForStaff = (settled: Settled) => storesOf(settled).every((store) => store.isForStaff);

/**
 * COUPON_ID carries the coupon's number, which is what settle looks for when the page sends its
 * choice back.
 */
const shopCoupon = ({ coupon }: UsableCoupon, isInForce: boolean): ShopCoupon => ({
  COUPON_ID: coupon.COUPON_NO,
  STATE: isInForce ? 1 : 0,
  NAME: couponName(coupon),
  COUPON_TYPE: coupon.COUPON_TYPE,
  LIMIT_TYPE: coupon.SCENE_TYPE,
  PRIVILEGE: coupon.PRIVILEGE,
  LIMIT_VALUE: coupon.SCENE_VALUE_NAME,
  TOP: coupon.TOP_PRICE,
  ...(coupon.STORE_LOGO && { STORE_LOGO: coupon.STORE_LOGO }),
  USE_START: coupon.USE_START,
  USE_END: coupon.DEADLINE,
});

/** Says what goods would cost, and takes orders for them. */
export const checkout: CityPart = (city) => {
  const { place } = ordering(city);

  // Pieces are grouped by store, whatever grouping the page has sent. Fees are divided by 100
  // here, so 28890 fen are shown as 288.9.
  const body = (settled: Settled): Settlement => ({
    STORE_SKU_LIST: storesOf(settled).map((store) => ({
      STORE_ID: store.id,
      STORE_NAME: store.name,
      STORE_LOGO: goodsPicture(city, store, 80),
      SKU_LIST: settled.pieces
        .filter(({ sku }) => sku.goods.store === store)
        .map(({ sku, quantity }) => ({
          SKU_ID: sku.id,
          SKU_NUM: quantity,
          STYPE: stypeOf(sku.goods),
          NAME: sku.goods.name,
          PIC: goodsPicture(city, sku.goods, 240),
          PROPS_NAME: sku.propsName,
          BUY_PRICE: sku.price / 100,
          LIST_PRICE: sku.listPrice / 100,
        })),
    })),
    ...(settled.address && { ADDR: settled.address }),
    COUNT_FEE: settled.goodsFee / 100,
    PAY_FEE: settled.fee / 100,
    POSTAL_FEE: settled.postage,
    COUPON_LIST: settled.coupons.map((one) => shopCoupon(one, one === settled.coupon)),
    IS_STAFF_PAY: isForStaff(settled) ? 1 : 0,
  });

  /** What the page has shown must still be true. */
  const check = ({ coupon, goodsFee }: Settled, { COUPON, TOTAL_PRICE }: Form) => {
    // settle leaves the coupon undefined when the chosen one is used, expired or does not serve
    // for the goods. A settlement passes over that, but an order must not silently cost more than
    // was shown.
    if (COUPON && COUPON !== 'none' && !coupon) throw new Refusal('ORDER10005', '优惠券已使用或已失效');
    // Both sides are compared in fen, so 295.9 becomes 29590. Coupon and carriage are not part of
    // this sum.
    if (fenOf(Number(TOTAL_PRICE)) !== goodsFee) throw new Refusal('ORDER10006', '价格有变动，请重新确认');
  };

  const order = (user: CityUser, settled: Settled, form: Form, onPaid?: (order: CityOrder) => void) => {
    const { pieces, coupon, address, postage } = settled;
    // Savings stand in the same order as the pieces, so they are matched by index; neither list
    // may be sorted or filtered before this.
    const goods = pieces.map(({ sku, quantity }, index) =>
      orderedGoods(sku, quantity, coupon?.saves[index] ?? 0),
    );
    // The carriage is for the whole order, so only the first store bears it; otherwise two stores
    // would pay it twice.
    const parts = storesOf(settled).map((store, index) => ({
      store,
      goods: goods.filter(({ sku }) => sku?.goods.store === store),
      carriage: index ? 0 : carriageOf(postage),
      memo: form.STORE_SKU_LIST.find(({ STORE_ID }) => STORE_ID === store.id)?.MEMO,
    }));
    // The address is copied, so that the order keeps its own when the user's is edited.
    const placed = place(
      user,
      {
        stype: address ? GoodsType.toAddress : GoodsType.offline,
        parts,
        isForStaff: isForStaff(settled),
        address: address && { ...address },
        onPaid,
        // Changes the coupon object in the user's wallet itself, so the next settlement offers it
        // again unless its deadline has passed.
        onClosed() {
          if (coupon) coupon.coupon.STATE = WalletState.usable;
        },
      },
      form.PAYMENT,
    );
    // Only after placing, so that a refused order leaves the coupon usable.
    if (coupon) coupon.coupon.STATE = WalletState.used;
    return placed;
  };

  /** Each piece gets a code, which the shop reads when it is fetched. */
  const giveCodes = (user: CityUser) => (paid: CityOrder) =>
    user.pickUps.push(
      ...paid.goods.map(
        (goods) => new TicketOrder(paid.id, goods.price, city.now(), goods.quantity, codeGoods(goods)),
      ),
    );

  return [
    answerUser(settlement, (choice, user) => body(settle(city, user, choice, false))),
    answerUser(offlineSettlement, (choice, user) => body(settle(city, user, choice, true))),

    answerUser(addOrder, (form, user) => {
      // Without a choice settle would take the best coupon; an order uses one only if the form
      // names it.
      const settled = settle(city, user, { ...form, COUPON: form.COUPON ?? 'none' }, false);
      check(settled, form);
      const { address, postage, pieces } = settled;
      // settle falls back on the default address, which will do for showing a price, but an order
      // needs one that was chosen. An unknown id is refused here as well.
      if (!address || !form.ADDR_ID) throw new Refusal('ORDER10007', '请选择收货地址');
      // If the page has shown CITY and the address now lies outside the city, the mode in force is
      // EXPRESS and the order is refused.
      if (form.CARRY_MODE && form.CARRY_MODE !== postage.find(({ STATE }) => STATE)?.CARRY_MODE)
        throw new Refusal('ORDER10006', '运费有变动，请重新确认');
      const placed = order(user, settled, form);
      // Comes after placing, so a refused order leaves the cart alone. A line goes as a whole,
      // even if fewer pieces were ordered than it held.
      if (form.CLEAN_CART) user.cart = user.cart.filter((one) => !pieces.some(({ sku }) => sku === one.sku));
      return placed;
    }),
    answerUser(addOfflineOrder, (form, user) => {
      const settled = settle(city, user, { ...form, COUPON: form.COUPON ?? 'none' }, true);
      check(settled, form);
      // Codes are handed over as what to do once paid, so an unpaid order has none.
      return order(user, settled, form, giveCodes(user));
    }),
  ];
};
