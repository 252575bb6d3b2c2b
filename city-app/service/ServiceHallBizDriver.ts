import { cityNewsList } from '../../contract/cityNews';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { PushOutPageEvent } from '../../framework/server/events';
import { postPage } from '../../framework/server/postPage';
import type { BizDriver } from '../../framework/server/startPage';
import { type CityNewsItem, readCityNews } from './CityNewsItem';
import type { ServiceHallActions, ServiceHallView } from './ServiceHallView';

/** Lists the city's news and opens what they lead to. */
export class ServiceHallBizDriver implements BizDriver, ServiceHallActions {
  constructor(private readonly view: ServiceHallView) {
    view.actions = this;
  }

  onPageStart(): void {
    this.view.news.reloadFirstPage();
  }

  readonly loadNews = (pageIndex: number) => postPage(cityNewsList, {}, pageIndex, readCityNews);

  openNews({ link, title, picture }: CityNewsItem): void {
    if (/^https?:/i.test(link)) fire(new PushOutPageEvent(link, title, picture));
    else if (link) fire(new ModuleLoadEvent(link));
  }

  openFeedback(): void {
    fire(new ModuleLoadEvent('module=city-app&page=feedback'));
  }
}
