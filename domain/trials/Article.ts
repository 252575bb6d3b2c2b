import { type CityNews, OPENED, reportNewsRead } from '../../contract/cityNews';
import { fire } from '../../framework/runtime/eventBus';
import { RecordEvent } from '../../framework/runtime/events';
import { post, unheard } from '../../framework/server/post';
import { number, type Sent, text } from '../../framework/server/sent';
import { type LinkedNews, openNews } from '../news/openNews';

/** What is written about goods to try. */
export interface Article extends Required<LinkedNews> {
  id: string;
  views: number;
}

export const readArticle = (news: Sent<CityNews>): Article => ({
  id: text(news.NEWS_ID),
  title: text(news.TITLE),
  description: text(news.DESCRIPTION),
  picture: text(news.BIG_PIC),
  views: number(news.PAGE_VIEWS),
  link: text(news.GOTO),
});

/** Opens an article that leads somewhere, and lets the city count that. */
export function openArticle(article: Article): void {
  const { id, title, link } = article;
  if (!link) return;
  post(reportNewsRead, { NEWS_ID: id, OPERATE_TYPE: OPENED }, unheard);
  fire(new RecordEvent('trial_article_click', { ARTICLE_TITLE: title, GOTO_URL: link }));
  openNews(article);
}
