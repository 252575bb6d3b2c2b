import { addOfflineOrder, addOrder, settlement } from '../contract/checkout';
import { drawSettlement, orderTries } from '../contract/draws';
import { orderDetail, orderList, payOrder } from '../contract/orders';
import type { CityServer } from '../simulator/city/CityServer';
import { holders } from '../simulator/city/cards/holders';
import { collect, couponPlans } from '../simulator/city/checkout/couponPlans';
import { wang } from '../simulator/city/Residents';
import type { Scene } from '../simulator/phone/Scene';
import { settledGoods } from './settledGoods';
import { settledTries } from './settledTries';
import { button, choose, expect, type StoryPhone, test } from './story';

const RESULT = 'kqapp://open/shop-app/paysuccess.html?biz=';

const open = (phone: StoryPhone, names: string[], scene: Partial<Scene> = {}) =>
  phone.open('shop-app/preorder.html', {
    loggedIn: true,
    store: settledGoods(phone.desk.city, names),
    scene,
  });

/** Opens the checkout of tries that beans pay. */
const openTries = (phone: StoryPhone) =>
  phone.open('trial-app/tryluckpreorder.html', { loggedIn: true, store: settledTries(1) });

const unclear = (phone: StoryPhone) => phone.top.getByRole('heading', { name: '暂时无法确认订单是否提交' });
const row = (phone: StoryPhone, label: string) => phone.top.locator('list-row', { hasText: label });
const pay = (phone: StoryPhone) => button(phone, '确认支付');
const ordersOf = (phone: StoryPhone, { phone: number }: { phone: string } = wang) =>
  phone.desk.city.residents.withPhone(number)!.orders;

async function pickAddress(phone: StoryPhone, receiver: string): Promise<void> {
  await phone.top.locator('has-default-addr-info-display').tap();
  await phone.top.getByRole('button', { name: receiver }).tap();
}

/** Has the order sent to another of the user's addresses. */
async function sendTo(phone: StoryPhone, receiver: string): Promise<void> {
  await pickAddress(phone, receiver);
  await expect(phone.top.getByRole('heading', { name: '支付方式' })).toBeVisible();
}

/** Sends an order that the city takes, and of which nobody hears, also not from the list of orders. */
async function loseOrder(phone: StoryPhone): Promise<void> {
  phone.desk.city.lose(addOrder, { once: true });
  phone.desk.city.fail(orderList, 'nothing');
  await pay(phone).tap();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
}

test('a family buys from two stores, has it sent elsewhere, loses reception while it pays, and pays once', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  const user = city.residents.withPhone(wang.phone)!;
  user.cart = ['绿茶', '砂锅', '竹筷'].map((begin) => ({
    sku: city.shop.goods.find(({ name }) => name.startsWith(begin))!.skus[0]!,
    quantity: 1,
  }));
  await phone.open('shop-app/cart.html', { loggedIn: true, scene: { payment: 'unanswered' } });
  for (const name of ['绿茶', '砂锅']) await phone.top.getByRole('checkbox', { name }).tap();
  await button(phone, '结算').tap();
  await expect(row(phone, '优惠券')).toContainText('8.5折券');
  await phone.top.getByRole('textbox', { name: '留言：' }).first().fill(' 请放快递柜 ');
  await sendTo(phone, '王建国');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await expect(row(phone, '运费')).toContainText('￥12.50');
  const price = await phone.top.locator('.pay b').textContent();
  // The coupon that the city has chosen stays in force.
  const [{ COUPON_NO: COUPON } = {}] = user.coupons.filter(({ PRIVILEGE }) => PRIVILEGE === 0.85);
  expect(city.asked(settlement).at(-1)!.parameters).toMatchObject({ COUPON });

  await choose(phone, '支付宝');
  city.fail(orderDetail, 'nothing');
  await pay(phone).dblclick();
  await expect.poll(() => phone.lastAddress()).toContain(`${RESULT}commonsuccess`);
  await expect(phone.top.getByRole('heading', { name: '暂未查到付款结果' })).toBeVisible();
  city.forgetScenes();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();

  const [order, ...others] = ordersOf(phone).slice(before);
  expect(others).toEqual([]);
  expect(order).toMatchObject({ payment: 'ALIPAY', form: { address: { ADDR_ID: '8002' } } });
  expect(`￥${(order!.fee / 100).toFixed(2)}`).toBe(price);
  const [sent] = city.asked(addOrder);
  expect(sent!.parameters.STORE_SKU_LIST.map(({ MEMO }) => MEMO)).toEqual(['请放快递柜', undefined]);
  expect(sent!.parameters).toMatchObject({ CARRY_MODE: 'EXPRESS', TOTAL_PRICE: 167.9, COUPON });
  expect(user.cart.map(({ sku }) => sku.goods.name)).toEqual([expect.stringMatching(/^竹筷/)]);

  await phone.goBack();
  await expect(phone.top.getByText('以免重复付款')).toBeVisible();
  await expect(pay(phone)).toHaveCount(0);
});

