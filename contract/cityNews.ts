import { apiCall, type ListBody, type PageParameters, repeatableCall } from './ApiCall';

export interface CityNews {
  NEWS_ID: string;
  /** Markup in the news of the city, a text in articles. */
  TITLE: string;
  DESCRIPTION: string;
  /** "2018-03-09 14:05:00". */
  CREATE_TIME: string;
  /** Addresses of its picture; the big one stands in for a missing small one. */
  SMALL_PIC: string;
  BIG_PIC: string;
  /** How often it was read. */
  PAGE_VIEWS: number;
  /** Web address or module token; empty for news that leads nowhere. */
  GOTO: string;
}

/** Articles about goods to try. Without a type come the news of the city. */
export const TRIAL_ARTICLES = 1;

export const cityNewsList = apiCall<
  PageParameters & { NEWS_TYPE?: typeof TRIAL_ARTICLES },
  ListBody<CityNews>
>('city_news/list');

/** Somebody has opened it. */
export const OPENED = 0;

/** Tells what was done with a piece of news. */
export const reportNewsRead = repeatableCall<{ NEWS_ID: string; OPERATE_TYPE: typeof OPENED }>(
  '/city_news/operate',
);
