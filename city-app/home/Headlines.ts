import { Poller } from '../../framework/page/Poller';
import { getNews, type NewsItem } from '../../framework/runtime/phone/news';
import { stopwatch } from '../../framework/runtime/stopwatch';
import { readLocalList, writeLocal } from '../../framework/runtime/store/localStore';

/** The headlines of the last visit. */
const HEADLINES_KEY = 'headlines';
const A_MINUTE = 60_000;

/**
 * The news headlines: those of the last visit until the phone has newer ones. It is asked in each visit until it has
 * some, but at most once a minute.
 */
export class Headlines {
  private readonly poller = new Poller(() => this.look(), { everyMs: A_MINUTE });
  /** How long ago the phone was asked. */
  private age = () => Number.POSITIVE_INFINITY;

  constructor(private readonly show: (headlines: readonly NewsItem[]) => void) {
    show(readLocalList(HEADLINES_KEY));
  }

  load(): void {
    this.poller.restart();
  }

  /** Gives how long the next look waits. */
  private async look(): Promise<number> {
    const early = A_MINUTE - this.age();
    if (early > 0) return early;
    this.age = stopwatch();
    const news = await getNews();
    if (!news?.length) return A_MINUTE;
    this.show(news);
    writeLocal(HEADLINES_KEY, JSON.stringify(news));
    return Number.POSITIVE_INFINITY;
  }
}
