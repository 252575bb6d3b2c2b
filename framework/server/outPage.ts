import { readLocalObject, writeLocal } from '../runtime/localStore';
import { OUT_PAGE_KEY } from '../runtime/storeKeys';
import type { PushOutPageEvent } from './events';
import { loadModule } from './moduleLoader';

/** An outer web page, as the host shows and shares it. */
export interface OutPage {
  title: string;
  url: string;
  imgurl: string;
  desc: string;
}

export const saveOutPageInfo = (page: OutPage): void => writeLocal(OUT_PAGE_KEY, JSON.stringify(page));

/** The page that was handed over last; undefined when there is none that can be read. */
export function readOutPageInfo(): OutPage | undefined {
  const { title, url, imgurl, desc } = readLocalObject(OUT_PAGE_KEY) ?? {};
  if (![title, url, imgurl, desc].every((value) => typeof value === 'string')) return undefined;
  return { title, url, imgurl, desc: desc && desc !== 'null' ? desc : title } as OutPage;
}

export function pushOutPage({ url, title, imgurl, desc }: PushOutPageEvent): void {
  if (!/^https?:\/\//i.test(url)) return;
  saveOutPageInfo({ title, url, imgurl, desc });
  loadModule('module=city-app&page=outpage');
}
