import type { CityNews } from '../../contract/cityNews';
import type { News } from '../../domain/news/NewsCell';
import { serverTimeText } from '../../framework/runtime/texts/serverTime';
import { type Sent, text } from '../../framework/server/sent';
import { plainText } from '../../framework/widgets/texts/plainText';

/** A piece of city news as the service hall shows it. */
export interface CityNewsItem extends News {
  /** Web address or module token; empty when it leads nowhere. */
  link: string;
}

export const readCityNews = (news: Sent<CityNews>): CityNewsItem => ({
  title: plainText(text(news.TITLE)),
  note: serverTimeText(text(news.CREATE_TIME), 'yyyy-MM-dd HH:mm'),
  pictures: [text(news.SMALL_PIC) || text(news.BIG_PIC)].filter(Boolean),
  link: text(news.GOTO),
});
