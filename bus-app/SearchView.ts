import { type CSSResultGroup, css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { fire } from '../framework/runtime/eventBus';
import { ModuleBackEvent } from '../framework/runtime/events';
import { citySkin } from '../framework/widgets/citySkin';
import '../framework/widgets/KQBackArrow';
import '../framework/widgets/ListRow';
import type { ListPage } from '../framework/widgets/PagedRows';
import '../framework/widgets/SPullPanel';
import type { SPullPanel } from '../framework/widgets/SPullPanel';
import '../framework/widgets/XTapButton';
import './SearchBox';
import type { SearchBox, SearchText } from './SearchBox';
import { statusBarRoom } from './statusBarRoom';

/** Something found, or looked for earlier. */
export interface SearchRow {
  name: string;
  /** A row without one leads to more of what stands above it. */
  icon?: IconNode;
  /** Stands above the first row that has it. */
  heading?: string;
}

export interface SearchActions<Row extends SearchRow> {
  /** Undefined when there was no answer. */
  find(text: string, pageIndex: number): Promise<ListPage<Row> | undefined>;
  choose(row: Row): void;
  /** What the user looked for, the newest first. Pages without a history leave both out. */
  history?(): Row[];
  clearHistory?(): Promise<void>;
}

/**
 * A field to type in, and under it what was found; while it is empty, what was looked for earlier. The rows stay
 * until others are there to take their place.
 */
@customElement('search-view')
export class SearchView<Row extends SearchRow> extends LitElement {
  static override styles: CSSResultGroup = [
    citySkin,
    css`
      header {
        position: sticky;
        z-index: 10;
        top: 0;
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        background: var(--page);
      }
      .field {
        display: flex;
        align-items: center;
      }
      kq-back-arrow {
        margin-left: calc(-20 * var(--px));
      }
      search-box {
        flex: 1;
        min-width: 0;
      }
      .notice {
        margin-top: calc(20 * var(--px));
        font-size: calc(26 * var(--px));
        text-align: center;
        color: var(--warning);
        animation: grow 0.2s;
      }
      @keyframes grow {
        from {
          opacity: 0;
          margin-top: calc(-36 * var(--px));
        }
      }
      h2 {
        margin-top: calc(20 * var(--px));
        padding-bottom: calc(12 * var(--px));
      }
      list-row {
        margin: 0 calc(30 * var(--px));
        overflow: hidden;
      }
      list-row.more {
        color: var(--blue);
      }
      h2 + list-row {
        border-top-left-radius: calc(12 * var(--px));
        border-top-right-radius: calc(12 * var(--px));
      }
      h2 + list-row::before {
        border: none;
      }
      list-row:last-of-type {
        border-bottom-left-radius: calc(12 * var(--px));
        border-bottom-right-radius: calc(12 * var(--px));
      }
      list-row:has(+ h2) {
        border-bottom-left-radius: calc(12 * var(--px));
        border-bottom-right-radius: calc(12 * var(--px));
      }
    `,
  ];

  actions!: SearchActions<Row>;
  @property() placeholder = '';
  /** What the user looks for at the start. */
  @property() text = '';
  /** The page was opened over another one and has a way back of its own. */
  @property({ type: Boolean }) modal = false;

  @state() private shown?: 'history' | 'results' | 'failure';
  @state() private notice = '';
  private noticeEnd?: ReturnType<typeof setTimeout>;
  private asked: SearchText = { text: '', isDraft: false };

  @query('search-box') private box!: SearchBox;
  @query('s-pull-panel') private rows!: SPullPanel<Row>;

  override firstUpdated(): void {
    if (this.autofocus) this.box.updateComplete.then(() => this.box.focus());
    this.search({ text: this.text, isDraft: false });
  }

  /** Says something where the keyboard doesn't cover it. */
  showNotice(text: string): void {
    this.notice = text;
    clearTimeout(this.noticeEnd);
    this.noticeEnd = setTimeout(() => this.showNotice(''), 5000);
  }

  /** Draws the history anew, if it is what the user sees. */
  refreshHistory(): void {
    if (!this.asked.text) this.rows.refreshFirstPage();
  }

  private search(asked: SearchText): void {
    this.asked = asked;
    this.notice = '';
    scrollTo(0, 0);
    this.rows.refreshFirstPage();
  }

  private readonly loadPage = async (pageIndex: number): Promise<ListPage<Row> | undefined> => {
    const { asked } = this;
    const page = asked.text
      ? await this.actions.find(asked.text, pageIndex)
      : { items: this.actions.history?.() ?? [] };
    if (asked !== this.asked) return page;
    // The letters of half a Chinese word match nothing, which is no news.
    if (page && !page.items.length && asked.isDraft) return undefined;
    if (!page) this.shown = 'failure';
    else this.shown = asked.text ? 'results' : 'history';
    return page;
  };

  private choose(row: Row): void {
    this.box.blur();
    this.actions.choose(row);
  }

  private async clearHistory(): Promise<void> {
    await this.actions.clearHistory?.();
    this.refreshHistory();
  }

  private readonly row = (row: Row, previous?: Row) => html`
    ${row.heading && row.heading !== previous?.heading ? html`<h2>${row.heading}</h2>` : nothing}
    <list-row
      arrow
      class=${row.icon ? '' : 'more'}
      .icon=${row.icon}
      label=${row.name}
      @click=${() => this.choose(row)}
    ></list-row>
  `;

  /** What somebody sees who has never searched. */
  protected renderNoHistory(): unknown {
    return this.actions.history ? html`<no-data text="没有搜索历史"></no-data>` : nothing;
  }

  /** What stands between the field and the rows. */
  protected renderAboveRows(): unknown {
    return nothing;
  }

  private renderNoRows() {
    if (this.shown === 'history') return this.renderNoHistory();
    return html`<no-data text=${this.shown === 'failure' ? '网络好像开小差咯' : '对不起，没有您想要的结果'}></no-data>`;
  }

  override render() {
    return html`
      <header>
        ${this.modal ? html`<div style="height: ${statusBarRoom()}"></div>` : nothing}
        <div class="field">
          ${this.modal ? html`<kq-back-arrow @click=${() => fire(new ModuleBackEvent())}></kq-back-arrow>` : nothing}
          <search-box
            placeholder=${this.placeholder}
            .text=${this.text}
            @search-text=${({ detail }: CustomEvent<SearchText>) => this.search(detail)}
          ></search-box>
        </div>
        ${this.notice && html`<p class="notice" role="alert">${this.notice}</p>`}
      </header>
      ${this.renderAboveRows()}
      <s-pull-panel .pageProvider=${this.loadPage} .row=${this.row} @touchmove=${() => this.box.blur()}>
        <div slot="empty">${this.renderNoRows()}</div>
      </s-pull-panel>
      ${
        this.shown === 'history' && this.actions.history?.().length
          ? html`<x-tap-button kind="text" @click=${this.clearHistory}>清空历史搜索</x-tap-button>`
          : nothing
      }
    `;
  }
}
