import { CardState } from '../contract/cards';
import { goodsDetail } from '../contract/goods';
import { canRecharge, orderRecharge, skuCoupons } from '../contract/recharge';
import { RechargePlace } from '../domain/places/cardPlaces';
import { SESSION_KEY } from '../framework/runtime/store/session';
import type { CityServer } from '../simulator/city/CityServer';
import { holders } from '../simulator/city/cards/holders';
import { PhoneCard } from '../simulator/city/cards/PhoneCard';
import { rechargeGoods } from '../simulator/city/cards/rechargeGoods';
import type { Scene } from '../simulator/phone/Scene';
import { choose, expect, field, type StoryPhone, test } from './story';

const RESULT = 'kqapp://open/buscard-app/rechargesuccess.html';

const cardOf = (city: CityServer, { phone }: { phone: string }) => city.residents.withPhone(phone)!.cards[0]!;

/** Opens the page from the card of the resident who rides on most days. */
const open = (phone: StoryPhone, scene: Partial<Scene> = {}) =>
  phone.open('buscard-app/recharge.html', {
    loggedIn: true,
    store: { rechargedcard: cardOf(phone.desk.city, holders.rider).number },
    scene,
  });

const payButton = (phone: StoryPhone) => phone.top.getByRole('button', { name: /^支付/ });
const recordOf = async (phone: StoryPhone) => JSON.parse((await phone.stored(RechargePlace.token))!);
const orders = (city: CityServer) => city.asked(orderRecharge).map(({ parameters }) => parameters);

test('50 yuan with a coupon are on the card once, however fast somebody taps', async ({ phone, city }) => {
  const card = cardOf(city, holders.rider);
  const before = card.balance;
  await open(phone, { payment: 'paid' });
  await choose(phone, /^50元/);
  await expect(phone.top.getByRole('button', { name: /满50减5元/ })).toBeVisible();
  await payButton(phone).tap();
  await phone.showsToast('请选择支付方式');

  await choose(phone, '微信');
  const ordered = city.hold(orderRecharge);
  await payButton(phone).dblclick();
  await payButton(phone).tap({ force: true });
  ordered();
  await expect.poll(() => phone.lastAddress()).toContain(RESULT);
  expect(orders(city)).toEqual([
    expect.objectContaining({ SKU_ID: '710050', PRICE: '45.00', CARD_NO: card.number, PAYMENT: 'WXPAY' }),
  ]);
  expect(await recordOf(phone)).toMatchObject({
    COIN: '50元',
    PRICE: '45.00',
    PAYMENT: 'WXPAY',
    STAFF: '-1',
  });
  await expect.poll(() => card.balance - before).toBe(50_00);
  await expect(payButton(phone)).toHaveCount(0);
});

test('who is refused an old price pays the new one', async ({ phone, city }) => {
  await open(phone, { payment: 'paid' });
  await choose(phone, /^20元/);
  await choose(phone, '微信');
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥20.00');
  const SKU_MAP = { '61:2000': { skuid: '710020', sale_price: '19.00' } };
  city.answer(goodsDetail, { ...rechargeGoods[0]!, SKU_MAP });
  city.refuse(orderRecharge, 'VCD100010', '价格有变动，请重新选择', { once: true });
  await payButton(phone).tap();
  await phone.showsToast('价格有变动，请重新选择');
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥19.00');
  await payButton(phone).tap();
  await expect.poll(() => orders(city).map(({ PRICE }) => PRICE)).toEqual(['20.00', '19.00']);
});

test('who cancels a payment pays another amount, and nothing of the first', async ({ phone, city }) => {
  await open(phone);
  await choose(phone, /^100元/);
  await choose(phone, '支付宝');
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥85.00');
  await payButton(phone).tap();
  await phone.screen.getByRole('button', { name: '取消支付' }).tap();
  await expect.poll(() => city.asked(skuCoupons)).toHaveLength(2);
  await expect(payButton(phone)).toBeEnabled();

  await choose(phone, /^20元/);
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥20.00');
  await payButton(phone).tap();
  await phone.screen.getByRole('button', { name: '确认支付' }).tap();
  await expect.poll(() => phone.lastAddress()).toContain(RESULT);
  const [, second] = orders(city);
  expect(second).toMatchObject({ SKU_ID: '710020', COIN: '20元', PRICE: '20.00' });
  expect(second).not.toHaveProperty('COUPON_NO');
  expect(await recordOf(phone)).toMatchObject({ COIN: '20元', PRICE: '20.00' });
});

test('coupons of an earlier amount are not in force for the next, and the user may keep a coupon', async ({
  phone,
  city,
}) => {
  await open(phone, { payment: 'refused' });
  await choose(phone, '微信');
  const late = city.hold(skuCoupons, { once: true });
  await choose(phone, /^100元/);
  await expect.poll(() => city.asked(skuCoupons)).toHaveLength(1);
  await choose(phone, /^50元/);
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥45.00');
  late();

  await phone.top.getByRole('button', { name: /满50减5元/ }).tap();
  await choose(phone, '不使用优惠券');
  await phone.top.getByRole('button', { name: '确定' }).tap();
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥50.00');
  await payButton(phone).tap();
  await expect.poll(() => orders(city)).toHaveLength(1);
  expect(orders(city)[0]).not.toHaveProperty('COUPON_NO');
});

