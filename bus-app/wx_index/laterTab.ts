import { Retry } from '../../domain/bus/host/Retry';
import type { BusPageDriver } from '../../domain/bus/host/startBusPage';
import { OFFLINE } from '../../domain/bus/offlineText';
import { NoData } from '../../framework/widgets/lists/NoData';
import type { DrivenTab } from './WxIndexBizDriver';

export interface TabPage {
  view: HTMLElement;
  driver: BusPageDriver;
}

/** A tab whose code comes when it is first opened, so that the page stands sooner for those who never do. */
export function laterTab(title: string, load: () => Promise<TabPage>): DrivenTab {
  const view = document.createElement('div');
  const notice = new NoData();
  notice.text = '加载中...';
  view.append(notice);
  let page: TabPage | undefined;
  const retry = new Retry(open);

  async function open(): Promise<void> {
    page = await retry.watch(load().catch(() => undefined));
    notice.text = OFFLINE;
    if (!page) return;
    view.replaceChildren(page.view);
    page.driver.onPageStart();
  }

  return {
    title,
    view,
    driver: {
      onPageStart: open,
      onPagePause() {
        retry.pause();
        page?.driver.onPagePause?.();
      },
      onPageResume() {
        retry.resume();
        page?.driver.onPageResume?.();
      },
    },
  };
}
