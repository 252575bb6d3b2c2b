import type { Locator } from '@playwright/test';
import type { ApiCall } from '../contract/ApiCall';
import {
  changeIcon,
  changePassword,
  changePhone,
  logOut,
  passwordLogin,
  recoverPassword,
  register,
  setPassword,
  thirdBindPhone,
  thirdLogin,
  updateUser,
} from '../contract/account';
import { addAddress, deleteAddress, updateAddress } from '../contract/addresses';
import {
  applyForCard,
  applyForVirtualCard,
  cancelVirtualCardApplication,
  payApplication,
  reportLoss,
} from '../contract/applications';
import { addLineFeedback } from '../contract/bus';
import { bindIcCard, unbindIcCard } from '../contract/cards';
import { addToCart, clearInvalidInCart, deleteFromCart, editCart } from '../contract/cart';
import { addOfflineOrder, addOrder } from '../contract/checkout';
import { addComments, addTrialComment } from '../contract/comments';
import { orderTries } from '../contract/draws';
import { addFeedback } from '../contract/feedback';
import { addFavourites, cleanFavourites, deleteFavourites } from '../contract/goods';
import { bookMeals, cancelMeal } from '../contract/meals';
import { readMessage } from '../contract/messages';
import { closeOrder, deleteOrder, OrderState, OrderType, payOrder, receiveOrder } from '../contract/orders';
import { orderRecharge } from '../contract/recharge';
import { applyForRefund, closeRefund, modifyRefund, returnGoods } from '../contract/refunds';
import { receiveGift } from '../contract/rides';
import { getCoupon } from '../contract/shopCoupons';
import { orderTickets } from '../contract/tickets';
import { orderTrial } from '../contract/trials';
import type { CityServer } from '../simulator/city/CityServer';
import { holders } from '../simulator/city/cards/holders';
import { wang } from '../simulator/city/Residents';
import { trialCalendar } from '../simulator/city/trials/trialCalendar';
import { drag } from './drag';
import { settledGoods } from './settledGoods';
import { settledTries } from './settledTries';
import { button, choose, field, type StoryPhone } from './story';
import { takeCode } from './takeCode';

/** Something that a user does once, and that the city must know of once. */
export interface Deed {
  /** As the city's books have it. */
  what: string;
  call: ApiCall<unknown, unknown>;
  /** The page where it begins. */
  page: string;
  store?: (city: CityServer) => Record<string, string>;
  /** Whoever does it, when it is not wang; false for somebody who is not logged in. */
  user?: { phone: string } | false;
  /** The way from there to where it is done. */
  come?: (phone: StoryPhone) => Promise<unknown>;
  /** What the user fills in and chooses. */
  fill?: (phone: StoryPhone) => Promise<unknown>;
  /** The last tap is on this. */
  button: (phone: StoryPhone) => Locator;
  /** What the user answers when the phone then asks whether they are sure. */
  answer?: string;
  /** What they see when it is done. */
  seen: (phone: StoryPhone) => Locator;
  /** Adds a photo, where the form takes some. */
  addPhoto?: (phone: StoryPhone) => Promise<unknown>;
  /** It is a photo: nothing is sent before the phone has uploaded it. */
  isPhoto?: true;
  /** Money goes through the phone. */
  isPaid?: true;
  /** The city keeps nothing of the call before the money comes: only that counts. */
  isBill?: true;
  /** It is sent to an address that the user picks on another page. */
  isSent?: true;
}

const heading = (phone: StoryPhone, name: string | RegExp) => phone.top.getByRole('heading', { name });
/** An order in the list of them. */
const cell = (phone: StoryPhone, goods: string) =>
  phone.top.locator('order-list-order-module', { hasText: goods });
const choosePhone = (phone: StoryPhone, name: string) =>
  phone.screen.getByRole('button', { name, exact: true }).tap();

/** A row that is swiped to the left. */
const slide = (phone: StoryPhone, text: string) => phone.top.locator('x-slide-bar').filter({ hasText: text });

const orderWith = (city: CityServer, goods: string) =>
  city.residents
    .withPhone(wang.phone)!
    .orders.findLast(({ goods: all }) => all.some(({ name }) => name.startsWith(goods)))!;