test('a number that is corrected while it is checked leads to its own holder only', async ({
  phone,
  city,
}) => {
  const { newcomer, driver, frozen } = holders;
  const before = cardOf(city, driver).balance;
  await open(phone, { payment: 'paid' });
  await choose(phone, /^20元/);
  await choose(phone, '微信');
  await phone.top.getByRole('tab', { name: '为他人充值' }).tap();
  const box = phone.top.getByRole('textbox');
  const status = phone.top.getByRole('status');

  const late = city.hold(canRecharge, { once: true });
  await box.pressSequentially(newcomer.phone);
  await expect.poll(() => city.asked(canRecharge)).toHaveLength(1);
  await box.fill(frozen.phone);
  await expect(status).toHaveText('此号码云卡已被冻结');
  late();
  // What is asked after the late answer is answered after it.
  await choose(phone, /^200元/);
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥190.00');
  await expect(status).toHaveText('此号码云卡已被冻结');
  await expect(payButton(phone)).toBeDisabled();
  await choose(phone, /^20元/);

  await box.fill(driver.phone);
  await expect(status).toHaveText('此号码已开通云卡(芳)');
  await box.press('Backspace');
  await expect(payButton(phone)).toBeDisabled();
  await box.press('0');
  await payButton(phone).tap();
  await expect.poll(() => cardOf(city, driver).balance - before).toBe(20_00);
  expect(orders(city)).toEqual([expect.objectContaining({ PHONE: driver.phone })]);
});

test('the card that was tapped gets the money, also after a new login and when the phone has loaded the page anew', async ({
  phone,
  city,
}) => {
  const second = new PhoneCard('zdk_buscard', '9801000000009902', CardState.open);
  city.residents.withPhone(holders.rider.phone)!.cards.push(second);
  await phone.open('buscard-app/recharge.html', {
    loggedIn: true,
    store: { rechargedcard: second.number },
    scene: { payment: 'paid' },
  });
  const shown = phone.top.getByText(second.number);
  await expect(shown).toBeVisible();

  // The session has ended, and the same user logs in above the page.
  city.residents.logOut((await phone.stored(SESSION_KEY))!);
  await choose(phone, /^50元/);
  await field(phone, '请输入手机号码').fill(holders.rider.phone);
  await field(phone, '请输入密码').fill('abc123');
  await phone.top.getByRole('button', { name: '登录', exact: true }).tap();
  await expect(shown).toBeVisible();
  await phone.reload();
  await expect(shown).toBeVisible();
  await choose(phone, /^20元/);
  await choose(phone, '微信');
  await payButton(phone).tap();
  await expect.poll(() => second.balance).toBe(20_00);
});

test('who left while the phone paid, and comes again, begins with the amounts', async ({ phone, city }) => {
  await open(phone);
  await choose(phone, /^50元/);
  await choose(phone, '微信');
  await payButton(phone).tap();
  await expect(phone.screen.getByRole('button', { name: '取消支付' })).toBeVisible();
  await phone.startAgain('buscard-app/recharge.html', {});
  await choose(phone, /^100元/);
  await expect(payButton(phone)).toHaveAccessibleName('支付 ￥85.00');
  expect(await phone.pages()).toHaveLength(1);
  expect(orders(city)).toHaveLength(1);
});

test('after a payment that the phone says nothing of, the result page asks the city', async ({
  phone,
  city,
}) => {
  await open(phone, { payment: 'unanswered' });
  await choose(phone, /^50元/);
  await choose(phone, '微信');
  await payButton(phone).tap();
  await expect.poll(() => phone.lastAddress()).toContain(RESULT);
  expect(orders(city)).toHaveLength(1);
});

test('an order that failed can be sent again at once', async ({ phone, city }) => {
  await open(phone, { payment: 'paid' });
  await choose(phone, /^20元/);
  await choose(phone, '支付宝');
  city.refuse(orderRecharge, '400011', '', { once: true });
  await payButton(phone).tap();
  await phone.showsToast(/没有扣款，请重试/);
  await payButton(phone).tap();
  await expect.poll(() => phone.lastAddress()).toContain(RESULT);
});

test('a staff card is recharged without coupons, also by who comes from an advertisement', async ({
  phone,
  city,
}) => {
  const driver = city.residents.withPhone(holders.driver.phone)!;
  await phone.open('buscard-app/recharge.html?staff=1', {
    store: { [SESSION_KEY]: city.residents.logIn(driver) },
    scene: { payment: 'paid' },
  });
  await choose(phone, /^200元/);
  await choose(phone, '支付宝');
  await payButton(phone).tap();
  await expect.poll(() => phone.lastAddress()).toContain(RESULT);
  expect(orders(city)).toEqual([
    expect.objectContaining({ CARD_NO: driver.cards[1]!.number, PRICE: '180.00' }),
  ]);
  expect(await recordOf(phone)).toMatchObject({ STAFF: '1' });
  expect(city.asked(skuCoupons)).toEqual([]);
});

test('who has no card that can be used orders nothing', async ({ phone, city }) => {
  const frozen = city.residents.withPhone(holders.frozen.phone)!;
  await phone.open('buscard-app/recharge.html', { store: { [SESSION_KEY]: city.residents.logIn(frozen) } });
  await choose(phone, /^20元/);
  await choose(phone, '支付宝');
  await payButton(phone).tap();
  await phone.showsToast('没有可以充值的卡');
  expect(orders(city)).toEqual([]);
});
