import type { PushOutPageEvent } from '../runtime/events';
import { openPage } from '../runtime/places/routers';
import { webAddress } from '../runtime/places/webAddress';
import { handOver } from '../runtime/store/handOver';
import { text } from '../server/sent';

/** An outer web page, as the host shows and shares it. */
interface OutPage {
  title: string;
  /** Empty for anything but an address of the web. */
  url: string;
  imgurl: string;
  desc: string;
}

/** The outer page to show. Whoever opens the host for such pages leaves it, with all four texts. */
export const shownOutPage = handOver<OutPage>('outpagejo', 'phone', (stored) => {
  const title = text(stored.title);
  return {
    title,
    url: webAddress(text(stored.url)),
    imgurl: text(stored.imgurl),
    desc: text(stored.desc) || title,
  };
});

export function pushOutPage({ url, title, imgurl, desc }: PushOutPageEvent): void {
  if (!webAddress(url)) return;
  shownOutPage.leave({ title, url, imgurl, desc });
  openPage('city-app/outpage.html', { _t: title, _rm: 'SHARE' });
}
