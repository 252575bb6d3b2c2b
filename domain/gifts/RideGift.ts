import { type Gift, GiftState, GiftType, giftList, receiveGift } from '../../contract/rides';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { toast } from '../../framework/runtime/toast';
import { findEntry, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { isYes, list, number, type Sent, text, whole } from '../../framework/server/sent';

/** Something that a ride is rewarded with. */
export interface RideGift {
  id: string;
  name: string;
  value: string;
  /** "received", "waiting" for a tap that receives it, or "elsewhere": another page gives it. */
  state: 'received' | 'waiting' | 'elsewhere';
  /** Module token or address where there is more about it; empty for none. */
  link: string;
  type: string;
}

/** The gifts that are shown after a ride. */
const GROUP_ID = 'bus_card_payment_success';

/** What is counted when a gift of the type is received. */
const EVENTS: Record<string, string> = {
  [GiftType.beans]: 'bus_card_payment_success_get_bean',
  [GiftType.coupon]: 'bus_card_payment_success_get_coupon',
};

const STATES: Record<number, RideGift['state']> = {
  [GiftState.received]: 'received',
  [GiftState.waiting]: 'waiting',
};

function readGift(gift: Sent<Gift>): RideGift {
  const isHere = isYes(gift.CONFIG_TYPE);
  return {
    id: text(gift.GIFT_ID),
    name: text(gift.NAME),
    value: text(gift.VALUE),
    state: (isHere && STATES[number(gift.STATE, GiftState.waiting)]) || 'elsewhere',
    link: text(isHere ? gift.GOT_GOTO : gift.GOTO),
    type: text(gift.GIFT_TYPE),
  };
}

/** The gifts of a ride; undefined when the city does not say. */
export async function loadGifts(orderNo: string, quiet = false): Promise<RideGift[] | undefined> {
  const body = await post(giftList, { GROUP_ID, OUT_SNO: orderNo }, { quiet });
  return body && list(body.LIST).map(readGift);
}

/** Receives a gift. Gives how it stands then. */
export async function receive(gift: RideGift, orderNo: string): Promise<RideGift> {
  const asked = { GIFT_ID: gift.id, OUT_SNO: orderNo };
  const isReceived = saying({ GIFT_ID: gift.id, STATE: GiftState.received });
  const body = await post(receiveGift, asked, {
    findOut: () => findEntry(giftList, { GROUP_ID, OUT_SNO: orderNo }, isReceived),
  });
  if (!body) {
    // Another page may have given it.
    const now = await loadGifts(orderNo, true);
    return now?.find(({ id }) => id === gift.id) ?? gift;
  }
  const link = text(body.GOT_GOTO);
  if (whole(body.STATE) !== GiftState.received) {
    if (link) return { ...gift, state: 'elsewhere', link };
    toast('暂时无法领取');
    return gift;
  }
  toast('领取成功');
  const event = EVENTS[gift.type];
  if (event) fire(new RecordEvent(event));
  const beans = gift.type === GiftType.beans ? whole(body.POINTS?.USABLE_POINTS) : Number.NaN;
  return {
    ...gift,
    state: 'received',
    link,
    ...(!Number.isNaN(beans) && { name: '共有试豆', value: String(beans) }),
  };
}
