import { askShell, readPluginRecord, tellShell } from './shell';

/** An ad of the phone's own ad service. */
export interface OutsideAd {
  adId: string;
  adPic: string;
}

/** The ad in a slot; undefined for none, and for a slot that the operator has switched off: its id is empty. */
export async function getAdInfo(slotId: string): Promise<OutsideAd | undefined> {
  if (!slotId) return undefined;
  const text = await readPluginRecord('getAdInfo', askShell('x_thirdparty', 'getAdInfo', slotId));
  return text?.('adPic').trim() ? { adId: text('adId'), adPic: text('adPic') } : undefined;
}

/** Tells the service that its ad was tapped. */
export const adClick = (adId: string): void => tellShell('x_thirdparty', 'adClick', adId);
