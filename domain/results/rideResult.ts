import { html } from 'lit';
import { type RidePayment, ridePayment } from '../../contract/rides';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent, RecordEvent } from '../../framework/runtime/events';
import { switchGlobal, textGlobal } from '../../framework/runtime/globals';
import { getNews, type NewsItem, openNewsDetail } from '../../framework/runtime/phone/news';
import { goHome } from '../../framework/runtime/places/routers';
import { post } from '../../framework/server/post';
import { number, priceOf, type Sent, text, yuan } from '../../framework/server/sent';
import '../../framework/widgets/bars/SkuTitleBar';
import '../ads/ThirdAD';
import { knownCardNo } from '../cards/knownCards';
import { openConsumeRecord, paidRide, ridingCard } from '../cards/openCardPages';
import { listPriceAbove } from '../goods/listPriceAbove';
import '../gifts/GiftListPanel';
import { loadGifts, type RideGift, receive } from '../gifts/RideGift';
import '../news/NewsSection';
import type { Result } from './Result';
import type { ResultPageOptions } from './startResultPage';

type Ride = Sent<RidePayment>;

const NEWS_TAB = 3;

const hasDiscount = ({ DISCOUNT }: Ride) => number(DISCOUNT) > 0;

const discountRow = (ride: Ride) => ({
  label: text(ride.DISCOUNT_NAME) || '优惠',
  value: hasDiscount(ride) ? `-${yuan(ride.DISCOUNT)}` : '',
  picture: text(ride.DISCOUNT_LOGO),
});

/** Leads to the bill of the card that has paid, where the ride stands among the others. */
function openBill(): (() => void) | undefined {
  const cardNo = ridingCard.openedFor() ?? knownCardNo('zdk_buscard');
  return cardNo ? () => openConsumeRecord(cardNo, 'zdk_buscard') : undefined;
}

/** What is told of a ride, by what it was paid with. Before the city has answered, the ride is empty. */
const results = {
  plain: (ride: Ride) => ({
    amount: yuan(ride.PAY_FEE),
    rows: [
      ...(hasDiscount(ride) && switchGlobal('NEED_DISCOUNT_LOGO') ? [discountRow(ride)] : []),
      { label: '付款方式', value: text(ride.PAY_NAME) },
      { label: '乘车时间', value: text(ride.TRADE_TIME) },
      { label: '扣款时间', value: text(ride.PAY_TIME) },
      { label: '订单编号', value: text(ride.OUT_TRADE_NO) },
    ],
    ...(hasDiscount(ride) && {
      listPrice: yuan(listPriceAbove(ride.PAY_FEE, ride.LIST_PRICE)),
      hasSaved: true,
      adSlot: textGlobal('APP_CARD_PAYMENT_SUCCESS'),
    }),
  }),

  staff: (ride: Ride) => ({
    amount: yuan(ride.PAY_FEE),
    rows: [
      { label: '付款方式', value: text(ride.PAY_NAME) },
      { label: '扣款时间', value: text(ride.TRADE_TIME) },
      { label: '订单编号', value: text(ride.OUT_TRADE_NO) },
    ],
  }),

  bus: (ride: Ride) => ({
    amount: priceOf(ride.PAY_FEE),
    rows: [
      // Most rides have one. Until it is known, it keeps its place: the gifts below must not move under a finger.
      ...(hasDiscount(ride) || !text(ride.PAY_FEE) ? [discountRow(ride)] : []),
      { label: '付款方式', value: text(ride.PAY_NAME) || '公交云卡', open: openBill() },
    ],
  }),
};

const doneBar = html`<sku-title-bar heading="刷卡成功">
  <x-tap-button kind="bar" @click=${() => fire(new ModuleBackEvent())}>完成</x-tap-button>
</sku-title-bar>`;

/** Who has ridden with the city's card is rewarded, and has time to read. */
const renderBusExtras = (orderNo: string, priceAsked: Promise<void>) => html`
  <h2>本次乘车福利</h2>
  <gift-list-panel
    style="margin: calc(20 * var(--px)) 0"
    .load=${() => priceAsked.then(() => loadGifts(orderNo))}
    .receive=${(gift: RideGift) => receive(gift, orderNo)}
  ></gift-list-panel>
  <third-ad
    class="ad"
    slotId=${textGlobal('APP_BUS_CARD_PAYMENT_SUCCESS')}
    outsideSlotId=${textGlobal('APP_CARD_PAYMENT_SUCCESS_THIRD_SOURCE')}
  ></third-ad>
  <news-section
    .load=${() => getNews()}
    @open-news=${({ detail }: CustomEvent<NewsItem>) => openNewsDetail(detail)}
    @more-news=${() => goHome(NEWS_TAB)}
  ></news-section>
`;

/** What a paid ride cost. */
export function rideResult(kind: keyof typeof results): ResultPageOptions {
  const isBus = kind === 'bus';
  const bar = isBus ? doneBar : undefined;
  const orderNo = paidRide.openedFor();
  if (!orderNo) return { known: { state: 'unknown', title: '没有找到这次乘车', bar } };

  const told = results[kind];
  let begin = () => {};
  const priceAsked = new Promise<void>((resolve) => {
    begin = resolve;
  });
  const known: Result = {
    state: 'success',
    title: '支付成功',
    bar,
    ...(isBus && { below: renderBusExtras(orderNo, priceAsked), buttons: [] }),
  };
  return {
    known: { ...known, ...told({}) },
    unanswered: { ...known, note: '暂时查不到扣款金额' },
    async ask(options) {
      const answer = post(ridePayment, { OUT_TRADE_NO: orderNo }, options);
      begin();
      const ride = await answer;
      if (!ride) return undefined;
      if (isBus) fire(new RecordEvent('buscard_payments_success', { LINE: text(ride.ROUTE_NAME) }));
      return { ...known, ...told(ride) };
    },
  };
}
