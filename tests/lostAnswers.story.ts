import { addAddress, addressList, deleteAddress } from '../contract/addresses';
import { applyForCard, reportLoss } from '../contract/applications';
import { addToCart, cartQuantity, clearInvalidInCart, deleteFromCart, editCart } from '../contract/cart';
import { addComments } from '../contract/comments';
import { closeOrder, deleteOrder, receiveOrder } from '../contract/orders';
import { applyForRefund, modifyRefund, returnGoods } from '../contract/refunds';
import { getCoupon } from '../contract/shopCoupons';
import type { CityServer } from '../simulator/city/CityServer';
import { wang } from '../simulator/city/Residents';
import { deeds } from './deeds';
import { button, choose, expect, field, type StoryPhone, test } from './story';

// The city does what it is asked, and its answer gets lost on the way.

const answer = (phone: StoryPhone, name: string) =>
  phone.screen.getByRole('button', { name, exact: true }).tap();
const userOf = ({ residents }: CityServer) => residents.withPhone(wang.phone)!;
const orderWith = (city: CityServer, begin: string) =>
  userOf(city).orders.find(({ goods }) => goods.some(({ name }) => name.startsWith(begin)))!;

async function openGoods(phone: StoryPhone, begin: string) {
  const { goods } = phone.desk.city.shop;
  const { id } = goods.find(({ name }) => name.startsWith(begin))!;
  await phone.open('shop-app/sku.html?_tv=false', { loggedIn: true, store: { daefho3yfefenfea893: id } });
  await button(phone, '加入购物车').tap();
}

test('a piece lies in the cart once; who cannot hear of it looks into the cart', async ({ phone, city }) => {
  const pieces = () => userOf(city).cart.reduce((sum, { quantity }) => sum + quantity, 0);
  const before = pieces();
  await openGoods(phone, '砂锅');
  city.lose(addToCart, { once: true });
  await button(phone, '加入购物车').last().tap();
  await phone.showsToast('添加购物车成功');
  expect(pieces()).toBe(before + 1);

  city.fail(addToCart, 'nothing', { once: true });
  await button(phone, '加入购物车').tap();
  await button(phone, '加入购物车').last().tap();
  await phone.showsToast('网络好像开小差咯');
  expect(pieces()).toBe(before + 1);

  await button(phone, '加入购物车').last().tap();
  await phone.showsToast('添加购物车成功');
  expect(pieces()).toBe(before + 2);

  await button(phone, '加入购物车').tap();
  city.lose(addToCart, { once: true });
  city.fail(cartQuantity, 'nothing');
  await button(phone, '加入购物车').last().tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/cart.html');
  expect(pieces()).toBe(before + 3);
});

test('an address is written down once, also when the city is silent for a while, and deleted once', async ({
  phone,
  city,
}) => {
  const before = userOf(city).addresses.length;
  await phone.open('city-app/addrlist.html', { loggedIn: true });
  await button(phone, '新增收货地址').tap();
  await field(phone, '姓名').fill('林小满');
  await field(phone, '电话').fill('13812345678');
  await field(phone, '详细地址').fill('花园路1号');
  await button(phone, /^地区/).tap();
  await answer(phone, '确定');
  city.lose(addAddress, { once: true });
  city.fail(addressList, 'nothing');
  await button(phone, '保存').tap();
  await phone.showsToast('网络不稳定，暂时无法确认是否成功');
  city.forgetScenes();
  await button(phone, '保存').tap();
  await expect(button(phone, /^林小满/)).toBeVisible();
  expect(userOf(city).addresses).toHaveLength(before + 1);

  await button(phone, /^林小满/).tap();
  city.lose(deleteAddress, { once: true });
  await button(phone, '删除地址').tap();
  await answer(phone, '确定');
  await phone.showsToast('地址已删除');
  await expect(button(phone, /^林小满/)).toHaveCount(0);
});

test('money is asked back once, less of it, and the goods go back', async ({ phone, city }) => {
  const order = orderWith(city, '脐橙');
  await phone.open('shop-app/orderdetail.html', {
    loggedIn: true,
    store: { orderiddkljfja08: order.id, slkfjlasjordertype114: '1', aslfkjnewjlskutype245: '0' },
  });
  await button(phone, '申请售后').first().tap();
  await phone.top.getByRole('radio', { name: '退货退款' }).tap();
  await button(phone, /^退款原因/).tap();
  await phone.top.getByRole('radio', { name: '质量问题' }).tap();
  for (const call of [applyForRefund, modifyRefund, returnGoods]) city.lose(call, { once: true });
  await button(phone, '提交申请').tap();
  await expect(phone.top.getByRole('heading', { name: '提交成功' })).toBeVisible();
  const [refund, ...others] = order.goods.flatMap(({ refunds = [] }) => refunds);
  expect(others).toEqual([]);
  await expect(phone.top.getByText(refund!.id)).toBeVisible();

  await phone.goBack();
  await button(phone, '退款中').tap();
  await button(phone, '修改申请').tap();
  await field(phone, '退款金额').fill('1.5');
  await button(phone, '确认修改').tap();
  await expect(phone.top.getByText('￥1.50')).toBeVisible();

  await phone.passTime(24 * 60 + 1);
  await phone.goBack();
  await button(phone, '退款中').tap();
  await button(phone, '退货').tap();
  await button(phone, /^物流公司/).tap();
  await phone.top.getByRole('radio', { name: '青澜物流' }).tap();
  await field(phone, '物流单号').fill('QL123456');
  await button(phone, '确认退货').tap();
  await expect(phone.top.getByText('等待卖家收货').first()).toBeVisible();
  expect(refund!.steps.map(({ state }) => state)).toEqual([2, 2, 1, 1]);
});

