import { apiCall, type ListBody, type PageParameters, repeatableCall } from './ApiCall';

export interface CityNews {
  NEWS_ID: string;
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

/** News of the city; with NEWS_TYPE 1 articles about goods to try. */
export const cityNewsList = apiCall<PageParameters & { NEWS_TYPE?: 1 }, ListBody<CityNews>>('city_news/list');

/** Tells that somebody has opened a piece of news. */
export const reportNewsRead = repeatableCall<{ NEWS_ID: string; OPERATE_TYPE: 0 }>('/city_news/operate');
