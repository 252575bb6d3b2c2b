import { apiCall, type ListBody, type PageParameters } from './ApiCall';

export interface CityNews {
  TITLE: string;
  /** "2018-03-09 14:05:00". */
  CREATE_TIME: string;
  /** Addresses of its picture; the big one stands in for a missing small one. */
  SMALL_PIC: string;
  BIG_PIC: string;
  /** Web address or module token; empty for news that leads nowhere. */
  GOTO: string;
}

export const cityNewsList = apiCall<PageParameters, ListBody<CityNews>>('city_news/list');
