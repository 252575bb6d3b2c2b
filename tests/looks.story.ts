import type { Locator } from '@playwright/test';
import axe from 'axe-core';
import { OrderState, OrderType } from '../contract/orders';
import { RefundState } from '../contract/refunds';
import { FAVOURITE_LINES_KEY } from '../domain/bus/storeKeys';
import { pages } from '../pages';
import { placeNamed } from '../simulator/city/bus/places';
import { routePlans } from '../simulator/city/bus/routeReply';
import type { CityServer } from '../simulator/city/CityServer';
import { holders } from '../simulator/city/cards/holders';
import { wang } from '../simulator/city/Residents';
import { trialCalendar } from '../simulator/city/trials/trialCalendar';
import { withLongNames } from '../simulator/longNames';
import { exampleAddress } from '../tools/exampleAddress';
import { layoutFaults } from './layoutFaults';
import { logIn } from './logIn';
import { settledGoods } from './settledGoods';
import { settledTries } from './settledTries';
import { expect, type StoryPhone, test } from './story';

// The smallest phone that people still have.
test.use({ viewport: { width: 320, height: 568 } });

/** What earlier pages leave for those that only show it. */
const store = {
  // A thermos.
  daefho3yfefenfea893: '3001101',
  klggnjhicouponlist: JSON.stringify([
    {
      COUPON_ID: 'C1',
      STATE: 1,
      NAME: '满100减15元',
      COUPON_TYPE: 1,
      SCENE_TYPE: 0,
      COUPON_FEE: 15,
      TOP: 100,
    },
  ]),
  commentlistspuid: '3001101',
  // An issue of a draw that is over.
  dlkfjalsjfnesdfmwnn: '9101',
  wqeirncbxjh3212fdw: '12',
  ewoiknoklmvlon: '60001',
  recordNo: '3001',
  applyRecordId: '3001',
  oqzqztxm87738pi: JSON.stringify({
    RSPCD: '000000',
    BODY: { APPLY_ID: '1', STATE: -1, REAL_NAME: '何静', ID_CARD_NUMBER: '980102199003071234' },
  }),
  history_versions: '1.0',
  openedNotice: JSON.stringify({ title: '12路临时绕行', time: '2024-06-05 08:00:00', content: '道路施工' }),
  Notice_detail: JSON.stringify({ NOTICE_TIME: '2024-06-05 08:00:00', NOTICE_CONTENT: '<p>道路施工</p>' }),
  [FAVOURITE_LINES_KEY]: JSON.stringify([
    {
      SUBROUTE_ID: 1012,
      SUBROUTE_NAME: '12路（经停东部新城综合交通换乘枢纽）',
      BUS_START_STATION: '铁路新村（泓岭市东部新城综合交通换乘枢纽北侧）',
      BUS_END_STATION: '中心医院（新院区门诊综合大楼及公共服务中心北侧）',
      START_TIME: '05:30',
      END_TIME: '22:30',
      PRICE: '2.00',
      TYPE: 1,
      GOTO_URL: 'Line.html?BUS_DIRECTION=1&NAME=12&ID=1012',
    },
  ]),
  bookmealchoice: JSON.stringify({
    MEAL_ID: 'M1',
    MEAL_NAME: '工作午餐（泓岭市东部新城综合交通换乘枢纽及公共服务中心北侧）',
    PAY_FEE: '12.50',
    DATES: ['2024-06-05', '2024-06-06'],
  }),
  staffstoreid: '3101',
  recharge: JSON.stringify({
    COIN: '50元',
    PRICE: '50',
    ORDER_ID: '2026010100002',
    PAYMENT: 'WXPAY',
    STAFF: '-1',
  }),
};

/** The user's last ride, as the bill of the card leaves it. */
function lastRide({ residents }: CityServer) {
  const { number, movements } = residents.withPhone(wang.phone)!.cards[0]!;
  const { orderNo } = movements.findLast(({ ride }) => ride)!;
  return {
    iyyrlboejkh1t0: number,
    consumetradetype: '13',
    consumetradeno: JSON.stringify({ OUT_TRADE_NO: orderNo }),
    paidride: orderNo,
  };
}