test('on phones that hand back late, the order goes to the picked address', async ({ phone, city }) => {
  await open(phone, ['砂锅'], { payment: 'paid', resumesFirst: true });
  await sendTo(phone, '王建国');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect.poll(() => city.asked(addOrder)).toHaveLength(1);
  expect(city.asked(addOrder)[0]!.parameters).toMatchObject({ ADDR_ID: '8002' });
});

test('an address of which the city says nothing changes nothing, and is asked for before anything is paid', async ({
  phone,
  city,
}) => {
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  city.fail(settlement, { status: 500 }, { once: true });
  await sendTo(phone, '王建国');
  await phone.showsToast(/网络好像开小差咯/);
  await expect(phone.top.getByText('王小满')).toBeVisible();
  // A look at the addresses asks nothing.
  await phone.top.locator('has-default-addr-info-display').tap();
  await expect(phone.top.getByRole('button', { name: '王建国' })).toBeVisible();
  await phone.goBack();
  await expect(pay(phone)).toBeEnabled();
  expect(city.asked(settlement)).toHaveLength(1);

  await pay(phone).tap();
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await phone.showsToast('订单信息已更新，请确认后支付');
  expect(city.asked(addOrder)).toEqual([]);
  await pay(phone).tap();
  await expect.poll(() => phone.lastAddress()).toContain(`${RESULT}commonsuccess`);
  expect(city.asked(addOrder)[0]!.parameters).toMatchObject({ ADDR_ID: '8002', CARRY_MODE: 'EXPRESS' });
});

test('an address that is corrected while another could be chosen is shown as it is now', async ({
  phone,
}) => {
  await open(phone, ['砂锅']);
  await phone.top.locator('has-default-addr-info-display').tap();
  await button(phone, '编辑').first().tap();
  await phone.top.getByRole('textbox', { name: '姓名' }).fill('王小满的家');
  await button(phone, '保存').tap();
  await expect(phone.top.getByRole('button', { name: '王小满的家' })).toBeVisible();
  // A look at another one changes nothing of that.
  await button(phone, '编辑').last().tap();
  await expect(phone.top.getByRole('textbox', { name: '姓名' })).toHaveValue(/^王建国/);
  await phone.goBack();
  await phone.goBack();
  await expect(phone.top.getByText('王小满的家')).toBeVisible();
});

for (const isLost of [false, true]) {
  test(`what a coupon pays in full is ordered once${isLost ? ', though nobody hears of it' : ''}`, async ({
    phone,
    city,
  }) => {
    const before = ordersOf(phone).length;
    const free = couponPlans.find(({ scene }) => scene === '拿铁')!;
    city.residents.withPhone(wang.phone)!.coupons.push(collect(city, free));
    await phone.open('shop-app/preorder.html?biz=extractedpreorder', {
      loggedIn: true,
      store: settledGoods(city, ['拿铁']),
    });
    await expect(phone.top.locator('.pay b')).toHaveText('￥0.00');
    await choose(phone, '微信');
    if (isLost) city.lose(addOfflineOrder, { once: true });
    await pay(phone).tap();
    await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
    expect(ordersOf(phone)).toHaveLength(before + 1);
    expect(city.asked(payOrder)).toEqual([]);
  });
}

