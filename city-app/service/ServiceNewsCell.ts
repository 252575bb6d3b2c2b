import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { serverTimeText } from '../../framework/runtime/serverTime';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { CityNewsItem } from './CityNewsItem';

/** A piece of city news in one row. */
@customElement('service-news-cell')
export class ServiceNewsCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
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
        justify-content: space-between;
        min-width: 0;
      }
      .title {
        display: -webkit-box;
        overflow: hidden;
        font-size: calc(30 * var(--px));
        overflow-wrap: anywhere;
        -webkit-box-orient: vertical;
        -webkit-line-clamp: 2;
      }
      .time {
        font-size: calc(22 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) news!: CityNewsItem;

  override render() {
    const { title, time, picture } = this.news;
    return html`<button>
      ${picture && html`<cache-image src=${picture}></cache-image>`}
      <span class="texts"><span class="title">${title}</span><span class="time">${serverTimeText(time, 'yyyy-MM-dd HH:mm')}</span></span>
    </button>`;
  }
}
