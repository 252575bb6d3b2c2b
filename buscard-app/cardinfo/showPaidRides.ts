import { openBusPaymentSuccess, openStaffPaymentSuccess } from '../../domain/cards/openCardPages';
import { isRecord } from '../../framework/runtime/isRecord';
import { listenPush } from '../../framework/runtime/phone/pushMessages';
import { onSeenAgain, visit } from '../../framework/runtime/visit';
import { text } from '../../framework/server/sent';

const RIDE_MESSAGE = '90101';

/** Who looks later wants to ride again: then nothing lies over the code. */
const NEWS_FOR = 5 * 60_000;

/** Cities send a record as JSON text, or the bare number of the order. */
function readRide(message: string): { orderNo: string; isStaff: boolean } {
  try {
    const record: unknown = JSON.parse(message);
    if (isRecord(record)) {
      return { orderNo: text(record.OUT_TRADE_NO), isStaff: record.CARD_TYPE === 'zdk_staffcard' };
    }
  } catch {
    // Not every order's number is JSON.
  }
  return { orderNo: message, isStaff: false };
}

/**
 * Shows what a ride has cost, as soon as a card was charged with it and the user looks. `onPaid` gives the number of the
 * card whose code was on the screen.
 */
export function showPaidRides(onPaid: () => string): void {
  let unseen: { message: string; cardNo: string; since: number } | undefined;
  let last = '';
  const show = () => {
    if (!unseen || !visit.isSeen) return;
    const { message, cardNo, since } = unseen;
    unseen = undefined;
    const { orderNo, isStaff } = readRide(message);
    // Phones deliver some messages twice.
    if (!orderNo || orderNo === last || Date.now() - since > NEWS_FOR) return;
    last = orderNo;
    if (isStaff) openStaffPaymentSuccess(orderNo);
    else openBusPaymentSuccess(orderNo, cardNo);
  };
  listenPush(RIDE_MESSAGE, 'onCardPush', (message) => {
    unseen = { message, cardNo: onPaid(), since: Date.now() };
    show();
  });
  onSeenAgain(show);
}
