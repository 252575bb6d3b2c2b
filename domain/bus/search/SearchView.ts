import { type CSSResultGroup, css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import { citySkin } from '../../../framework/widgets/styles/citySkin';
import '../../../framework/widgets/lists/ListRow';
import type { FetchedPage } from '../../../framework/widgets/lists/PagedRows';
import '../../../framework/widgets/lists/SPullPanel';
import { Superseded } from '../../../framework/server/failures';
import type { SPullPanel } from '../../../framework/widgets/lists/SPullPanel';
import { tapStyles } from '../../../framework/widgets/styles/tapStyles';
import type { SearchText } from './SearchBox';
import './SearchHeader';
import type { SearchHeader } from './SearchHeader';

/** Something found, or looked for earlier. */
export interface SearchRow {
  name: string;
  /** A row without one leads to more of what stands above it. */
  icon?: IconNode;
  /** Stands above the first row that has it. */
  heading?: string;
}

export interface SearchActions<Row extends SearchRow> {
  /** Undefined when there was no answer. "quiet" when the user has heard that already. */
  find(text: string, pageIndex: number, quiet: boolean): Promise<FetchedPage<Row> | undefined>;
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
    tapStyles,
    css`
      h2 {
        padding-bottom: calc(12 * var(--px));
      }
      list-row {
        margin: 0 calc(30 * var(--px));
        overflow: hidden;
      }
      search-header + list-row {
        margin-top: calc(40 * var(--px));
      }
      list-row.more {
        color: var(--dark-blue);
      }
      .first {
        border-top-left-radius: calc(12 * var(--px));
        border-top-right-radius: calc(12 * var(--px));
      }
      .first::before {
        border: none;
      }
      list-row:is(:last-of-type, :has(+ h2)) {
        border-bottom-left-radius: calc(12 * var(--px));
        border-bottom-right-radius: calc(12 * var(--px));
      }
      button {
        width: 100%;
        height: calc(90 * var(--px));
        font-size: calc(32 * var(--px));
        text-align: center;
        color: var(--dark-blue);
      }
    `,
  ];

  actions!: SearchActions<Row>;
  @property() placeholder = '';
  /** What the user looks for at the start. */
  @property() text = '';
  /** The page was opened over another one and has a way back of its own. */
  @property({ type: Boolean }) modal = false;

  private asked: SearchText = { text: '', isDraft: false };
  /** Whose rows are shown. The answer to what was asked last may still be on its way. */
  @state() private answered?: SearchText;
  @state() private hasHistory = false;
  @state() private waiting = false;

  @query('search-header') private header!: SearchHeader;
  @query('s-pull-panel') private rows!: SPullPanel<Row>;

  override firstUpdated(): void {
    if (this.autofocus) this.header.focusField();
    this.search({ text: this.text, isDraft: false });
  }

  showNotice(text: string): void {
    this.header.showNotice(text);
  }

  /** The page is seen again. Others may have added to the history. */
  resume(): void {
    if (!this.asked.text) this.rows.refreshFirstPage();
  }

  private search(asked: SearchText): void {
    // A keyboard may end its word only when the user touches the rows, which then must stay.
    if (this.asked === this.answered && asked.text === this.asked.text) return;
    this.asked = asked;
    this.showNotice('');
    scrollTo(0, 0);
    this.rows.refreshFirstPage();
  }

  private readonly loadPage = async (
    pageIndex: number,
    quiet: boolean,
  ): Promise<FetchedPage<Row> | undefined> => {
    const { asked } = this;
    if (pageIndex > 1 && asked !== this.answered) throw new Superseded();
    this.waiting = Boolean(asked.text) && pageIndex === 1;
    const page = asked.text
      ? await this.actions.find(asked.text, pageIndex, quiet).finally(() => this.endWait(asked))
      : { items: this.actions.history?.() ?? [] };
    if (pageIndex > 1 || !page) return page;
    // The letters of half a Chinese word match nothing, which is no news.
    if (asked !== this.asked || (asked.isDraft && !page.items.length)) throw new Superseded();
    this.showNotice('');
    this.answered = asked;
    this.hasHistory = !asked.text && page.items.length > 0;
    return page;
  };

  private endWait(asked: SearchText): void {
    if (asked === this.asked) this.waiting = false;
  }

  private choose(row: Row): void {
    this.header.blur();
    this.actions.choose(row);
  }

  private async clearHistory(): Promise<void> {
    this.header.blur();
    await this.actions.clearHistory?.();
    this.rows.refreshFirstPage();
  }

  private readonly row = (row: Row, previous?: Row) => {
    const isFirst = row.heading !== previous?.heading;
    return html`
      ${isFirst ? html`<h2>${row.heading}</h2>` : nothing}
      <list-row
        arrow
        class="${isFirst ? 'first' : ''} ${row.icon ? '' : 'more'}"
        .icon=${row.icon}
        label=${row.name}
        @click=${() => this.choose(row)}
      ></list-row>
    `;
  };

  /** What somebody sees who has never searched. */
  protected renderNoHistory(): unknown {
    return this.actions.history ? html`<no-data text="没有搜索历史"></no-data>` : nothing;
  }

  /** What stands between the field and the rows. */
  protected renderAboveRows(): unknown {
    return nothing;
  }

  private renderNoRows() {
    if (this.answered?.text) return html`<no-data text="对不起，没有您想要的结果"></no-data>`;
    return this.renderNoHistory();
  }

  override render() {
    return html`
      <search-header
        placeholder=${this.placeholder}
        .text=${this.text}
        ?modal=${this.modal}
        ?waiting=${this.waiting}
        @search-text=${({ detail }: CustomEvent<SearchText>) => this.search(detail)}
      ></search-header>
      ${this.renderAboveRows()}
      <s-pull-panel persistent .pageProvider=${this.loadPage} .row=${this.row} @touchmove=${() => this.header.blur()}>
        <div slot="empty">${this.renderNoRows()}</div>
      </s-pull-panel>
      ${this.hasHistory ? html`<button @click=${this.clearHistory}>清空历史搜索</button>` : nothing}
    `;
  }
}