const givePhoto = async (phone: StoryPhone, cell: string) => {
  await button(phone, cell).first().tap();
  await phone.screen.getByRole('checkbox').first().tap();
  await phone.screen.getByRole('button', { name: '完成' }).tap();
};

/** A page that lies below a form, and what shows that the form has closed. */
const BELOW = 'index3.html';
const isBelow = (phone: StoryPhone) => button(phone, '333');

/** What is done for the first time earns beans. */
const hasEarned = (phone: StoryPhone) => phone.top.getByText('恭喜您完成新手任务');

/** The login, as it lies over the page that wants it. */
const toLogin = (phone: StoryPhone) => phone.go('kqapp://pop/city-app/login.html');
const NEW_PHONE = '13712345678';

const withCart = (city: CityServer, ...goods: string[]) => {
  city.residents.withPhone(wang.phone)!.cart = goods.map((begin) => ({
    sku: city.shop.goods.find(({ name }) => name.startsWith(begin))!.skus[0]!,
    quantity: 1,
  }));
  return {};
};

const payByWechat = (phone: StoryPhone) => choose(phone, '微信');
const checkout = {
  isPaid: true,
  fill: payByWechat,
  button: (phone: StoryPhone) => button(phone, '确认支付'),
  seen: (phone: StoryPhone) => heading(phone, '支付成功'),
} as const;

