/*
 * Plays out shopping in a simulated city through the contract calls: settling, ordering, paying,
 * collecting coupons, and keeping a cart and addresses. Each test opens its own city, finds goods
 * by the beginning of their name, and sends what it found on to settlement or an order. An order
 * has to repeat the price of the goods, so the sums written here follow from the prices in the
 * shop, the coupon plans and the postage rules; a change to one of those has to be followed here.
 */
import { expect, test } from 'vitest';
import { addAddress, addressList, deleteAddress, updateAddress } from '../../../contract/addresses';
import { addToCart, cartList, cartQuantity, clearInvalidInCart, editCart } from '../../../contract/cart';
import { addOfflineOrder, addOrder, settlement } from '../../../contract/checkout';
import { goodsDetail, recommendedGoods, staffStoreList } from '../../../contract/goods';
import { couponPlans, getCoupon } from '../../../contract/shopCoupons';
import { voucherCodes } from '../../../contract/wallet';
import { holders } from '../cards/holders';
import { virtualCards } from '../cards/virtualCards';
import { openCity } from '../openCity';
import { goods } from '../shop/goods';
import { staffShop } from '../shop/staffShop';
import { vouchers } from '../tickets/vouchers';
import { addresses } from './addresses';
import { cart } from './cart';
import { checkout } from './checkout';
import { shopCoupons } from './shopCoupons';

const { rider, newcomer, driver } = holders;
/**
 * Asks for up to a hundred entries on one page, so that a search by name need not turn pages.
 */
const all = { PAGE_INDEX: 1, PAGE_CAPACITY: 100 };
/**
 * The area code decides the postage: 980200 does not begin with 9801 but does begin with 98, so
 * parcels go by EXPRESS for 8 yuan.
 */
const home = {
  NAME: '陈立',
  PHONE: newcomer.phone,
  AREA_CODE: '980200',
  AREA: '青澜省白浦市港城区',
  DETAIL_ADDR: '码头路1号',
  IS_DEFAULT: '0',
} as const;

function openCheckoutCity() {
  const city = openCity([virtualCards, addresses, cart, checkout, goods, shopCoupons, staffShop, vouchers]);
  const { ask } = city;
  // Asks again on each call, so that a test can compare the stock before and after an order.
  const stock = (SPU_ID: string) => ask(newcomer, goodsDetail, { SPU_ID }).STOCK;
  /** Goods by the beginning of their name, as an order takes them. */
  const pick = (begin: string, SKU_NUM: number) => {
    // Goods of the staff shop are asked for separately and joined to the recommended ones, so that
    // one search finds both kinds.
    const staff = ask(newcomer, staffStoreList, all).LIST.flatMap(({ SKUS }) => SKUS);
    const shown = [...ask(newcomer, recommendedGoods, all).LIST, ...staff];
    const { SPU_ID, PROPERTIES } = shown.find(({ NAME }) => NAME.startsWith(begin))!;
    const { SKU_MAP, STORE_ID = '' } = ask(newcomer, goodsDetail, { SPU_ID });
    // The listing names its variant by PROPERTIES, and the detail's map turns that into the id
    // which carts and orders need.
    const SKU_ID = SKU_MAP[PROPERTIES]!.skuid;
    return { SPU_ID, SKU_ID, store: { STORE_ID, SKU_LIST: [{ SKU_ID, SKU_NUM }] } };
  };
  return { ...city, stock, pick };
}

