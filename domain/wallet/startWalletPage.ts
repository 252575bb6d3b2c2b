import { html, nothing } from 'lit';
import { icCardList } from '../../contract/cards';
import { AskedState, couponList, ticketList, voucherList } from '../../contract/wallet';
import { goToPlace } from '../../framework/page/moduleLoader';
import { textGlobal } from '../../framework/runtime/globals';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import { textHandOver } from '../../framework/runtime/store/handOver';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/NoData';
import { ownList, startTabsPage } from '../../framework/widgets/lists/startTabsPage';
import { readICCard } from '../cards/ICCard';
import { icCardBar, icCardRow } from '../cards/icCardRows';
import '../coupons/CouponCell';
import { appPlaces } from '../places/appPlaces';
import { TicketInvalidPlace } from '../places/cityPlaces';
import { loginPlace, openLoginPlace } from '../places/loginPlace';
import { readOrderTicket } from './HeldTicket';
import {
  CODE,
  COUPON,
  isSpentWallet,
  openCouponDetail,
  openHeldCodes,
  openHeldTickets,
  openTicketDetail,
  TICKET,
} from './openWalletPages';
import { useOfCoupon } from './useCoupon';
import { type OrderVoucher, readOrderVoucher } from './Voucher';
import './VoucherModule';
import { readWalletCoupon, type WalletCoupon } from './WalletCoupon';

const voucherRow = (open: (orderNo: string) => void) => (voucher: OrderVoucher) =>
  html`<voucher-module .voucher=${voucher} .act=${() => open(voucher.orderNo)}></voucher-module>`;

const shownCouponRow = (coupon: WalletCoupon) =>
  html`<coupon-cell whole .coupon=${coupon} .act=${() => openCouponDetail(coupon.couponNo)}></coupon-cell>`;

function couponRow(coupon: WalletCoupon) {
  const use = useOfCoupon(coupon);
  return html`<coupon-cell .coupon=${coupon} .act=${use}>
    ${use ? html`<x-tap-button small kind="outline" @click=${use}>使用</x-tap-button>` : nothing}
  </coupon-cell>`;
}

/** The kind of things that another page wants to be seen first. */
const firstKind = textHandOver('dmgunsmjdh527cwgea', 'phone');

/**
 * Starts the wallet: what the user holds, or, where the page's address says so, what no longer serves. As a place of
 * the login page it has coupons and tickets, and codes only for who comes for them.
 */
export function startWalletPage(): void {
  const isSpent = isSpentWallet();
  const isLoginPlace = Boolean(loginPlace());
  const pageSize = isLoginPlace ? 10 : 6;
  const kind = new URLSearchParams(location.search).get('type') || firstKind.takeOpenedFor();
  const empty = html`<no-data kind="ticket" text=${isSpent ? '没有失效的卡券' : ''}></no-data>`;
  const vouchers = ownList({
    title: '电子票',
    call: voucherList,
    own: { STATE: isSpent ? AskedState.spent : AskedState.usable },
    read: (sent) => readOrderVoucher(sent, isLoginPlace ? isSpent : undefined),
    row: voucherRow(isLoginPlace ? openHeldCodes : openTicketDetail),
    pageSize,
    empty,
  });
  const tickets = ownList({
    title: '票码',
    call: ticketList,
    own: { STATE: isSpent ? AskedState.spent : AskedState.usable },
    read: (sent) => readOrderTicket(sent, isSpent),
    row: voucherRow(openHeldTickets),
    pageSize,
    empty,
  });
  const coupons = ownList({
    title: '优惠券',
    call: couponList,
    own: { STATE: isSpent ? AskedState.spentCoupons : AskedState.usable },
    read: (sent) => readWalletCoupon(sent, isSpent),
    row: isLoginPlace ? shownCouponRow : couponRow,
    pageSize,
    empty,
  });
  const cards = ownList({
    title: '公交卡',
    call: icCardList,
    own: {},
    read: readICCard,
    row: icCardRow,
    pageSize,
    empty: html`<no-data kind="card"></no-data>`,
    below: icCardBar,
  });
  const lists: Record<string, typeof vouchers> = { [COUPON]: coupons, [TICKET]: tickets, [CODE]: vouchers };
  const ownTabs = isSpent ? [vouchers, coupons] : [vouchers, coupons, cards];
  const placeTabs = kind === CODE ? [coupons, tickets, vouchers] : [coupons, tickets];
  const tabs = isLoginPlace ? placeTabs : ownTabs;

  startTabsPage({
    tabs,
    selected: Math.max(0, tabs.indexOf(lists[kind ?? '']!)),
    begin() {
      setTitle(isSpent ? '失效卡券' : '我的卡券');
      if (!isSpent) setRightItem({ id: 'spent', icon: `${textGlobal('LOSE_TICKET')}.png` });
    },
    onMenuSelect: () => (isLoginPlace ? openLoginPlace : goToPlace)(TicketInvalidPlace),
    places: appPlaces,
  });
}
