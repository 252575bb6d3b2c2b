import type { BizDriver } from '../../framework/page/startPage';
import type { Tab, WxIndexActions, WxIndexView } from './WxIndexView';

export interface DrivenTab extends Tab {
  driver: BizDriver;
}

/** Shows one tab at a time. A tab's page starts when it is first seen. */
export class WxIndexBizDriver implements BizDriver, WxIndexActions {
  private readonly started = new Set<DrivenTab>();

  constructor(
    private readonly view: WxIndexView,
    private readonly tabs: readonly DrivenTab[],
  ) {
    view.actions = this;
    view.tabs = tabs;
  }

  private get shown(): DrivenTab {
    return this.tabs[this.view.selected]!;
  }

  onPageStart(): void {
    this.started.add(this.shown);
    this.shown.driver.onPageStart?.();
  }

  onPagePause(): void {
    this.shown.driver.onPagePause?.();
  }

  onPageResume(): void {
    this.shown.driver.onPageResume?.();
  }

  showTab(index: number): void {
    this.onPagePause();
    this.view.selected = index;
    // Who comes back to this page finds the same tab.
    history.replaceState(
      { ...history.state, title: document.title },
      '',
      `${location.pathname}?Tab=${index}`,
    );
    scrollTo(0, 0);
    if (this.started.has(this.shown)) this.onPageResume();
    else this.onPageStart();
  }
}
