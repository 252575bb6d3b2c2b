import { type AskedPoints, pointBalance, pointRecordList, pointTaskList } from '../../contract/points';
import { buildUndoneTaskMap } from '../../domain/points/undoneTasks';
import { loadWhenSeen } from '../../framework/page/loadWhenSeen';
import type { BizDriver } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { registerWithShell } from '../../framework/runtime/phone/shell';
import { hideTitleBar, setRightItem } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { postPage } from '../../framework/server/postPage';
import { list, whole } from '../../framework/server/sent';
import { readBeanRecord } from './BeanRecord';
import { readTaskGroup } from './PointTaskGroup';
import type { PointTaskActions, PointTaskView } from './PointTaskView';

/** Asks anew whenever the page is seen again: the user may have done a task meanwhile. */
export class PointTaskBizDriver implements BizDriver, PointTaskActions {
  private readonly lookAtList = loadWhenSeen(
    () => {
      this.view.balance = undefined;
      this.view.list.reloadFirstPage();
    },
    () => this.view.list.refreshAllPages(),
  );

  constructor(private readonly view: PointTaskView) {
    view.actions = this;
  }

  onPageStart(): void {
    hideTitleBar();
    registerWithShell('x_ui', 'setRefreshFlag', true);
    setRightItem({ id: 'rules', text: '规则' });
    this.look();
  }

  onPageResume(): void {
    this.look();
  }

  onRefresh(): Promise<void> {
    return this.loadBalance();
  }

  onMenuSelect(): void {
    this.openRules();
  }

  readonly openRules = (): void => fire(new ModuleLoadEvent(textGlobal('my_point_desc_url')));

  readonly openTask = (link: string): void => fire(new ModuleLoadEvent(link));

  readonly loadPage = (pageIndex: number, quiet: boolean) => {
    const { tab, filter } = this.view;
    return tab === 0
      ? this.loadTasks()
      : postPage(
          pointRecordList,
          { TYPE: filter as AskedPoints },
          pageIndex,
          readBeanRecord,
          undefined,
          quiet,
        );
  };

  private look(): void {
    this.lookAtList();
    this.loadBalance();
  }

  private async loadTasks() {
    // An older answer must not replace what a newer one says of the undone tasks.
    const body = await post(pointTaskList, {}, { cancelPrevious: true });
    if (!body) return undefined;
    buildUndoneTaskMap(body.LIST);
    return { items: list(body.LIST).map(readTaskGroup) };
  }

  /** A failure needs no word of its own: the list says what is wrong. */
  private async loadBalance(): Promise<void> {
    const body = await post(pointBalance, {}, { cancelPrevious: true, quiet: true });
    const beans = whole(body?.USABLE_POINTS);
    if (!Number.isNaN(beans)) this.view.balance = beans;
  }
}
