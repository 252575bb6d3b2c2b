import { html, nothing } from 'lit';
import { icCardList } from '../../contract/cards';
import { couponList, voucherList } from '../../contract/wallet';
import { goToPlace } from '../../framework/page/moduleLoader';
import { textGlobal } from '../../framework/runtime/globals';
import { textHandOver } from '../../framework/runtime/handOver';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/NoData';
import { ownList, startTabsPage } from '../../framework/widgets/lists/startTabsPage';
import { readICCard } from '../cards/ICCard';
import { icCardBar, icCardRow } from '../cards/icCardRows';
import '../coupons/CouponCell';
import { appPlaces } from '../places/appPlaces';
import { TicketInvalidPlace } from '../places/cityPlaces';
import { isSpentWallet, openTicketDetail } from './openWalletPages';
import { useOfCoupon } from './useCoupon';
import { type OrderVoucher, readOrderVoucher } from './Voucher';
import './VoucherModule';
import { readWalletCoupon, type WalletCoupon } from './WalletCoupon';

const PAGE_SIZE = 6;

const voucherRow = (voucher: OrderVoucher) => html`<voucher-module
  .voucher=${voucher}
  .act=${() => openTicketDetail(voucher.orderNo)}
></voucher-module>`;

function couponRow(coupon: WalletCoupon) {
  const use = useOfCoupon(coupon);
  return html`<coupon-cell .coupon=${coupon} .act=${use}>
    ${use ? html`<x-tap-button small kind="outline" @click=${use}>使用</x-tap-button>` : nothing}
  </coupon-cell>`;
}

/** The kind of things that another page wants to be seen first: 0 for coupons. */
const firstKind = textHandOver('dmgunsmjdh527cwgea', 'phone');
const COUPONS = '0';

/** Starts the wallet: what the user holds, or, where the page's address says so, what no longer serves. */
export function startWalletPage(): void {
  const isSpent = isSpentWallet();
  const empty = html`<no-data kind="ticket" text=${isSpent ? '没有失效的卡券' : ''}></no-data>`;
  const vouchers = ownList({
    title: '电子票',
    call: voucherList,
    own: { STATE: isSpent ? '2' : '1' },
    read: readOrderVoucher,
    row: voucherRow,
    pageSize: PAGE_SIZE,
    empty,
  });
  const coupons = ownList({
    title: '优惠券',
    call: couponList,
    own: { STATE: isSpent ? '4' : '1' },
    read: (sent) => readWalletCoupon(sent, isSpent),
    row: couponRow,
    pageSize: PAGE_SIZE,
    empty,
  });
  const cards = ownList({
    title: '公交卡',
    call: icCardList,
    own: {},
    read: readICCard,
    row: icCardRow,
    pageSize: PAGE_SIZE,
    empty: html`<no-data kind="card"></no-data>`,
    below: icCardBar,
  });
  const kind = new URLSearchParams(location.search).get('type') || firstKind.take();

  startTabsPage({
    tabs: isSpent ? [vouchers, coupons] : [vouchers, coupons, cards],
    selected: kind === COUPONS ? 1 : 0,
    begin() {
      setTitle(isSpent ? '失效卡券' : '我的卡券');
      if (!isSpent) setRightItem({ id: 'spent', icon: `${textGlobal('LOSE_TICKET')}.png` });
    },
    onMenuSelect: () => goToPlace(TicketInvalidPlace),
    places: appPlaces,
    dropRepeatedAddress: true,
  });
}
