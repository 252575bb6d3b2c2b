import { adList } from '../../contract/ads';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { ask, unheard } from '../../framework/server/post';
import { isYes, list, text } from '../../framework/server/sent';
import { native } from '../bus/host/chooseHost';
import { openTarget } from '../bus/host/openTarget';
import { isAdDue } from './isAdDue';
import { isConfiguredAdSlot } from './isConfiguredAdSlot';

export interface BusAd {
  slot: string;
  picture: string;
  name: string;
  /** Web address or module token; empty for a picture that leads nowhere. */
  target: string;
  /** Somebody else's advertisement has to say that it is one. */
  isForeign: boolean;
}

const isForRoutes = (slot: string) => slot.includes('route_planning_detail');

/** Whether the app's configuration switches the slot off. Only the one of the route plans can be. */
const isSwitchedOff = (slot: string): boolean =>
  slot === textGlobal('APP_ROUTE_PLANNING_DETAIL') && isConfiguredAdSlot(slot);

async function outsideAd(): Promise<BusAd | undefined> {
  const ad = await native.getAdInfo(textGlobal('APP_LINE_PLAN_THIRD_SOURCE'));
  return ad && { slot: ad.adId, picture: ad.adPic, name: '', target: '', isForeign: true };
}

/** The ad to show in a slot; undefined for none. */
export async function loadAd(slot: string, fallbackPicture = ''): Promise<BusAd | undefined> {
  if (!slot || isSwitchedOff(slot)) return undefined;
  const asked = { EN_NAME: slot, PAGE_CAPACITY: '20', PAGE_INDEX: '1' };
  const reply = await ask(adList, asked, unheard);
  if (!reply) return undefined;
  const [ad] = list(reply.body.LIST);
  const picture = ad ? text(ad.PIC_URL) : fallbackPicture;
  if (isForRoutes(slot) && (!picture || (ad && !isAdDue(ad)))) return outsideAd();
  if (!picture) return undefined;
  return {
    slot,
    picture,
    name: text(ad?.NAME),
    target: text(ad?.PIC_GOTO),
    isForeign: isYes(reply.members.STATE),
  };
}

/** Counts the tap on an ad and opens what it leads to. */
export function openAd({ slot, name, target, isForeign }: BusAd): void {
  const about = { ...(name && { CN_NAME: name }), EN_NAME: slot };
  fire(new RecordEvent('ad_click', about));
  fire(new RecordEvent('ad_click_enter_page', { ...about, ...(target && { GOTO_URL: target }) }));
  if (target) openTarget(target);
  if (isForeign) native.adClick(slot);
}
