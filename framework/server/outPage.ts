import { handOver } from '../runtime/handOver';
import type { PushOutPageEvent } from './events';
import { loadModule } from './moduleLoader';
import { filledText } from './sent';

/** An outer web page, as the host shows and shares it. */
export interface OutPage {
  title: string;
  url: string;
  imgurl: string;
  desc: string;
}

/** The outer page to show. Whoever opens the host for such pages leaves it, with all four texts. */
export const shownOutPage = handOver<OutPage>('outpagejo', 'phone', (stored) => {
  const title = filledText(stored.title);
  return {
    title,
    url: filledText(stored.url),
    imgurl: filledText(stored.imgurl),
    desc: filledText(stored.desc) || title,
  };
});

export function pushOutPage({ url, title, imgurl, desc }: PushOutPageEvent): void {
  if (!/^https?:\/\//i.test(url)) return;
  shownOutPage.leave({ title, url, imgurl, desc });
  loadModule('module=city-app&page=outpage');
}