test('orders are closed, received, commented on and deleted, and coupons collected', async ({
  phone,
  city,
}) => {
  const row = (begin: string) => phone.top.locator('order-list-order-module', { hasText: begin });
  const operate = async (begin: string, name: string) => {
    await row(begin).getByRole('button', { name, exact: true }).tap();
    await answer(phone, '确定');
  };
  for (const call of [closeOrder, deleteOrder, receiveOrder, addComments, getCoupon]) city.lose(call);
  await phone.open('shop-app/orderlist.html', { loggedIn: true });
  await operate('晴雨伞', '取消订单');
  await expect(row('晴雨伞')).toContainText('交易关闭');
  await operate('晴雨伞', '删除订单');
  await expect(row('晴雨伞')).toHaveCount(0);
  await operate('线路图丝巾', '确认收货');
  await button(phone, '立即评价').tap();
  await phone.top.getByRole('textbox').first().fill('很好看');
  await answer(phone, '发布');
  await expect(phone.top.getByRole('heading', { name: '感谢您的评价' })).toBeVisible();

  await phone.restart('shop-app/couponget.html', { loggedIn: true });
  await button(phone, '领取').first().tap();
  await phone.showsToast('领取成功');
});

test('the cart holds what the user has left in it', async ({ phone, city }) => {
  const user = userOf(city);
  user.cart = ['砂锅', '竹筷', '电热毯'].map((begin) => ({
    sku: city.shop.goods.find(({ name }) => name.startsWith(begin))!.skus[0]!,
    quantity: 1,
  }));
  for (const call of [editCart, deleteFromCart, clearInvalidInCart]) city.lose(call);
  await phone.open('shop-app/cart.html?_rv=true', { loggedIn: true });
  await answer(phone, '编辑');
  await button(phone, '增加').first().tap();
  await answer(phone, '完成');
  await phone.showsToast('更新成功');
  await phone.top.getByRole('checkbox', { name: '竹筷' }).tap();
  await answer(phone, '编辑');
  await button(phone, '删除').tap();
  await answer(phone, '确定');
  await expect(phone.top.getByText('竹筷')).toHaveCount(0);
  await button(phone, '清除失效商品').tap();
  await answer(phone, '确定');
  await expect(phone.top.getByText('电热毯')).toHaveCount(0);
  expect(user.cart.map(({ quantity }) => quantity)).toEqual([2]);
});

test('what was done before is not taken for what gets lost now', async ({ phone, city }) => {
  const [report, application] = [reportLoss, applyForCard].map(
    (call) => deeds.find((deed) => deed.call === call)!,
  );
  const begin = async ({ page, store, fill }: (typeof deeds)[0]) => {
    await phone.restart(page, { loggedIn: true, store: store!(city) });
    await fill!(phone);
  };
  /** The city never hears of the first time. */
  const sendTwice = async ({ call, button }: (typeof deeds)[0]) => {
    city.fail(call, 'nothing', { once: true });
    await button(phone).tap();
    await phone.showsToast('网络好像开小差咯');
    await button(phone).tap();
  };

  await phone.open('index3.html');
  await begin(report!);
  await report!.button(phone).tap();
  await expect(report!.seen(phone)).toBeVisible();
  await phone.passTime(1);
  await begin(report!);
  await field(phone, '真实姓名').fill('林小满');
  await sendTwice(report!);
  await expect(report!.seen(phone)).toBeVisible();
  expect(city.asked(reportLoss).filter(({ isDone }) => isDone)).toHaveLength(2);

  await begin(application!);
  await application!.button(phone).tap();
  await expect(phone.top.getByText('48.00元')).toBeVisible();
  for (const [choice, fee] of [
    ['周边(12元)', '52.00元'],
    ['租赁(200元)', '252.00元'],
  ] as const) {
    await phone.goBack();
    await choose(phone, choice);
    await sendTwice(application!);
    await expect(phone.top.getByText(fee)).toBeVisible();
  }

  // The seller has refused it, and gets it again as it was.
  await phone.restart('shop-app/refundlist.html', { loggedIn: true });
  await button(phone, /T恤/).tap();
  await button(phone, '修改申请').tap();
  city.fail(modifyRefund, 'nothing', { once: true });
  await button(phone, '确认修改').tap();
  await phone.showsToast('网络好像开小差咯');
  await button(phone, '确认修改').tap();
  await expect(phone.top.getByText('等待卖家处理').first()).toBeVisible();
});