test('a family buys from two stores: exact to the fen, with one coupon, and the pieces are gone', () => {
  const { ask, pick, stock, pay, wait } = openCheckoutCity();
  const [tea, lamp, pot] = [pick('绿茶', 1), pick('台灯', 1), pick('砂锅', 1)];
  const STORE_SKU_LIST = [tea, lamp, pot].map(({ store }) => store);
  const { ADDR_ID } = ask(newcomer, addAddress, home);
  ask(newcomer, getCoupon, { PLAN_ID: 'P1' });
  ask(newcomer, getCoupon, { PLAN_ID: 'P3' });

  // Neither coupon nor address is chosen, so the best coupon and the only address are taken,
  // though that one is not marked as default. The goods cost 88 + 128 + 79.9 = 295.9; with 8 for
  // postage and 15 off, 288.9 is left to pay.
  const shown = ask(newcomer, settlement, { STORE_SKU_LIST });
  const [best, other] = shown.COUPON_LIST;
  expect(shown).toMatchObject({ COUNT_FEE: 295.9, PAY_FEE: 288.9, ADDR: { ADDR_ID } });
  expect(best).toMatchObject({ NAME: '满100减15元', STATE: 1 });
  // The other coupon takes 8.8 off: 295.9 + 8 - 8.8 = 295.1.
  expect(ask(newcomer, settlement, { STORE_SKU_LIST, COUPON: other!.COUPON_ID }).PAY_FEE).toBe(295.1);
  // 'none' declines coupons, unlike leaving COUPON out, which takes the best: 295.9 + 8 = 303.9.
  expect(ask(newcomer, settlement, { STORE_SKU_LIST, COUPON: 'none' }).PAY_FEE).toBe(303.9);

  const before = stock(pot.SPU_ID)!;
  // TOTAL_PRICE is the price of the goods alone, before coupon and postage, and not the 288.9 to
  // be paid.
  const form = {
    ADDR_ID,
    STORE_SKU_LIST,
    PAYMENT: 'ALIPAY',
    COUPON: best!.COUPON_ID,
    TOTAL_PRICE: 295.9,
  } as const;
  // The price is checked before anything is placed, so this refusal leaves the coupon usable for
  // the order that follows.
  expect(() => ask(newcomer, addOrder, { ...form, TOTAL_PRICE: 1 })).toThrow('价格有变动');
  const { PAYMENT_STR } = ask(newcomer, addOrder, form);
  expect(new URLSearchParams(PAYMENT_STR).get('biz_content')).toContain('"288.90"');
  expect(stock(pot.SPU_ID)).toBe(before - 1);
  // The first order has used the coupon, so settling no longer finds it and the same form is
  // refused, although the price still holds.
  expect(() => ask(newcomer, addOrder, form)).toThrow('优惠券已使用');

  // Nobody pays: half an hour later everything is as it was.
  wait(31 * 60);
  // A payment that comes after the order has closed must not take the goods again.
  pay(PAYMENT_STR);
  expect(stock(pot.SPU_ID)).toBe(before);
  // Closing has made the coupon usable again, so both are on offer as at the beginning.
  expect(ask(newcomer, settlement, { STORE_SKU_LIST }).COUPON_LIST).toHaveLength(2);
});

test('each coupon is collected once', () => {
  const { ask } = openCheckoutCity();
  const offered = () => ask(newcomer, couponPlans, {}).LIST.map(({ PLAN_ID }) => PLAN_ID);
  expect(offered()).toContain('P1');
  ask(newcomer, getCoupon, { PLAN_ID: 'P1' });
  expect(offered()).not.toContain('P1');
  expect(() => ask(newcomer, getCoupon, { PLAN_ID: 'P1' })).toThrow('已经领取');
});

test('nobody buys more than there is, or than they may', () => {
  const { ask, pick } = openCheckoutCity();
  // Returns a function, because toThrow has to make the call itself to catch the refusal.
  const buy = (begin: string, count: number) => () =>
    ask(newcomer, settlement, { STORE_SKU_LIST: [pick(begin, count).store] });
  expect(buy('葡萄', 4)).toThrow('库存不足');
  expect(buy('台灯', 3)).toThrow('限购2件');
  expect(buy('葡萄', 0.5)).toThrow('请选择数量');
  const { ADDR_ID } = ask(newcomer, addAddress, home);
  const STORE_SKU_LIST = [pick('台灯', 2).store];
  // Two lamps at 128 make 256. Nobody pays for them here, yet they already count towards the
  // limit, so that a single one more is refused below.
  ask(newcomer, addOrder, { ADDR_ID, STORE_SKU_LIST, PAYMENT: 'WXPAY', TOTAL_PRICE: 256 });
  expect(buy('台灯', 1)).toThrow('限购2件');
});