test('a trial that costs nothing is ordered once', async ({ phone }) => {
  const before = ordersOf(phone).length;
  await phone.open('trial-app/dailytrial.html', { loggedIn: true });
  await phone.passTime(3.5 * 60);
  await phone.top.locator('daily-trial-cell', { hasText: '山核桃' }).tap();
  await button(phone, '立刻试').tap();
  await expect(phone.top.locator('.pay b')).toHaveText('￥0.00');
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('who is refused other goods stays with them, whatever order still waits for its money', async ({
  phone,
  city,
}) => {
  await open(phone, ['砂锅']);
  await choose(phone, '微信');
  await loseOrder(phone);
  city.forgetScenes();
  await open(phone, ['毛巾']);
  await choose(phone, '微信');
  city.refuse(addOrder, 'ORDER10009', '毛巾刚刚卖完', { once: true });
  city.refuse(settlement, 'ORDER10009', '毛巾刚刚卖完', { once: true });
  await pay(phone).tap();
  await phone.showsToast('毛巾刚刚卖完');
  await expect(pay(phone)).toBeEnabled();
  expect(await phone.addresses()).toEqual([]);

  // For the same goods it may be what stands in the way.
  await open(phone, ['砂锅']);
  city.refuse(settlement, 'ORDER10009', '每人限购一件', { once: true });
  await pickAddress(phone, '王建国');
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/orderdetail.html');
});

test('tries for beans cost beans, whatever the city leaves out when the address changes', async ({
  phone,
  city,
}) => {
  await openTries(phone);
  const price = await phone.top.locator('.pay b').textContent();
  expect(price).toBe('15试豆');
  city.answer(drawSettlement, { PAY_MODE: null, PAY_FEE: 15 } as never);
  await sendTo(phone, '王建国');
  await expect.poll(() => city.asked(drawSettlement)).toHaveLength(1);
  await expect(pay(phone)).toBeEnabled();
  await expect(phone.top.locator('.pay b')).toHaveText('15试豆');
});

test('an address that is picked while the phone has dropped the page below is not forgotten', async ({
  phone,
}) => {
  await open(phone, ['砂锅']);
  await phone.top.locator('has-default-addr-info-display').tap();
  const father = phone.top.getByRole('button', { name: '王建国' });
  await father.waitFor();
  await phone.browserPage
    .frameLocator('phone-page[inert] iframe')
    .locator('body')
    .evaluate(() => {
      window.onBack = () => {};
    });
  await father.tap();
  await expect(pay(phone)).toBeVisible();
  await phone.reload();
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
});

test('a page that is loaded anew orders what the user has chosen and written, and knows that order from an older one', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  await open(phone, ['绿茶', '砂锅'], { payment: 'refused' });
  await sendTo(phone, '王建国');
  await row(phone, '优惠券').tap();
  await button(phone, '不使用优惠券').tap();
  await expect(row(phone, '优惠券')).toContainText('不使用优惠券');
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();

  await open(phone, ['绿茶', '砂锅'], { payment: 'paid' });
  const remark = phone.top.getByRole('textbox', { name: '留言：' }).last();
  await remark.fill('请放快递柜');
  await sendTo(phone, '王建国');
  await row(phone, '优惠券').tap();
  await button(phone, '不使用优惠券').tap();
  await expect(row(phone, '优惠券')).toContainText('不使用优惠券');
  await phone.reload();
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await expect(row(phone, '优惠券')).toContainText('不使用优惠券');
  await expect(remark).toHaveValue('请放快递柜');
  await choose(phone, '微信');
  city.lose(addOrder, { once: true });
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(
    ordersOf(phone)
      .slice(before)
      .map(({ state, form }) => [state, form.address!.ADDR_ID, form.parts[1]!.memo]),
  ).toEqual([
    [-1, '8002', undefined],
    [1, '8002', '请放快递柜'],
  ]);
});

test('two choices in a row both count, however late the city answers the first', async ({ phone, city }) => {
  await open(phone, ['绿茶', '砂锅']);
  const late = city.hold(settlement, { once: true });
  await sendTo(phone, '王建国');
  await expect(pay(phone)).toBeDisabled();
  await row(phone, '优惠券').tap();
  await button(phone, '不使用优惠券').tap();
  await expect(row(phone, '优惠券')).toContainText('不使用优惠券');
  late();
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  // Beans take nothing off the price.
  await expect(row(phone, '没有可用的试豆')).toBeHidden();
  await row(phone, '没有可用的试豆').dispatchEvent('click');
  await button(phone, '确认抵价').tap();
  await expect(button(phone, '确认抵价')).toHaveCount(0);
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect.poll(() => city.asked(addOrder)).toHaveLength(1);
  const [{ parameters } = { parameters: {} }] = city.asked(addOrder);
  expect(parameters).toMatchObject({ ADDR_ID: '8002' });
  expect(parameters).not.toHaveProperty('COUPON');
});

test('who never hears whether an order was taken tries again, and has one', async ({ phone, city }) => {
  const before = ordersOf(phone).length;
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  await loseOrder(phone);
  city.forgetScenes();
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('an order that is found can be paid as soon as the city says how, also with half an emoji in the address', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  city.residents.withPhone(wang.phone)!.addresses[0]!.NAME = '王\ud83d';
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  city.lose(addOrder, { once: true });
  city.fail(payOrder, 'nothing', { once: true });
  await pay(phone).tap();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('what waits for its money since before, or for more of it, is not taken for an order that never arrived', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  const pot = city.shop.goods.find(({ name }) => name.startsWith('砂锅'))!.skus[0]!;
  const begin = async (payment: Scene['payment']) => {
    await open(phone, ['砂锅'], { payment });
    await choose(phone, '微信');
  };
  const orderInVain = async () => {
    await begin('refused');
    await pay(phone).tap();
    await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();
  };
  await orderInVain();
  await phone.passTime(6);
  pot.price += 1_00;
  await orderInVain();
  pot.price -= 1_00;
  await begin('paid');
  // They are of another phone.
  await phone.browserPage.evaluate(() => localStorage.removeItem('note.orders'));
  city.fail(addOrder, 'nothing', { once: true });
  await pay(phone).tap();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(
    ordersOf(phone)
      .slice(before)
      .map(({ state }) => state),
  ).toEqual([-1, -1, 1]);
});

test('of two orders that got lost none is paid that goes elsewhere than the screen says', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  // The carriage is the same there.
  city.residents.withPhone(wang.phone)!.addresses[1]!.AREA_CODE = '980102';
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  for (const next of ['王建国', '王小满']) {
    await loseOrder(phone);
    await sendTo(phone, next);
    await expect(phone.top.locator('has-default-addr-info-display')).toContainText(next);
  }
  city.forgetScenes();
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(
    ordersOf(phone)
      .slice(before)
      .map(({ state, form }) => [state, form.address!.ADDR_ID]),
  ).toEqual([
    [-1, '8001'],
    [-1, '8002'],
    [1, '8001'],
  ]);
});

test('an order that got lost goes where it was sent, and a corrected address is another one', async ({
  phone,
  city,
}) => {
  const before = ordersOf(phone).length;
  const sent = () => ordersOf(phone).slice(before);
  const correct = async (name: string) => {
    await phone.top.locator('has-default-addr-info-display').tap();
    await button(phone, '编辑').first().tap();
    await phone.top.getByRole('textbox', { name: '姓名' }).fill(name);
    await button(phone, '保存').tap();
    await expect(phone.top.getByRole('button', { name })).toBeVisible();
    await phone.goBack();
    await expect(phone.top.getByText(name)).toBeVisible();
    await expect(pay(phone)).toBeEnabled();
  };
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  // Not even the list of orders answers: that holds nobody up.
  await loseOrder(phone);
  await correct('王小满的家');
  // This one never arrives, and by then the list has the first.
  city.fail(addOrder, 'nothing', { once: true });
  const fail = city.hold(addOrder, { once: true });
  await pay(phone).tap();
  await expect.poll(() => city.asked(addOrder)).toHaveLength(2);
  city.forgetScenes();
  fail();
  await phone.showsToast('网络不稳定，没有扣款，请重试');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(sent().map(({ state, form }) => [state, form.address!.NAME])).toEqual([
    [-1, '王小满'],
    [1, '王小满的家'],
  ]);
});

/** Opens the checkout of somebody with money on their staff card. */
async function openForStaff(phone: StoryPhone) {
  const { driver } = holders;
  const { city } = phone.desk;
  const user = city.residents.withPhone(driver.phone)!;
  user.addresses = city.residents.withPhone(wang.phone)!.addresses;
  const card = user.cards[1]!;
  card.move({ orderNo: '1', type: 2, time: new Date(), amount: 500_00 });
  await phone.open('shop-app/preorder.html', {
    loggedIn: driver,
    store: settledGoods(city, ['牛奶'], driver),
  });
  const payByCard = async () => {
    await choose(phone, '员工卡');
    await pay(phone).tap();
    await phone.screen.getByRole('button', { name: '确定' }).tap();
  };
  return { driver, card, balance: card.balance, payByCard };
}

for (const [what, arrive] of [
  ['failed', (city: CityServer) => city.fail(addOrder, 'nothing', { once: true })],
  ['was not heard of', (city: CityServer) => city.lose(addOrder, { once: true })],
] as const) {
  test(`a staff card pays once after WeChat ${what}, though nobody says that it has`, async ({
    phone,
    city,
  }) => {
    const { driver, card, balance, payByCard } = await openForStaff(phone);
    await choose(phone, '微信');
    arrive(city);
    city.fail(orderList, 'nothing');
    await pay(phone).tap();
    await phone.showsToast('网络不稳定，没有扣款，请重试');
    city.lose(addOrder, { once: true });
    await payByCard();
    await expect(unclear(phone)).toBeVisible();
    city.forgetScenes();
    await button(phone, '重试').tap();
    await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
    expect(balance - card.balance).toBe(47_00);
    expect(ordersOf(phone, driver).filter(({ state }) => state === 1)).toHaveLength(1);
  });
}

test('a staff card pays an order for which WeChat was to pay, and which is found only then', async ({
  phone,
  city,
}) => {
  const { driver, card, balance, payByCard } = await openForStaff(phone);
  await choose(phone, '微信');
  await loseOrder(phone);
  city.forgetScenes();
  // Nor does anybody say that it has.
  city.lose(payOrder, { once: true });
  await payByCard();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(balance - card.balance).toBe(47_00);
  expect(ordersOf(phone, driver)).toHaveLength(1);
});

test('who orders something else before it is known whether a staff card has paid hears of the first, then has both', async ({
  phone,
  city,
}) => {
  const { driver, payByCard } = await openForStaff(phone);
  city.lose(addOrder, { once: true });
  city.fail(orderList, 'nothing');
  await payByCard();
  await expect(unclear(phone)).toBeVisible();
  await phone.open('shop-app/preorder.html', { store: settledGoods(city, ['毛巾'], driver) });
  await payByCard();
  await phone.showsToast('刚才提交的还没有结果，请稍后再试');
  city.forgetScenes();
  await payByCard();
  await phone.showsToast(/刚才的订单已经支付成功/);
  await phone.goBack();
  await payByCard();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone, driver).map(({ goods }) => goods[0]!.name.slice(0, 2))).toEqual(['牛奶', '毛巾']);
});