/** What the user has ordered, and where it is. */
function ordered({ residents }: CityServer) {
  const { orders, pickUps, ticketOrders } = residents.withPhone(wang.phone)!;
  const sent = orders.find(({ state }) => state === OrderState.sent)!;
  const refunds = orders.flatMap(({ goods }) => goods).flatMap((each) => each.refunds ?? []);
  const { id, form, most } = refunds.find(({ state }) => state === RefundState.toBeReturned)!;
  return {
    orderiddkljfja08: orders.at(-1)!.id,
    // An order to comment on.
    comentarydsalfjwi: orders.find(({ receivedAt }) => receivedAt)!.id,
    logisticsorderid: sent.id,
    reljfknsoqlrefundid: id,
    fdjlasjmdatarefund11: JSON.stringify({
      ...form,
      ORDER_ID: sent.id,
      SKU_ID: sent.goods[0]!.skuId,
      REFUNDABLE_FEE: most / 100,
    }),
    askfjashgnmhuieng: pickUps[0]!.orderNo,
    TICKET: JSON.stringify({ ORDER_NO: ticketOrders.at(-1)!.orderNo }),
  };
}

const shownTrial = (city: CityServer) => ({ '34370fehnlfnl34000fh': trialCalendar(city).on(0)[0]!.id });
/** It lies where the shop leaves its own. */
const settledTrial = {
  temporderji111dkjaf: JSON.stringify({
    PAY_MODE: 1,
    COUNT_FEE: 30,
    STORE_NAME: '湖畔生活馆（泓岭市东部新城综合交通换乘枢纽及公共服务中心北侧）',
    POINTS: 694,
    DAY_SKU: {
      DAY_SKU_ID: '1',
      SKU_NUM: 1,
      PAY_MODE: 1,
      PAY_PRICE: 30,
      LIST_PRICE: 89,
      TITLE: '保温杯（泓岭市东部新城综合交通换乘枢纽及公共服务中心北侧）',
      PROPS_NAME: '米白 350毫升',
    },
  }),
};
/** An order whose lucky numbers are told. */
function drawnOrder({ residents }: CityServer) {
  const { id } = residents.withPhone(wang.phone)!.orders.find(({ type }) => type === OrderType.draw)!;
  return { fasdfasfoiewrwqn365: id };
}

/** The plans from the university to the town hall. */
const plannedWay = (city: CityServer) => ({
  routeDetails: withLongNames(
    JSON.stringify(routePlans(placeNamed('泓岭大学'), placeNamed('市政府'), 'changes', city.now())),
  ),
});

/** What the user's past leaves. */
const leftOf = (city: CityServer) => ({
  ...shownTrial(city),
  ...lastRide(city),
  ...settledGoods(city, ['泓岭公交', '砂锅']),
  ...settledTries(1),
  ...ordered(city),
  ...drawnOrder(city),
  ...plannedWay(city),
});

/** Their colour is given, pale as it is. */
const PALE_TEXTS = /正在加载|已显示全部|这里空空如也|失效/;

/** Only the simulated phone has its pages in frames. In a web view a page without buttons scrolls, too. */
const SCROLLING_PAGE = /^scrollable-region-focusable: <html/;

/** What somebody with weak eyes, or with none, would miss on the page in front. */
async function accessFaults({ top }: StoryPhone): Promise<string[]> {
  const body = await top.locator('body').elementHandle();
  const frame = (await body!.ownerFrame())!;
  await frame.evaluate(axe.source);
  const faults = await frame.evaluate(async () => {
    const { violations } = await (window as unknown as { axe: typeof axe }).axe.run({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21aa', 'wcag22aa'],
      // The shell names some pages itself.
      rules: { 'document-title': { enabled: false } },
      resultTypes: ['violations'],
    });
    return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
  });
  return faults.filter((fault) => !PALE_TEXTS.test(fault) && !SCROLLING_PAGE.test(fault));
}

