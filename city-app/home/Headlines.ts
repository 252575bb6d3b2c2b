import { readLocalList, writeLocal } from '../../framework/runtime/localStore';
import { getNews, type NewsItem } from '../../framework/runtime/phone/news';

/** The headlines of the last visit. */
const HEADLINES_KEY = 'headlines';
const PAUSE = 60_000;

/** The news headlines: those of the last visit until the phone has newer ones. */
export class Headlines {
  private askedAt = 0;

  constructor(private readonly show: (headlines: readonly NewsItem[]) => void) {
    show(readLocalList(HEADLINES_KEY));
  }

  /** Asks at most once a minute, however often the page comes back. */
  async load(): Promise<void> {
    if (Date.now() - this.askedAt < PAUSE) return;
    this.askedAt = Date.now();
    const news = await getNews();
    if (!news?.length) return;
    this.show(news);
    writeLocal(HEADLINES_KEY, JSON.stringify(news));
  }
}
