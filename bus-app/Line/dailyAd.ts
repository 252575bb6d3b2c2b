import { adList } from '../../contract/ads';
import type { BusAd } from '../../domain/ads/BusAd';
import { isAdDue } from '../../domain/ads/isAdDue';
import { textGlobal } from '../../framework/runtime/globals';
import { readLocal, writeLocal } from '../../framework/runtime/store/localStore';
import { ask, unheard } from '../../framework/server/post';
import { list, text } from '../../framework/server/sent';

/** The end of the day that the other entry speaks of, in milliseconds. */
const DAY_END_KEY = '$oldEndTime';
/** "close" once the user has closed the ad on that day. */
const OPEN_KEY = '$is_open';

/** Whether the user has not closed the ad today. */
function isOpenToday(now = new Date()): boolean {
  if (now.getTime() > Number(readLocal(DAY_END_KEY))) {
    writeLocal(DAY_END_KEY, String(new Date(now).setHours(23, 59, 59, 0)));
    writeLocal(OPEN_KEY, 'open');
  }
  return readLocal(OPEN_KEY) !== 'close';
}

/** The ad that floats over the line page; undefined for none, or when the user has closed it today. */
export async function loadDailyAd(): Promise<BusAd | undefined> {
  const slot = textGlobal('APP_BUSROUTE_DETAIL');
  if (!slot) return undefined;
  const reply = await ask(adList, { EN_NAME: slot }, unheard);
  const [ad] = list(reply?.ok ? reply.body.LIST : undefined);
  const picture = text(ad?.PIC_URL);
  if (!ad || !picture || !isAdDue(ad) || !isOpenToday()) return undefined;
  return {
    slot,
    picture,
    name: text(ad.NAME),
    target: text(ad.PIC_GOTO),
    isForeign: false,
  };
}

export const closeDailyAd = (): void => writeLocal(OPEN_KEY, 'close');
