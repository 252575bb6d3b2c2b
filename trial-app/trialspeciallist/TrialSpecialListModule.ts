import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { type Article, openArticle } from '../../domain/trials/Article';
import { tellShell } from '../../framework/runtime/phone/shell';
import { webAddress } from '../../framework/runtime/places/webAddress';
import '../../framework/widgets/buttons/KQEyeButton';
import '../../framework/widgets/buttons/KQShareButton';
import '../../framework/widgets/buttons/XTapFlowPanel';
import '../../framework/widgets/pictures/CacheImage';
import { viewsText } from './viewsText';

/** An article as a big picture, which says what it is about, with its views. What stands on the web can be shared. */
@customElement('trial-special-list-module')
export class TrialSpecialListModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    cache-image {
      display: flex;
      aspect-ratio: 11 / 8;
      width: 100%;
    }
    .row {
      display: flex;
      align-items: center;
      min-height: calc(80 * var(--px));
      padding: 0 calc(10 * var(--px)) 0 calc(30 * var(--px));
      color: var(--text-second);
    }
    .views {
      flex: 1;
      margin-left: calc(10 * var(--px));
      font-size: calc(24 * var(--px));
    }
    kq-eye-button,
    kq-share-button {
      font-size: calc(34 * var(--px));
    }
  `;

  @property({ attribute: false }) article!: Article;

  private readonly share = () => {
    const { title, description, picture, link } = this.article;
    tellShell('x_thirdparty', 'doOnekeyShare', title, description || title, picture, webAddress(link));
  };

  override render() {
    const { title, picture, views, link } = this.article;
    const image = html`<cache-image src=${picture} alt=${title}></cache-image>`;
    return html`
      ${
        link
          ? html`<x-tap-flow-panel label=${title} @click=${() => openArticle(this.article)}>${image}</x-tap-flow-panel>`
          : image
      }
      <div class="row">
        <kq-eye-button></kq-eye-button>
        <span class="views">${viewsText(views)}</span>
        ${webAddress(link) ? html`<kq-share-button @click=${this.share}></kq-share-button>` : nothing}
      </div>
    `;
  }
}
