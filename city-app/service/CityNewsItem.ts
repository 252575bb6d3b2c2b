import type { CityNews } from '../../contract/cityNews';
import { filledText, type Sent, text } from '../../framework/server/sent';

/** A piece of city news as the service hall shows it. */
export interface CityNewsItem {
  title: string;
  /** "2018-03-09 14:05:00". */
  time: string;
  /** Address of its picture; empty for none. */
  picture: string;
  /** Web address or module token; empty when it leads nowhere. */
  link: string;
}

export const readCityNews = (news: Sent<CityNews>): CityNewsItem => ({
  title: text(news.TITLE),
  time: text(news.CREATE_TIME),
  picture: filledText(news.SMALL_PIC) || filledText(news.BIG_PIC),
  link: filledText(news.GOTO),
});
