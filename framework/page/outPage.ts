import type { PushOutPageEvent } from '../runtime/events';
import { handOver } from '../runtime/handOver';
import { openPage } from '../runtime/routers';
import { filledText } from '../server/sent';

/** An outer web page, as the host shows and shares it. */
export interface OutPage {
  title: string;
  /** Empty for anything but an address of the web. */
  url: string;
  imgurl: string;
  desc: string;
}

/** The address as browsers read it. One with another protocol may run as a part of the app: it counts as none. */
function webAddress(address: string): string {
  try {
    const { protocol, href } = new URL(address);
    return /^https?:$/.test(protocol) ? href : '';
  } catch {
    return '';
  }
}

/** The outer page to show. Whoever opens the host for such pages leaves it, with all four texts. */
export const shownOutPage = handOver<OutPage>('outpagejo', 'phone', (stored) => {
  const title = filledText(stored.title);
  return {
    title,
    url: webAddress(filledText(stored.url)),
    imgurl: filledText(stored.imgurl),
    desc: filledText(stored.desc) || title,
  };
});

export function pushOutPage({ url, title, imgurl, desc }: PushOutPageEvent): void {
  if (!webAddress(url)) return;
  shownOutPage.leave({ title, url, imgurl, desc });
  openPage('city-app/outpage.html', { _t: title, _rm: 'SHARE' });
}
