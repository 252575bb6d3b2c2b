import type { CardKind, IcCardType } from '../../contract/cards';
import type { KQPayType } from '../../contract/payTypes';
import { openFor } from '../../framework/page/openFor';
import { checkLogin } from '../../framework/runtime/checkLogin';
import type { Place } from '../../framework/runtime/places/places';
import { type HandOver, handOver, textHandOver } from '../../framework/runtime/store/handOver';
import { text } from '../../framework/server/sent';
import {
  BusPaymentSuccessPlace,
  ConsumeRecordDetailPlace,
  ConsumeRecordPlace,
  ECardApplyPlace,
  ECardDetailPlace,
  ECardPayPlace,
  ECardRecordPlace,
  RechargePlace,
  StaffPaymentSuccessPlace,
  StaffRechargePlace,
} from '../places/cardPlaces';

// Pages that are opened for something: each entry says for what, and the page reads it there.

/** As openFor, for a page that shows what belongs to the user: who is not logged in is led there instead. */
function openForUser<Value>(entry: HandOver<Value>, value: Value, place: Place): void {
  if (checkLogin()) openFor(entry, value, place);
}

/** The card whose records are shown, and its kind. */
export const recordedCard = textHandOver('iyyrlboejkh1t0', 'user');
const recordedKind = textHandOver('hpcwydmlcx68tc41dy45y6vvv8', 'user');

export function openConsumeRecord(cardNo: string, kind: CardKind): void {
  recordedKind.leave(kind);
  openFor(recordedCard, cardNo, ConsumeRecordPlace);
}

export const storedCardKind = (): CardKind =>
  recordedKind.takeOpenedFor() === 'zdk_staffcard' ? 'zdk_staffcard' : 'zdk_buscard';

/** The trade that is shown in full: its type says how, and the city knows it by its numbers. */
export const shownTradeType = textHandOver('consumetradetype', 'user');
export const shownTradeNumbers = handOver<{ OUT_TRADE_NO: string; TRADE_NO: string }>(
  'consumetradeno',
  'user',
  ({ OUT_TRADE_NO, TRADE_NO }) => ({ OUT_TRADE_NO: text(OUT_TRADE_NO), TRADE_NO: text(TRADE_NO) }),
);

export function openTradeDetail(
  trade: { type: number; outTradeNo: string; tradeNo: string },
  kind: CardKind,
): void {
  recordedKind.leave(kind);
  shownTradeType.leave(String(trade.type));
  const numbers = { OUT_TRADE_NO: trade.outTradeNo, TRADE_NO: trade.tradeNo };
  openFor(shownTradeNumbers, numbers, ConsumeRecordDetailPlace);
}

/** The card that is recharged. */
export const rechargedCard = textHandOver('rechargedcard', 'user');

export const openRecharge = (cardNo: string) => openFor(rechargedCard, cardNo, RechargePlace);
export const openStaffRecharge = (cardNo: string) => openFor(rechargedCard, cardNo, StaffRechargePlace);

/** A recharge that was ordered: its result page asks the city what became of it. */
interface RechargeRecord {
  /** What arrives on the card, such as "50元", and what that costs in yuan. */
  COIN: string;
  PRICE: string;
  ORDER_ID: string;
  PAYMENT: KQPayType;
  /** "1" for a staff card, else "-1". */
  STAFF: '1' | '-1';
}

export const rechargeRecord = handOver<RechargeRecord>(RechargePlace.token, 'user', (stored) => {
  const { COIN, PRICE, ORDER_ID, PAYMENT, STAFF } = stored;
  const isWhole = [COIN, PRICE, ORDER_ID, PAYMENT, STAFF].every((value) => text(value));
  return isWhole ? (stored as unknown as RechargeRecord) : undefined;
});

/** The order of a ride that was paid. */
export const paidRide = textHandOver('paidride', 'user');

/** The card that has paid it, where that is known. */
export const ridingCard = textHandOver('ridingcard', 'user');

export function openBusPaymentSuccess(orderNo: string, cardNo: string): void {
  ridingCard.leave(cardNo);
  openFor(paidRide, orderNo, BusPaymentSuccessPlace);
}
export const openStaffPaymentSuccess = (orderNo: string) =>
  openFor(paidRide, orderNo, StaffPaymentSuccessPlace);

/** What the city said about the application for a card in the phone, as it came. */
export const applyReply = textHandOver('oqzqztxm87738pi', 'user');

/** What is applied for, and which applications are listed, by the card centre's names for them. */
export const appliedCardType = textHandOver('cardType', 'user');
/** What the card centre calls the loss of a card, among the types of cards that are applied for. */
export const LOSS = -1;
export const recordType = textHandOver('recordType', 'user');

export const openApplyPage = (cardType: IcCardType | typeof LOSS) =>
  openForUser(appliedCardType, String(cardType), ECardApplyPlace);
export const openRecordPage = (type: string) => openForUser(recordType, type, ECardRecordPlace);

/** The application whose detail is shown, and the one that is paid. */
export const recordNo = textHandOver('recordNo', 'user');
export const applyRecordId = textHandOver('applyRecordId', 'user');

export const openDetailPage = (id: string) => openFor(recordNo, id, ECardDetailPlace);
export const openPayPage = (id: string) => openFor(applyRecordId, id, ECardPayPlace);
