import { apiCall } from './ApiCall';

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

export const cityNewsList = apiCall<
  { PAGE_CAPACITY: number; PAGE_INDEX: number },
  { COUNT: number; LIST: CityNews[] }
>('city_news/list');
