import { askShell, readPluginRecord, tellShell } from './shell';

/** An ad of the phone's own ad service. */
export interface OutsideAd {
  adId: string;
  adPic: string;
}

export async function getAdInfo(slotId: string): Promise<OutsideAd | undefined> {
  const text = await readPluginRecord('getAdInfo', askShell('x_thirdparty', 'getAdInfo', slotId));
  return text && { adId: text('adId'), adPic: text('adPic') };
}

/** Tells the service that its ad was tapped. */
export const adClick = (adId: string): void => tellShell('x_thirdparty', 'adClick', adId);