test('the staff card pays for the goods of the staff, and for nothing else', () => {
  const { ask, pick, userOf } = openCheckoutCity();
  // This area code begins with 9801, so the city's own delivery applies: 5 yuan for goods under
  // 49.
  const { ADDR_ID } = ask(driver, addAddress, { ...home, AREA_CODE: '980103' });
  const card = userOf(driver).cards[1]!;
  const order = (begin: string, TOTAL_PRICE: number) =>
    ask(driver, addOrder, {
      ADDR_ID,
      STORE_SKU_LIST: [pick(begin, 1).store],
      PAYMENT: 'STAFFCARD',
      TOTAL_PRICE,
    });
  // The card is moved before its balance is read, so that the difference checked below comes from
  // the order alone.
  card.move({ orderNo: '1', type: 2, time: new Date(), amount: 500_00 });
  const before = card.balance;
  order('牛奶', 42);
  // The milk costs 42 and its delivery 5, which makes 47 yuan, or 47_00 fen on the card.
  expect(card.balance).toBe(before - 47_00);
  // The price given is the right one, so it is the card that is refused and not the sum.
  expect(() => order('砂锅', 79.9)).toThrow('员工卡无法使用');
});

test('goods that are fetched come as codes, which the shop takes once', () => {
  const { ask, pick, pay, scan } = openCheckoutCity();
  const STORE_SKU_LIST = [pick('拿铁', 2).store];
  const order = ask(newcomer, addOfflineOrder, { STORE_SKU_LIST, PAYMENT: 'ALIPAY', TOTAL_PRICE: 36 });
  const codes = () => ask(newcomer, voucherCodes, { ORDER_NO: order.ORDER_ID }).LIST;
  // There are no codes before the order is paid.
  expect(codes).toThrow('没有找到');
  pay(order.PAYMENT_STR);
  // One line of goods with a quantity of two gives two codes, so that they can be fetched one at a
  // time.
  expect(codes()).toMatchObject([{ STATE: 1 }, { STATE: 1 }]);
  const { QRCODE_CNO } = codes()[0]!;
  expect([scan(QRCODE_CNO), scan(QRCODE_CNO)]).toEqual(['请取货', '此码已使用']);
});

test('the cart adds up, keeps to the limits, and loses what was withdrawn or ordered', () => {
  const { ask, pick } = openCheckoutCity();
  const { SPU_ID, SKU_ID, store } = pick('台灯', 1);
  const line = () =>
    ask(rider, cartList, {})
      .LIST.flatMap(({ SKU_LIST }) => SKU_LIST)
      .find((one) => one.SKU_ID === SKU_ID);
  // The rider's cart already holds one lamp, so adding another makes two, which is the limit.
  expect(line()!.NUM).toBe(1);
  ask(rider, addToCart, { STORE_ID: store.STORE_ID, SPU_ID, SKU_ID, SKU_NUM: 1 });
  expect(() => ask(rider, editCart, { SKU_LIST: [{ SKU_ID, SKU_NUM: 3 }] })).toThrow('限购2件');
  // The refused edit has changed nothing.
  expect(line()!.NUM).toBe(2);

  const count = ask(rider, cartQuantity, {}).SKU_NUM;
  ask(rider, clearInvalidInCart, {});
  // Clearing takes nothing out that the quantity had counted.
  expect(ask(rider, cartQuantity, {}).SKU_NUM).toBe(count);
  const { ADDR_ID } = ask(rider, addressList, {}).LIST[0]!;
  const STORE_SKU_LIST = [{ ...store, SKU_LIST: [{ SKU_ID, SKU_NUM: 2 }] }];
  const form = { ADDR_ID, STORE_SKU_LIST, PAYMENT: 'WXPAY', TOTAL_PRICE: 256 } as const;
  // CLEAN_CART takes the ordered goods out of the cart.
  ask(rider, addOrder, { ...form, CLEAN_CART: 1 });
  expect(line()).toBeUndefined();
});

test('one address at most is the default, and a deleted one is not sent to', () => {
  const { ask } = openCheckoutCity();
  const { ADDR_ID } = ask(rider, addAddress, home);
  ask(rider, updateAddress, { ...home, ADDR_ID, IS_DEFAULT: '1' });
  const list = () => ask(rider, addressList, {}).LIST;
  // The address made default moves to the front, and the one that was default before gives way.
  expect(list().map(({ IS_DEFAULT }) => IS_DEFAULT)).toEqual([1, 0, 0]);
  expect(list()[0]).toMatchObject({ ADDR_ID, AREA_NAME: home.AREA, ADDR_DETAIL: home.DETAIL_ADDR });
  ask(rider, deleteAddress, { ADDR_ID });
  expect(list()).toHaveLength(2);
  expect(() => ask(rider, updateAddress, { ...home, ADDR_ID })).toThrow('地址不存在');
});
