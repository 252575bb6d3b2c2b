import { css, html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { isRecord } from '../../framework/runtime/isRecord';
import type { NewsItem } from '../../framework/runtime/phone/news';
import { text } from '../../framework/server/sent';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/ListRow';
import type { News } from './NewsCell';
import './NewsCell';

/** Some items have one picture instead of a list. */
const readNews = ({ title, source, thumbnails }: NewsItem): News => ({
  title: text(title),
  note: text(source),
  pictures: [thumbnails]
    .flat()
    .flatMap((picture) => (isRecord(picture) && picture.url ? text(picture.url) : [])),
});

/** The phone's newest news; hidden as long as there is none. Fires "open-news" with the tapped item, and "more-news". */
@customElement('news-section')
export class NewsSection extends LitElement {
  static override styles = css`
    :host {
      display: block;
      background: var(--card);
    }
    :host([hidden]) {
      display: none;
    }
    list-row {
      font-weight: 600;
    }
    .more {
      font-size: calc(26 * var(--px));
      font-weight: normal;
    }
    news-cell {
      border-top: var(--hairline) solid var(--line);
    }
  `;

  @property({ attribute: false }) load!: () => Promise<readonly NewsItem[] | undefined>;
  @state() private items: readonly NewsItem[] = [];

  override async firstUpdated() {
    this.items = (await this.load()) ?? [];
  }

  override willUpdate() {
    this.hidden = !this.items.length;
  }

  private readonly openMore = () => this.dispatchEvent(new CustomEvent('more-news'));

  override render() {
    return html`
      <list-row arrow label="行闻" @click=${this.openMore}><span class="more">更多新闻</span></list-row>
      ${this.items.map(
        (item) => html`<news-cell
          .news=${readNews(item)}
          @click=${() => this.dispatchEvent(new CustomEvent('open-news', { detail: item }))}
        ></news-cell>`,
      )}
      <x-tap-button kind="text" @click=${this.openMore}>查看更多新闻</x-tap-button>
    `;
  }
}
