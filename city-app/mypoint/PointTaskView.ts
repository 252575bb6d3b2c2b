import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { beansText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/ToggleItem';
import '../../framework/widgets/forms/ToggleList';
import type { ToggleSelectEvent } from '../../framework/widgets/forms/ToggleList';
import { groupStyles } from '../../framework/widgets/lists/groupStyles';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { BeanRecord } from './BeanRecord';
import './OneRecordModule';
import './PointContentModule';
import type { PointTaskGroup } from './PointTaskGroup';

/** What the list shows: the tasks, or the records of beans. */
type PointItem = PointTaskGroup | BeanRecord;

export interface PointTaskActions {
  loadPage: PageProvider<PointItem>;
  openRules(): void;
  openTask(link: string): void;
}

/** Which records there are: all, those of earned beans, those of spent ones. */
const FILTERS = ['全部', '获取', '使用'];

/** The user's beans, the tasks that earn some, and the record of what came and went. */
@customElement('point-task-view')
export class PointTaskView extends LitElement {
  static override styles = [
    citySkin,
    groupStyles,
    css`
      .balance {
        padding: calc(36 * var(--px)) calc(30 * var(--px)) calc(16 * var(--px));
        text-align: center;
        color: var(--text-second);
        background: var(--card);
      }
      strong {
        margin-right: calc(8 * var(--px));
        font-size: calc(72 * var(--px));
        font-weight: 600;
        line-height: 1.2;
        color: var(--text);
      }
      /* Below the title bar, which stays too. */
      my-tab-bar {
        top: calc(44px + env(safe-area-inset-top, 0px));
      }
      toggle-list {
        margin: calc(20 * var(--px)) calc(30 * var(--px)) 0;
      }
      toggle-item {
        flex: 1;
      }
      toggle-item:not([selected]) {
        background: var(--card);
      }
    `,
  ];

  actions!: PointTaskActions;

  /** Undefined until the server has told. */
  @property({ type: Number }) balance?: number;
  /** 0 for the tasks, 1 for the records. */
  @property({ type: Number }) tab = 0;
  @property({ type: Number }) filter = 0;

  @query('s-pull-panel') readonly list!: SPullPanel<PointItem>;

  private showTab(tab: number): void {
    if (tab === this.tab) return;
    this.tab = tab;
    this.list.reloadFirstPage();
  }

  private choose(filter: number): void {
    if (filter === this.filter) return;
    this.filter = filter;
    this.list.reloadFirstPage();
  }

  private readonly renderItem = (item: PointItem, previous?: PointItem) =>
    'tasks' in item ? this.renderGroup(item) : this.renderRecord(item, previous as BeanRecord | undefined);

  private renderGroup({ isNovice, total, earned, tasks }: PointTaskGroup) {
    const { openTask } = this.actions;
    return html`
      <h2>
        ${isNovice ? '新手任务' : '每日任务'}
        <span>${isNovice ? '可领' : '今日可领'}${total}，已领${beansText(earned)}</span>
      </h2>
      ${tasks.map(
        (task) => html`<point-content-module
          .task=${task}
          @click=${() => task.link && openTask(task.link)}
        ></point-content-module>`,
      )}
    `;
  }

  private renderRecord(record: BeanRecord, previous?: BeanRecord) {
    const { month, monthPoints } = record;
    const earned = monthPoints === undefined ? '--' : beansText(monthPoints);
    return html`
      ${month === previous?.month ? nothing : html`<h2>${month}<span>获取：${earned}</span></h2>`}
      <one-record-module .record=${record}></one-record-module>
    `;
  }

  private renderFilter() {
    return html`<toggle-list
      look="chips"
      label="试豆流水"
      @toggle-select=${({ detail }: ToggleSelectEvent) => this.choose(detail.index)}
    >
      ${FILTERS.map(
        (name, index) => html`<toggle-item .selected=${index === this.filter}>${name}</toggle-item>`,
      )}
    </toggle-list>`;
  }

  override render() {
    const { actions, balance, tab } = this;
    return html`
      <sku-title-bar heading="我的试豆">
        <x-tap-button kind="bar" @click=${actions.openRules}>规则</x-tap-button>
      </sku-title-bar>
      <p class="balance"><strong>${balance ?? '--'}</strong>试豆</p>
      <my-tab-bar
        .tabs=${['试豆任务', '试豆流水']}
        .selected=${tab}
        @tab-select=${({ detail }: MyTabBarSelectEvent) => this.showTab(detail)}
      ></my-tab-bar>
      <s-pull-panel
        look="groups"
        emptyText="暂无内容"
        .pageProvider=${actions.loadPage}
        .row=${this.renderItem}
      >
        ${tab === 0 ? html`<span slot="empty"></span>` : this.renderFilter()}
      </s-pull-panel>
    `;
  }
}