export const deeds: Deed[] = [
  {
    ...checkout,
    what: 'an order',
    call: addOrder,
    isSent: true,
    page: 'shop-app/preorder.html',
    store: (city) => settledGoods(city, ['砂锅']),
  },
  {
    ...checkout,
    what: 'an order to be fetched',
    call: addOfflineOrder,
    page: 'shop-app/preorder.html?biz=extractedpreorder',
    store: (city) => settledGoods(city, ['拿铁']),
  },
  {
    ...checkout,
    what: 'a trial',
    call: orderTrial,
    isSent: true,
    page: 'trial-app/trialskudetail.html?_tv=false',
    store: (city) => ({
      '34370fehnlfnl34000fh': trialCalendar(city)
        .on(0)
        .find(({ sku }) => sku.goods.name.startsWith('晴雨伞'))!.id,
    }),
    come: (phone) => button(phone, '立刻试').tap(),
  },
  {
    ...checkout,
    what: 'tries of a draw',
    call: orderTries,
    isSent: true,
    page: 'trial-app/tryluckpreorder.html',
    store: () => settledTries(2),
    seen: (phone) => heading(phone, /支付成功|恭喜您试手气成功/),
  },
  {
    what: 'bus tickets',
    call: orderTickets,
    page: 'bus-app/toPay.html',
    isPaid: true,
    button: (phone) => button(phone, '确认购买'),
    seen: (phone) => phone.top.getByText('支付成功'),
  },
  {
    what: 'a recharge',
    call: orderRecharge,
    isBill: true,
    page: 'buscard-app/recharge.html',
    store: (city) => ({ rechargedcard: city.residents.withPhone(wang.phone)!.cards[0]!.number }),
    isPaid: true,
    async fill(phone) {
      await choose(phone, /^50元/);
      await payByWechat(phone);
    },
    button: (phone) => button(phone, /^支付 /),
    seen: (phone) => heading(phone, '公交云卡充值成功'),
  },
  {
    what: 'the payment of a card',
    call: payApplication,
    isBill: true,
    page: 'buscard-app/cardpay.html',
    store: () => ({ applyRecordId: '3001' }),
    isPaid: true,
    fill: payByWechat,
    button: (phone) => button(phone, '确认支付'),
    seen: (phone) => heading(phone, '支付成功'),
  },
  {
    what: 'the payment of an order',
    call: payOrder,
    isBill: true,
    page: 'shop-app/orderlist.html',
    isPaid: true,
    button: (phone) => cell(phone, '晴雨伞').getByRole('button', { name: '付款' }),
    answer: '微信',
    seen: (phone) => heading(phone, '支付成功').or(cell(phone, '晴雨伞').getByText('等待卖家发货')),
  },
  {
    what: 'an application for a card',
    call: applyForCard,
    page: 'buscard-app/cardapply.html',
    store: () => ({ cardType: '0' }),
    async fill(phone) {
      await field(phone, '真实姓名').fill('林晓岚');
      await field(phone, '手机号码').fill(wang.phone);
      await field(phone, '身份证号').fill('11010519491231002X');
      await field(phone, '邮寄地址').fill('柳岸路8号');
      await givePhoto(phone, '点击上传身份证');
      await button(phone, '身份证').locator('img').waitFor();
    },
    button: (phone) => button(phone, /^提交/),
    seen: (phone) => button(phone, '确认支付'),
  },
  {
    what: 'the report of a lost card',
    call: reportLoss,
    page: 'buscard-app/cardapply.html',
    store: () => ({ cardType: '-1' }),
    async fill(phone) {
      await field(phone, '真实姓名').fill('林晓岚');
      await field(phone, '手机号码').fill(wang.phone);
      await field(phone, '身份证号').fill('11010519491231002X');
      await choose(phone, '忘记卡类型');
    },
    button: (phone) => button(phone, /^提交/),
    seen: (phone) => heading(phone, '提交成功'),
  },
  {
    what: 'an application for a card in the phone',
    call: applyForVirtualCard,
    page: 'buscard-app/virtualcardapply.html',
    user: holders.withoutCard,
    async fill(phone) {
      await field(phone, '姓名').fill('孙悦');
      await field(phone, '手机号').fill(holders.withoutCard.phone);
      await field(phone, '身份证号').fill('11010519491231002X');
      await givePhoto(phone, '上传身份证照片');
      await button(phone, /身份证照片/)
        .locator('img')
        .waitFor();
    },
    button: (phone) => button(phone, /^提交/),
    seen: (phone) => phone.top.getByText('恭喜您的个人认证信息已提交成功！'),
  },
  {
    what: 'the end of an application',
    call: cancelVirtualCardApplication,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/buscard-app/applyprogress.html'),
    user: holders.applicant,
    button: (phone) => button(phone, '取消申请'),
    answer: '确定取消',
    seen: isBelow,
  },
  {
    what: 'a piece in the cart',
    call: addToCart,
    page: 'shop-app/sku.html?_tv=false',
    store: (city) => ({
      daefho3yfefenfea893: city.shop.goods.find(({ name }) => name.startsWith('台灯'))!.id,
    }),
    come: (phone) => button(phone, '加入购物车').tap(),
    // The page has one of the same name below the popup.
    button: (phone) => phone.top.getByRole('dialog').getByRole('button', { name: '加入购物车' }),
    // There were 10 before.
    seen: (phone) => phone.top.locator('bubble-notice span', { hasText: '11' }),
  },
  {
    what: 'an address',
    call: addAddress,
    page: 'city-app/addrlist.html',
    come: (phone) => button(phone, '新增收货地址').tap(),
    async fill(phone) {
      await field(phone, '姓名').fill('林小满');
      await field(phone, '电话').fill('13812345678');
      await field(phone, '详细地址').fill('花园路1号');
      await button(phone, /^地区/).tap();
      await choosePhone(phone, '确定');
    },
    button: (phone) => button(phone, '保存'),
    seen: (phone) => phone.top.locator('body', { hasText: '新增收货地址' }).getByText('林小满'),
  },
  {
    what: 'a deleted address',
    call: deleteAddress,
    page: 'city-app/addrlist.html?biz=addrchoose',
    come: (phone) => button(phone, '编辑').first().tap(),
    button: (phone) => button(phone, '删除地址'),
    answer: '确定',
    seen: (phone) => button(phone, '新增收货地址'),
  },
  {
    what: 'comments',
    call: addComments,
    page: 'shop-app/commentary.html',
    store: (city) => ({ comentarydsalfjwi: orderWith(city, '脐橙').id }),
    fill: (phone) => phone.top.getByRole('textbox').first().fill('很亮'),
    addPhoto: (phone) => givePhoto(phone, '添加照片'),
    button: (phone) => phone.screen.getByRole('button', { name: '发布', exact: true }),
    seen: (phone) => heading(phone, '感谢您的评价'),
  },
  {
    what: 'an application for money back',
    call: applyForRefund,
    page: 'shop-app/orderdetail.html',
    store: (city) => ({
      orderiddkljfja08: orderWith(city, '脐橙').id,
      slkfjlasjordertype114: '1',
      aslfkjnewjlskutype245: '0',
    }),
    come: (phone) => button(phone, '申请售后').first().tap(),
    async fill(phone) {
      await choose(phone, '仅退款');
      await button(phone, /退款原因/).tap();
      await choose(phone, '其他');
      await phone.top.getByRole('radio', { name: '其他' }).waitFor({ state: 'hidden' });
    },
    addPhoto: (phone) => givePhoto(phone, '添加照片'),
    button: (phone) => button(phone, '提交申请'),
    seen: (phone) => phone.top.getByText(/提交成功|等待卖家处理/),
  },
  {
    what: 'a changed application for money back',
    call: modifyRefund,
    page: 'shop-app/refundlist.html',
    async come(phone) {
      await button(phone, /拼图/).tap();
      await button(phone, '修改申请').tap();
    },
    fill: (phone) => field(phone, '退款金额').fill('20.5'),
    button: (phone) => button(phone, '确认修改'),
    seen: (phone) => phone.top.getByText('￥20.50'),
  },
  {
    what: 'the end of an application for money back',
    call: closeRefund,
    page: 'shop-app/refundlist.html',
    come: (phone) => button(phone, /拼图/).tap(),
    button: (phone) => button(phone, '撤销申请'),
    answer: '确定',
    seen: (phone) => phone.top.getByText('关闭退款'),
  },
  {
    what: 'a cancelled order',
    call: closeOrder,
    page: 'shop-app/orderlist.html',
    button: (phone) => cell(phone, '晴雨伞').getByRole('button', { name: '取消订单' }),
    answer: '确定',
    seen: (phone) => cell(phone, '晴雨伞').getByText('交易关闭'),
  },
  {
    what: 'received goods',
    call: receiveOrder,
    page: 'shop-app/orderlist.html',
    button: (phone) => cell(phone, '线路图丝巾').getByRole('button', { name: '确认收货' }),
    answer: '确定',
    seen: (phone) => button(phone, '立即评价'),
  },
  {
    what: 'a booked meal',
    call: bookMeals,
    page: 'buscard-app/bookmeal.html',
    user: holders.driver,
    async come(phone) {
      await phone.top.getByText('请选择用餐日期').waitFor();
      await button(phone, '下个月').tap();
      await phone.top
        .locator('my-calendar .days button[aria-disabled=false]')
        .filter({ hasNotText: '已订' })
        .first()
        .tap();
      await button(phone, '订餐').first().tap();
      // Nobody books before it is known where the meal is fetched.
      await phone.top.locator('list-row', { hasText: '食堂' }).waitFor();
    },
    button: (phone) => button(phone, '确认支付'),
    seen: (phone) => button(phone, '取消订单'),
  },
  {
    what: 'a gift',
    call: receiveGift,
    page: 'buscard-app/paymentsuccess.html?bus=1&_tv=false',
    store: (city) => ({
      paidride: city.residents.withPhone(wang.phone)!.cards[0]!.movements.findLast(({ ride }) => ride)!
        .orderNo,
    }),
    button: (phone) => phone.top.locator('.gift').filter({ hasText: '乘车送试豆' }).getByRole('button'),
    seen: (phone) => phone.top.locator('.gift').filter({ hasText: '试豆' }).getByText('已领取'),
  },
  {
    what: 'a coupon',
    call: getCoupon,
    page: 'shop-app/couponget.html',
    button: (phone) => phone.top.locator('coupon-cell').filter({ hasText: '保温杯' }).getByRole('button'),
    seen: (phone) => phone.top.locator('coupon-cell').filter({ hasText: '保温杯' }).getByText('已领取'),
  },
  {
    what: 'feedback',
    call: addFeedback,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/feedback.html'),
    async fill(phone) {
      await choose(phone, '乘车码');
      await field(phone, '请输入您要反馈的内容').fill('扫不出来');
    },
    button: (phone) => button(phone, '提交意见'),
    seen: isBelow,
  },
  {
    what: 'the report of a line',
    call: addLineFeedback,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/bus-app/correction.html?SEGMENT_ID=10121'),
    async fill(phone) {
      await choose(phone, '其他问题');
      await field(phone, '请输入遇到的问题').fill('末班车没来');
    },
    addPhoto: (phone) => givePhoto(phone, '添加照片'),
    button: (phone) => button(phone, '提交'),
    seen: isBelow,
  },
  {
    what: 'a bound card',
    call: bindIcCard,
    page: 'city-app/iccard.html',
    come: (phone) => button(phone, '添加新卡').tap(),
    async fill(phone) {
      await phone.top.getByRole('tab', { name: '姓名绑定' }).tap();
      await field(phone, '请输入您的姓名').fill('林晓岚');
      await field(phone, '请输入IC卡号').fill('9800010004');
    },
    button: (phone) => button(phone, '提交绑定'),
    seen: hasEarned,
  },
  {
    what: 'a corrected address',
    call: updateAddress,
    page: 'city-app/addrlist.html?biz=addrchoose',
    come: (phone) => button(phone, '编辑').first().tap(),
    fill: (phone) => field(phone, '姓名').fill('王满满'),
    button: (phone) => button(phone, '保存'),
    seen: (phone) => phone.top.locator('body', { hasText: '新增收货地址' }).getByText('王满满'),
  },
  {
    what: 'goods taken out of the cart',
    call: deleteFromCart,
    page: 'shop-app/cart.html?_rv=true',
    store: (city) => withCart(city, '绿茶'),
    async come(phone) {
      await phone.screen.getByRole('button', { name: '编辑' }).tap();
      await phone.top.getByRole('checkbox', { name: '全选' }).tap();
    },
    button: (phone) => button(phone, '删除'),
    answer: '确定',
    seen: (phone) => phone.top.getByText('购物车还是空的'),
  },
  {
    what: 'a deleted order',
    call: deleteOrder,
    page: 'shop-app/orderlist.html',
    store(city) {
      orderWith(city, '双肩包').state = OrderState.closed;
      return {};
    },
    button: (phone) => cell(phone, '双肩包').getByRole('button', { name: '删除订单' }),
    answer: '确定',
    seen: (phone) => phone.top.locator('body').filter({ hasNotText: '双肩包' }).getByText('晴雨伞'),
  },
  {
    what: 'goods sent back',
    call: returnGoods,
    page: 'shop-app/refundlist.html',
    async come(phone) {
      await button(phone, /靠枕/).tap();
      await button(phone, '退货').tap();
    },
    async fill(phone) {
      await button(phone, /物流公司/).tap();
      await choose(phone, '青澜物流');
      await phone.top.getByRole('radio', { name: '青澜物流' }).waitFor({ state: 'hidden' });
      await field(phone, '物流单号').fill('QL123456');
    },
    button: (phone) => button(phone, '确认退货'),
    seen: (phone) => phone.top.getByText('等待卖家收货'),
  },
  {
    what: 'the comment of somebody who has tried goods',
    call: addTrialComment,
    page: 'shop-app/trialcommentary.html',
    store(city) {
      const order = orderWith(city, 'T恤');
      order.form.type = OrderType.trial;
      return { comentarydsalfjwi: order.id };
    },
    fill: (phone) => phone.top.getByRole('textbox').pressSequentially('没有变形'),
    addPhoto: (phone) => givePhoto(phone, '添加图片'),
    button: (phone) => phone.screen.getByRole('button', { name: '发布', exact: true }),
    seen: (phone) => phone.top.getByText('我们会根据您的试客评价的质量给予奖励'),
  },
  {
    what: 'a cancelled meal',
    call: cancelMeal,
    page: 'buscard-app/bookmealrecord.html',
    user: holders.driver,
    button: (phone) => button(phone, '取消订单'),
    answer: '取消订单',
    seen: (phone) => phone.top.getByText('已取消'),
  },
  {
    what: 'an unbound card',
    call: unbindIcCard,
    page: 'city-app/iccard.html',
    come: (phone) => drag(phone.browserPage, slide(phone, '9800010001'), -120, 0),
    button: (phone) => slide(phone, '9800010001').getByRole('button', { name: '解绑' }),
    answer: '确定',
    seen: (phone) => phone.top.locator('body').filter({ hasNotText: '9800010001' }).getByText('添加新卡'),
  },
  {
    what: 'a nickname',
    call: updateUser,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/nickname.html'),
    fill: (phone) => field(phone, '昵称').fill('阿满'),
    button: (phone) => button(phone, '保存'),
    seen: hasEarned,
  },
  {
    what: 'a changed password',
    call: changePassword,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/modifyloginpwd.html'),
    async fill(phone) {
      await field(phone, '请输入原始密码').fill('abc123');
      await field(phone, '请输入新登录密码').fill('rainy7');
      await field(phone, '请确认新登录密码').fill('rainy7');
    },
    button: (phone) => button(phone, '确定'),
    seen: isBelow,
  },
  {
    what: 'the first password',
    call: setPassword,
    user: holders.withoutPassword,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/setloginpwd.html'),
    async fill(phone) {
      await field(phone, '请输入新登录密码').fill('rainy7');
      await field(phone, '请确认新登录密码').fill('rainy7');
    },
    button: (phone) => button(phone, '确定'),
    seen: hasEarned,
  },
  {
    what: 'another phone number',
    call: changePhone,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/bindphone.html'),
    async fill(phone) {
      await field(phone, '请输入新的手机号码').fill(NEW_PHONE);
      await takeCode(phone);
    },
    button: (phone) => button(phone, '确定'),
    seen: isBelow,
  },
  {
    what: 'an account',
    call: register,
    page: BELOW,
    user: false,
    async come(phone) {
      await toLogin(phone);
      await button(phone, '注册').tap();
    },
    async fill(phone) {
      await takeCode(phone, NEW_PHONE);
      await field(phone, '请输入密码（6-20位）').fill('sunny8');
    },
    button: (phone) => button(phone, '确定'),
    seen: isBelow,
  },
  {
    what: 'a password in place of a forgotten one',
    call: recoverPassword,
    page: 'city-app/login.html?_tv=false',
    user: false,
    come: (phone) => button(phone, '忘记密码').tap(),
    async fill(phone) {
      await takeCode(phone, wang.phone);
      await field(phone, '请输入密码（6-20位）').fill('sunny8');
    },
    button: (phone) => button(phone, '确定'),
    seen: (phone) => button(phone, '忘记密码'),
  },
  {
    what: 'a login',
    call: passwordLogin,
    page: BELOW,
    user: false,
    come: toLogin,
    async fill(phone) {
      await field(phone, '请输入手机号码').fill(wang.phone);
      await field(phone, '请输入密码').fill('abc123');
    },
    button: (phone) => button(phone, '登录'),
    seen: isBelow,
  },
  {
    what: 'a login through WeChat',
    call: thirdLogin,
    page: BELOW,
    user: false,
    come: toLogin,
    button: (phone) => button(phone, '微信登录'),
    answer: '允许',
    seen: (phone) => phone.top.getByText('山间的风'),
  },
  {
    what: 'a phone number for who comes through WeChat',
    call: thirdBindPhone,
    page: BELOW,
    user: false,
    async come(phone) {
      await toLogin(phone);
      await button(phone, '微信登录').tap();
      await choosePhone(phone, '允许');
    },
    async fill(phone) {
      await takeCode(phone, NEW_PHONE);
    },
    button: (phone) => button(phone, '确定'),
    seen: isBelow,
  },
  {
    what: 'a logout',
    call: logOut,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/settings.html'),
    button: (phone) => button(phone, '退出登录'),
    answer: '确认退出',
    seen: isBelow,
  },
  {
    what: 'a changed profile',
    call: updateUser,
    page: 'city-app/personalinfo.html',
    button: (phone) => button(phone, /^性别/),
    answer: '男',
    seen: (phone) => phone.toast.getByText('性别更新成功'),
  },
  {
    what: 'the picture of a profile',
    call: changeIcon,
    page: BELOW,
    come: (phone) => phone.go('kqapp://open/city-app/personalinfo.html'),
    async fill(phone) {
      await button(phone, '点击修改头像').tap();
      await phone.screen.getByRole('checkbox').first().tap();
    },
    isPhoto: true,
    button: (phone) => phone.screen.getByRole('button', { name: '完成' }),
    seen: hasEarned,
  },
  {
    what: 'a read notice',
    call: readMessage,
    page: 'city-app/notice.html',
    button: (phone) => button(phone, /3路、27路临时绕行/),
    seen: (phone) => heading(phone, '3路、27路临时绕行'),
  },
  {
    what: 'a favourite',
    call: addFavourites,
    page: 'shop-app/sku.html?_tv=false',
    store: (city) => ({
      daefho3yfefenfea893: city.shop.goods.find(({ name }) => name.startsWith('山核桃'))!.id,
    }),
    button: (phone) => button(phone, '收藏'),
    seen: (phone) => phone.toast.getByText('收藏成功'),
  },
  {
    what: 'a favourite that is none any more',
    call: deleteFavourites,
    page: 'shop-app/collection.html',
    come: (phone) => drag(phone.browserPage, slide(phone, '鸡蛋'), -120, 0),
    button: (phone) => slide(phone, '鸡蛋').getByRole('button', { name: '删除' }),
    answer: '确定',
    seen: (phone) => phone.top.locator('body').filter({ hasNotText: '鸡蛋' }).getByText('帐篷'),
  },
  {
    what: 'favourites without what is gone',
    call: cleanFavourites,
    page: 'shop-app/collection.html',
    store(city) {
      const { id } = city.shop.goods.find(({ isWithdrawn }) => isWithdrawn)!;
      city.residents.withPhone(wang.phone)!.favourites = new Set([id]);
      return {};
    },
    button: (phone) => button(phone, '清除失效商品'),
    answer: '确定',
    seen: (phone) => phone.top.getByText('还没有收藏的宝贝'),
  },
  {
    what: 'another number in the cart',
    call: editCart,
    page: 'shop-app/cart.html?_rv=true',
    store: (city) => withCart(city, '砂锅'),
    async come(phone) {
      await phone.screen.getByRole('button', { name: '编辑' }).tap();
      await button(phone, '增加').tap();
    },
    button: (phone) => phone.screen.getByRole('button', { name: '完成' }),
    seen: (phone) => phone.toast.getByText('更新成功'),
  },
  {
    what: 'a cart without what is gone',
    call: clearInvalidInCart,
    page: 'shop-app/cart.html?_rv=true',
    store: (city) => withCart(city, '砂锅', '电热毯'),
    button: (phone) => button(phone, '清除失效商品'),
    answer: '确定',
    seen: (phone) => phone.top.locator('body').filter({ hasNotText: '电热毯' }).getByText('砂锅').first(),
  },
  {
    what: 'a trial for beans',
    call: orderTrial,
    page: 'trial-app/trialskudetail.html?_tv=false',
    store: (city) => ({
      '34370fehnlfnl34000fh': trialCalendar(city)
        .on(0)
        .find(({ sku }) => sku.goods.name.startsWith('保温杯'))!.id,
    }),
    come: (phone) => button(phone, '立刻试').tap(),
    fill: (phone) => choose(phone, '试豆支付'),
    button: (phone) => button(phone, '确认支付'),
    seen: (phone) => heading(phone, '支付成功'),
  },
  {
    what: 'tries of a draw for beans',
    call: orderTries,
    page: 'trial-app/tryluckpreorder.html',
    store: () => settledTries(1),
    fill: (phone) => choose(phone, '试豆支付'),
    button: (phone) => button(phone, '确认支付'),
    seen: (phone) => heading(phone, /支付成功|恭喜您试手气成功/),
  },
  {
    what: 'an order paid by staff card',
    call: addOrder,
    page: 'shop-app/preorder.html',
    user: holders.driver,
    store(city) {
      const driver = city.residents.withPhone(holders.driver.phone)!;
      driver.addresses = city.residents.withPhone(wang.phone)!.addresses;
      driver.cards[1]!.move({ orderNo: '1', type: 2, time: city.now(), amount: 500_00 });
      return settledGoods(city, ['牛奶'], holders.driver);
    },
    fill: (phone) => choose(phone, '员工卡'),
    button: (phone) => button(phone, '确认支付'),
    answer: '确定',
    seen: (phone) => heading(phone, '支付成功'),
  },
];