test('what a staff card has paid although nobody said so is not paid again with a remark', async ({
  phone,
  city,
}) => {
  const { driver, card, balance, payByCard } = await openForStaff(phone);
  city.lose(addOrder, { once: true });
  city.fail(orderList, 'nothing');
  await payByCard();
  await expect(unclear(phone)).toBeVisible();
  await button(phone, '重试').tap();
  await expect(unclear(phone)).toBeVisible();
  // The phone loads the page anew; its user comes back to the choice, and thinks of something more.
  await phone.reload();
  await phone.top.getByRole('textbox', { name: '留言：' }).fill('放门口');
  city.forgetScenes();
  await payByCard();
  await phone.showsToast(/刚才的订单已经支付成功/);
  await expect(phone.top.getByText('等待卖家发货').first()).toBeVisible();
  expect(balance - card.balance).toBe(47_00);
  await phone.goBack();
  await payByCard();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone, driver).map(({ form }) => form.parts[0]!.memo)).toEqual([undefined, '放门口']);
});

test('who takes the tries that are left has them once, also when the answer gets lost', async ({
  phone,
  city,
}) => {
  await openTries(phone);
  const before = ordersOf(phone).length;
  await choose(phone, '试豆支付');
  city.answer(orderTries, { OUT_OF_STOCK: 1, STOCK: 2 }, { once: true });
  await pay(phone).tap();
  const takeRest = phone.screen.getByRole('button', { name: '确定' });
  await takeRest.waitFor();
  city.lose(orderTries, { once: true });
  await takeRest.tap();
  await expect(phone.top.getByRole('heading', { name: /支付成功|恭喜您试手气成功/ })).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('an order that never got through can be tried again as soon as there is reception', async ({
  phone,
  city,
}) => {
  await openTries(phone);
  const before = ordersOf(phone).length;
  const payByBeans = async () => {
    await choose(phone, '试豆支付');
    await pay(phone).tap();
  };
  for (const comeBack of [
    () => button(phone, '重试').tap(),
    async () => {
      await button(phone, '我的订单').tap();
      await expect.poll(() => phone.lastAddress()).toContain('shop-app/orderlist.html');
      await phone.goBack();
    },
  ]) {
    city.change({ online: false });
    await payByBeans();
    await expect(unclear(phone)).toBeVisible();
    city.change({ online: true });
    await comeBack();
    await expect(pay(phone)).toBeVisible();
  }
  await payByBeans();
  await expect(phone.top.getByRole('heading', { name: /支付成功|恭喜您试手气成功/ })).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('an order goes to the picked address, also when the city refuses to price it once', async ({
  phone,
  city,
}) => {
  await open(phone, ['绿茶', '砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  city.refuse(settlement, 'SYS1', '系统繁忙', { once: true });
  await sendTo(phone, '王建国');
  await phone.showsToast('系统繁忙');
  await pay(phone).tap();
  await phone.showsToast('订单信息已更新，请确认后支付');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();

  // Where the city does not deliver, the address on the screen stays.
  for (const _ of '12') city.refuse(settlement, 'SYS2', '该地区不配送', { once: true });
  await sendTo(phone, '王小满');
  await phone.showsToast('该地区不配送');
  await pay(phone).tap();
  await phone.showsToast('收货地址有变动，请确认后支付');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();

  // The address is deleted elsewhere: nothing goes to another one before the user has read so.
  city.residents.withPhone(wang.phone)!.addresses.pop();
  await row(phone, '优惠券').tap();
  await button(phone, '不使用优惠券').tap();
  await phone.showsToast('收货地址有变动，请确认后支付');
  await expect(phone.top.getByText('王小满')).toBeVisible();
});

test('what is picked for another order is not for the one below it', async ({ phone }) => {
  await open(phone, ['砂锅']);
  await phone.go('kqapp://open/shop-app/preorder.html');
  await expect(pay(phone)).toBeVisible();
  await sendTo(phone, '王建国');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await phone.goBack();
  await phone.reload();
  await expect(pay(phone)).toBeEnabled();
  await expect(phone.top.getByText('王小满')).toBeVisible();
});

test('who never hears whether beans have paid is led to the orders', async ({ phone, city }) => {
  await openTries(phone);
  await choose(phone, '试豆支付');
  city.fail(orderTries, 'nothing');
  city.fail(orderList, 'nothing');
  await pay(phone).tap();
  await expect(unclear(phone)).toBeVisible();
  await expect(pay(phone)).toHaveCount(0);
  // Much later the phone no longer knows what to look for: that is no reason to offer it again.
  await phone.browserPage.evaluate(() => localStorage.removeItem('note.unclear'));
  await button(phone, '重试').tap();
  await button(phone, '我的订单').tap();
  await expect.poll(() => phone.lastAddress()).toContain('shop-app/orderlist.html');
});

test('a payment that is cancelled leaves one order, which is paid from the orders', async ({ phone }) => {
  const before = ordersOf(phone).length;
  await open(phone, ['绿茶', '砂锅'], { payment: 'refused' });
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付失败' })).toBeVisible();
  await button(phone, '返回').tap();
  await expect(phone.top.getByRole('heading', { name: '订单已提交' })).toBeVisible();
  await button(phone, '我的订单').tap();
  await phone.browserPage.evaluate(() => {
    window.phone!.scene.payment = 'paid';
  });
  await button(phone, '付款').first().tap();
  await phone.screen.getByText('微信').tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(
    ordersOf(phone)
      .slice(before)
      .map(({ state }) => state),
  ).toEqual([1]);
});

test('a staff card pays when its owner has said so, once', async ({ phone, city }) => {
  const { driver } = holders;
  const user = city.residents.withPhone(driver.phone)!;
  const card = user.cards[1]!;
  card.move({ orderNo: '1', type: 2, time: new Date(), amount: 500_00 });
  const { balance } = card;
  await phone.open('shop-app/preorder.html', {
    store: { VENMARSESSION: city.residents.logIn(user), ...settledGoods(city, ['牛奶'], driver) },
  });
  await choose(phone, '员工卡');
  await pay(phone).tap();
  await phone.showsToast('请选择收货地址');
  await button(phone, '新增收货地址').tap();
  await phone.top.getByRole('textbox', { name: '姓名' }).fill('刘芳');
  await phone.top.getByRole('textbox', { name: '电话' }).fill(driver.phone);
  await phone.top.getByRole('textbox', { name: '详细地址' }).fill('花园路1号');
  await phone.top.getByRole('button', { name: /^地区/ }).tap();
  await phone.screen.getByRole('button', { name: '确定' }).tap();
  await button(phone, '保存').tap();

  const { screen } = phone;
  await pay(phone).tap();
  await expect(screen.getByText('员工卡支付：￥47', { exact: true })).toBeVisible();
  await screen.getByRole('button', { name: '取消' }).tap();
  expect(city.asked(settlement)).toHaveLength(1);
  await pay(phone).dblclick();
  await screen.getByRole('button', { name: '确定' }).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  await expect(row(phone, '付款方式')).toContainText('员工卡');
  expect(balance - card.balance).toBe(47_00);
  expect(city.asked(addOrder)).toHaveLength(1);

  // The same goods once more are another order, also when the city does not hear of it at first.
  await phone.open('shop-app/preorder.html', { store: settledGoods(city, ['牛奶'], driver) });
  await choose(phone, '员工卡');
  city.fail(addOrder, { status: 500 }, { once: true });
  await pay(phone).tap();
  await screen.getByRole('button', { name: '确定' }).tap();
  await phone.showsToast(/网络好像开小差咯/);
  expect(balance - card.balance).toBe(47_00);
  await pay(phone).tap();
  await screen.getByRole('button', { name: '确定' }).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(balance - card.balance).toBe(94_00);
});

test('goods that are fetched in a shop need no address, and lead to their codes', async ({ phone, city }) => {
  await phone.open('shop-app/preorder.html?biz=extractedpreorder', {
    loggedIn: true,
    // The user has looked at a trial before.
    store: { ...settledGoods(city, ['拿铁']), slkfjlasjordertype114: '5' },
    scene: { payment: 'paid' },
  });
  await expect(pay(phone)).toBeEnabled();
  const address = phone.top.locator('has-default-addr-info-display, no-default-addr-info-display');
  await expect(address).toHaveCount(0);
  await pay(phone).tap();
  await choose(phone, '微信');
  expect(city.asked(addOfflineOrder)).toEqual([]);
  await pay(phone).tap();
  await expect(phone.top.locator('.amount')).toHaveText('18.00元');
  await button(phone, '查看订单').tap();
  await expect.poll(() => phone.lastAddress()).toContain('city-app/ticketdetail.html');
});

test('a page that is loaded anew while the phone pays goes on with its order, and offers nothing again', async ({
  phone,
}) => {
  const before = ordersOf(phone).length;
  await open(phone, ['砂锅'], { payment: 'paid' });
  const pays = await phone.hold('doPayment');
  await choose(phone, '微信');
  await pay(phone).tap();
  await expect.poll(() => phone.asked('doPayment')).toHaveLength(1);
  expect(await phone.stored('orderiddkljfja08')).toBe(ordersOf(phone).at(-1)!.id);
  await phone.reload();
  await expect(phone.top.getByRole('heading', { name: '正在确认付款' })).toBeVisible();
  await pays();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  await phone.goBack();
  await phone.reload();
  await expect(phone.top.getByText('没有待确认的订单')).toBeVisible();
  expect(ordersOf(phone)).toHaveLength(before + 1);
});

test('a price that has risen and an address that is gone are shown as they are now, before anything is ordered', async ({
  phone,
  city,
}) => {
  const user = city.residents.withPhone(wang.phone)!;
  await open(phone, ['砂锅'], { payment: 'paid' });
  await choose(phone, '微信');
  const price = await phone.top.locator('.pay b').textContent();
  city.shop.goods.find(({ name }) => name.startsWith('砂锅'))!.skus[0]!.price += 1_00;
  user.addresses.shift();
  city.refuse(settlement, 'ADDR10001', '地址不存在', { once: true });
  await pay(phone).tap();
  await phone.showsToast('价格有变动，请重新确认');
  await expect(phone.top.getByText('王建国（爸爸）')).toBeVisible();
  await expect(phone.top.locator('.pay b')).not.toHaveText(price!);
  await pay(phone).tap();
  await expect(phone.top.getByRole('heading', { name: '支付成功' })).toBeVisible();
  expect(ordersOf(phone).at(-1)).toMatchObject({ form: { address: { ADDR_ID: '8002' } } });
});

test('an empty address is none', async ({ phone, city }) => {
  const [[key, settled]] = Object.entries(settledGoods(city, ['砂锅'])) as [[string, string]];
  const reply = JSON.parse(settled);
  reply.BODY.ADDR = {};
  await phone.open('shop-app/preorder.html', { loggedIn: true, store: { [key]: JSON.stringify(reply) } });
  await choose(phone, '微信');
  await pay(phone).tap();
  await phone.showsToast('请选择收货地址');
  expect(city.asked(addOrder)).toEqual([]);
});

test('what has no price is not ordered until the city has named one', async ({ phone, city }) => {
  const [[key, settled]] = Object.entries(settledGoods(city, ['砂锅'])) as [[string, string]];
  const reply = JSON.parse(settled);
  delete reply.BODY.PAY_FEE;
  await phone.open('shop-app/preorder.html', { loggedIn: true, store: { [key]: JSON.stringify(reply) } });
  await choose(phone, '微信');
  await pay(phone).tap();
  await phone.showsToast('订单信息已更新，请确认后支付');
  await expect(phone.top.locator('.pay b')).toHaveText(/^￥\d/);
  expect(city.asked(addOrder)).toEqual([]);
});

test('money that comes after the order has closed goes back, and the user reads so', async ({ phone }) => {
  const confirm = phone.screen.getByRole('button', { name: '确认支付', exact: true });
  const payTooLate = async () => {
    await confirm.waitFor();
    await phone.passTime(40);
    await confirm.tap();
    await expect(phone.top.getByRole('heading', { name: '订单已关闭' })).toBeVisible();
    await expect(phone.top.getByText('如果已经付款，钱会原路退回')).toBeVisible();
  };
  await open(phone, ['砂锅']);
  await choose(phone, '微信');
  await pay(phone).tap();
  await payTooLate();

  await phone.restart('bus-app/toPay.html', { loggedIn: true });
  await button(phone, '确认购买').tap();
  await payTooLate();
});
