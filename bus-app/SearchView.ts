import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { citySkin } from '../framework/widgets/citySkin';
import { busIcon, placeIcon } from '../framework/widgets/icons';
import '../framework/widgets/KQBackArrow';
import '../framework/widgets/ListRow';
import type { ListPage } from '../framework/widgets/PagedRows';
import '../framework/widgets/SPullPanel';
import type { SPullPanel } from '../framework/widgets/SPullPanel';
import '../framework/widgets/XTapButton';
import './SearchBox';

/** Something found, or looked for earlier. */
export interface SearchRow {
  name: string;
  kind: 'line' | 'station' | 'more';
  /** Stands above the first row that has it. */
  heading?: string;
}

export interface SearchActions<Row extends SearchRow> {
  /** Undefined when the question got no answer. */
  find(text: string, pageIndex: number): Promise<ListPage<Row> | undefined>;
  choose(row: Row): void;
  clearHistory?(): void;
  /** Modal pages have a way back beside the field. */
  close?(): void;
}

/**
 * A field to type in, and under it what was found or, while it is empty, what was looked for earlier. The content
 * stands between the two; slot="no-history" replaces what is said to somebody who has never searched.
 */
@customElement('search-view')
export class SearchView<Row extends SearchRow> extends LitElement {
  static override styles = [
    citySkin,
    css`
      header {
        position: sticky;
        z-index: 10;
        top: 0;
        display: flex;
        align-items: center;
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        background: var(--page);
      }
      kq-back-arrow {
        margin-left: calc(-20 * var(--px));
      }
      search-box {
        flex: 1;
      }
      [hidden] {
        display: none;
      }
      .notice {
        padding: calc(20 * var(--px)) calc(30 * var(--px));
        text-align: center;
        color: #fff;
        background: var(--warning);
        animation: grow 0.2s;
      }
      @keyframes grow {
        from {
          opacity: 0;
          transform: translateY(-50%);
        }
      }
      h2 {
        padding-bottom: calc(16 * var(--px));
      }
      h2:first-of-type {
        margin-top: calc(10 * var(--px));
      }
      list-row {
        margin: 0 calc(30 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) actions!: SearchActions<Row>;
  @property() placeholder = '';
  /** What the user looks for at the start. */
  @property() text = '';
  /** The newest first. */
  @property({ attribute: false }) history: readonly Row[] = [];
  @state() private searched = '';
  @state() private notice = '';
  private noticeEnd?: ReturnType<typeof setTimeout>;

  @query('s-pull-panel') private results!: SPullPanel<Row>;

  override firstUpdated(): void {
    if (this.text) this.search(this.text);
  }

  /** Says something where the keyboard doesn't cover it. */
  showNotice(text: string): void {
    this.notice = text;
    clearTimeout(this.noticeEnd);
    this.noticeEnd = setTimeout(() => this.showNotice(''), 5000);
  }

  private search(text: string): void {
    const isFirst = !this.searched;
    this.searched = text;
    this.notice = '';
    if (!text) return;
    this.results.pageProvider = (pageIndex) => this.actions.find(text, pageIndex);
    if (isFirst) this.results.reloadFirstPage();
    else this.results.refreshFirstPage();
  }

  private readonly row = (row: Row, previous?: Row) => html`
    ${row.heading && row.heading !== previous?.heading ? html`<h2>${row.heading}</h2>` : nothing}
    ${
      row.kind === 'more'
        ? html`<x-tap-button kind="text" @click=${() => this.actions.choose(row)}>${row.name}</x-tap-button>`
        : html`<list-row
            arrow
            .icon=${row.kind === 'line' ? busIcon : placeIcon}
            label=${row.name}
            @click=${() => this.actions.choose(row)}
          ></list-row>`
    }
  `;

  private renderHistory() {
    if (!this.history.length) {
      return html`<slot name="no-history"><no-data text="没有搜索历史"></no-data></slot>`;
    }
    return html`
      <h2>搜索历史</h2>
      ${this.history.map((row) => this.row(row))}
      <x-tap-button kind="text" @click=${() => this.actions.clearHistory?.()}>清空历史搜索</x-tap-button>
    `;
  }

  override render() {
    const { close } = this.actions;
    return html`
      <header>
        ${close && html`<kq-back-arrow @click=${() => this.actions.close?.()}></kq-back-arrow>`}
        <search-box
          placeholder=${this.placeholder}
          .text=${this.text}
          @search-text=${({ detail }: CustomEvent<string>) => this.search(detail)}
        ></search-box>
      </header>
      ${this.notice && html`<p class="notice" role="alert">${this.notice}</p>`}
      <slot></slot>
      <s-pull-panel ?hidden=${!this.searched} .row=${this.row}>
        <no-data slot="empty" text="对不起，没有您想要的结果"></no-data>
      </s-pull-panel>
      ${this.searched ? nothing : this.renderHistory()}
    `;
  }
}
