import { isRecord } from '../isRecord';
import { askShellWhenReady, readPluginJson, tellShell } from './shell';

/** An item of the shell's news service. It goes back to the shell as it came. */
export type NewsItem = Readonly<Record<string, unknown>>;

const CHANNEL = '716';

const hasTitle = (item: unknown): item is NewsItem => isRecord(item) && /\S/.test(String(item.title ?? ''));

/** The newest news without videos; undefined when the news service has no answer. */
export async function getNews(count = 5): Promise<NewsItem[] | undefined> {
  const answer = await askShellWhenReady('x_thirdparty', 'getNewsList', CHANNEL, count, true).catch(
    () => undefined,
  );
  if (answer === undefined) return undefined;
  return readPluginJson<unknown[]>('getNewsList', answer, Array.isArray)?.filter(hasTitle);
}

/** Shows the item in the shell's own news screen. */
export const openNewsDetail = (item: NewsItem): void =>
  tellShell('x_thirdparty', 'openNewsDetail', JSON.stringify(item));
