import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { TrialSpecialListPlace } from '../../domain/places/trialPlaces';
import { type Article, openArticle } from '../../domain/trials/Article';
import { goToPlace } from '../../framework/page/moduleLoader';
import '../../framework/widgets/bars/JRollPanel';
import '../../framework/widgets/buttons/KQRightArrowButton';
import '../../framework/widgets/buttons/XTapFlowPanel';
import '../../framework/widgets/pictures/CacheImage';

/** The pictures of articles in a row that scrolls sideways, and the way to all articles at its end. */
@customElement('trial-banner-without-point2')
export class TrialBannerWithoutPoint2 extends LitElement {
  static override styles = css`
    :host {
      display: block;
      min-height: calc(220 * var(--px));
    }
    :host([hidden]) {
      display: none;
    }
    .strip {
      display: flex;
      width: max-content;
      gap: calc(16 * var(--px));
      padding: 0 calc(30 * var(--px));
    }
    .strip > *,
    cache-image {
      height: calc(220 * var(--px));
      border-radius: calc(8 * var(--px));
    }
    cache-image {
      width: calc(300 * var(--px));
    }
    .more {
      display: flex;
      align-items: center;
      justify-content: center;
      width: calc(160 * var(--px));
      height: 100%;
      font-size: calc(26 * var(--px));
      color: var(--text-second);
    }
    .look-more {
      background: var(--card);
    }
    kq-right-arrow-button {
      font-size: calc(32 * var(--px));
    }
  `;

  @property({ attribute: false }) articles?: readonly Article[];

  /** Where there once were articles, the way to all of them stays. */
  private hadArticles = false;

  override willUpdate() {
    this.hadArticles ||= Boolean(this.articles?.length);
    this.hidden = Boolean(this.articles) && !this.hadArticles;
  }

  private renderArticle(article: Article) {
    const picture = html`<cache-image src=${article.picture} alt=${article.title}></cache-image>`;
    return article.link
      ? html`<x-tap-flow-panel label=${article.title} @click=${() => openArticle(article)}>${picture}</x-tap-flow-panel>`
      : html`<div>${picture}</div>`;
  }

  override render() {
    if (!this.articles) return nothing;
    return html`<j-roll-panel>
      <div class="strip">
        ${this.articles.map((article) => this.renderArticle(article))}
        <x-tap-flow-panel class="look-more" @click=${() => goToPlace(TrialSpecialListPlace)}>
          <span class="more">查看更多<kq-right-arrow-button></kq-right-arrow-button></span>
        </x-tap-flow-panel>
      </div>
    </j-roll-panel>`;
  }
}
