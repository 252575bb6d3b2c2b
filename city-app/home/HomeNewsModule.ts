import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { NewsItem } from '../../framework/runtime/phone/news';
import { text } from '../../framework/server/sent';
import { appear } from '../../framework/widgets/styles/appear';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import '../../framework/widgets/pictures/ZSlider';

/** One headline after the other. Fires "open-headline" with the tapped one. */
@customElement('home-news-module')
export class HomeNewsModule extends LitElement {
  static override styles = [
    tapStyles,
    citySkin,
    appear,
    css`
      :host {
        display: flex;
        align-items: center;
        height: calc(84 * var(--px));
        margin: 0 calc(30 * var(--px));
        padding: 0 calc(24 * var(--px));
        border-radius: calc(12 * var(--px));
        background: var(--card);
      }
      b {
        margin-right: calc(20 * var(--px));
        color: var(--dark-blue);
      }
      z-slider {
        flex: 1;
        height: 100%;
      }
      .appear {
        animation-delay: 3s;
      }
      button {
        width: 100%;
        line-height: calc(84 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) headlines: readonly NewsItem[] = [];

  private readonly renderHeadline = (headline: NewsItem) => {
    const open = () => this.dispatchEvent(new CustomEvent('open-headline', { detail: headline }));
    return html`<div><button class="cut" @click=${open}>${text(headline.title)}</button></div>`;
  };

  private renderHeadlines() {
    if (!this.headlines.length) return html`<span class="third appear">暂无新闻</span>`;
    return html`<z-slider vertical loop interval="3000" indicator="none" label="头条">
      ${this.headlines.map(this.renderHeadline)}
    </z-slider>`;
  }

  override render() {
    return html`<b>头条</b>${this.renderHeadlines()}`;
  }
}