const apps = new Set(pages.map(({ address }) => address.split('/')[0]!));
for (const app of apps) {
  test(`the pages of ${app} can be read and tapped on the smallest phone`, async ({ phone, city }) => {
    test.slow();
    await phone.open('', {
      loggedIn: true,
      store: { ...store, ...leftOf(city), ...(app === 'trial-app' && settledTrial) },
      scene: { longNames: true },
    });
    const [resident, driver] = [wang, holders.driver].map((user) => logIn(city, user));
    for (const page of pages.filter(({ address }) => address.startsWith(`${app}/`))) {
      // Only the staff books meals.
      const user = page.address.includes('/bookmeal') ? driver : resident;
      await phone.browserPage.evaluate(
        ([address, login]) => {
          Object.assign(localStorage, login);
          return window.phone!.start(address);
        },
        [exampleAddress(page), user] as const,
      );
      await phone.settled();
      const faults = [
        ...(await phone.top.locator('body').evaluate(layoutFaults)),
        ...(await accessFaults(phone)),
      ];
      expect.soft(faults, page.address).toEqual([]);
    }
  });
}

test('names and addresses are whole where no tap shows the rest of them', async ({ phone, city }) => {
  await phone.open('');
  for (const [page, texts, user] of [
    ['shop-app/preorder.html', 'preorder-sku-module', wang],
    ['shop-app/orderdetail.html', ':is(preorder-sku-module, has-default-addr-info-display)', wang],
    ['city-app/ticketdetail.html', 'voucher-module', wang],
    ['buscard-app/bookmealrecord.html', 'book-cell', holders.driver],
  ] as const) {
    await phone.restart(page, { loggedIn: user, store: leftOf(city), scene: { longNames: true } });
    await expect(phone.top.locator(texts).first()).toBeVisible();
    const cut = await phone.top.locator(`${texts} *`).evaluateAll((all) =>
      all
        .filter((one) => one.scrollWidth > one.clientWidth + 1 || one.scrollHeight > one.clientHeight + 1)
        .map((one) => one.textContent!.trim())
        .filter(Boolean),
    );
    expect.soft(cut, page).toEqual([]);
  }
});

test('a line that is being typed stays in sight between the keyboard and the bar at the bottom', async ({
  phone,
  city,
}) => {
  await phone.open('');
  for (const [page, name] of [
    ['shop-app/preorder.html', /留言/],
    ['bus-app/correction.html', '手机号码'],
  ] as const) {
    await phone.restart(page, { loggedIn: true, store: leftOf(city) });
    const field = phone.top.getByRole('textbox', { name }).last();
    await field.tap();
    await phone.browserPage.setViewportSize({ width: 320, height: 384 });
    await field.press('1');
    const isInSight = () =>
      field.evaluate((box) => {
        const { left, top } = box.getBoundingClientRect();
        return (box.getRootNode() as ShadowRoot).elementFromPoint(left + 9, top + 30) === box;
      });
    await expect.poll(isInSight, page).toBe(true);
    await phone.browserPage.setViewportSize({ width: 320, height: 568 });
  }
});

const boxOf = async (element: Locator) =>
  Object.values((await element.boundingBox())!).map((pixels) => Math.round(pixels));

const styleOf = (element: Locator) =>
  element.evaluate((each) => {
    const { color, backgroundColor, borderRadius, fontFamily, fontSize, fontWeight } = getComputedStyle(each);
    return { color, backgroundColor, borderRadius, fontFamily, fontSize, fontWeight };
  });

test("a page's own title bar looks like the phone's", async ({ phone }) => {
  const lookOf = async (bar: Locator) => {
    const title = bar.getByRole('heading', { name: /./ });
    const arrow = bar.getByRole('button', { name: '返回' }).locator('svg');
    return [await boxOf(title), await styleOf(title), await boxOf(arrow)];
  };
  await phone.open('bus-app/add_search_name.html?_tv=false');
  const own = await lookOf(phone.top.locator('sku-title-bar'));
  await phone.open('bus-app/add_search_name.html');
  expect(own).toEqual(await lookOf(phone.screen.locator('title-bar')));
});

test('all search fields look the same', async ({ phone }) => {
  const lookOf = async (address: string) => {
    await phone.open(address);
    const field = phone.top.locator('.search-field');
    return [(await boxOf(field))[3], await styleOf(field)];
  };
  const search = await lookOf('bus-app/SearchCar.html');
  expect(await lookOf('bus-app/siteDetails.html')).toEqual(search);
  expect(await lookOf('')).toEqual(search);
});
