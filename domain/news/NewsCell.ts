import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

export interface News {
  title: string;
  /** When, or by whom. */
  note: string;
  /** Addresses. One stands beside the texts, three stand between them. */
  pictures: readonly string[];
}

/** A piece of news in one row. */
@customElement('news-cell')
export class NewsCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
      }
      button {
        display: flex;
        gap: calc(24 * var(--px));
        width: 100%;
        min-height: calc(200 * var(--px));
        padding: calc(30 * var(--px));
      }
      cache-image {
        width: calc(200 * var(--px));
        height: calc(140 * var(--px));
        border-radius: calc(8 * var(--px));
      }
      .texts {
        display: flex;
        flex: 1;
        flex-direction: column;
        gap: calc(16 * var(--px));
        justify-content: space-between;
        min-width: 0;
      }
      .three {
        display: flex;
        justify-content: space-between;
      }
      .three cache-image {
        width: 32%;
      }
      .title {
        display: -webkit-box;
        overflow: hidden;
        font-size: calc(30 * var(--px));
        overflow-wrap: anywhere;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 2;
      }
      .note {
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) news!: News;

  override render() {
    const { title, note, pictures } = this.news;
    const images = pictures.slice(0, 3).map((picture) => html`<cache-image src=${picture}></cache-image>`);
    const hasThree = images.length === 3;
    return html`<button>
      ${hasThree ? nothing : images.slice(0, 1)}
      <span class="texts">
        <span class="title">${title}</span>
        ${hasThree ? html`<span class="three">${images}</span>` : nothing}
        <span class="note">${note}</span>
      </span>
    </button>`;
  }
}
