import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { closeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/icons/IconFont';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { BusAd } from './BusAd';

/** An ad as big as the page makes it. Fires "open-ad", and "close-ad" when the user has had enough of it. */
@customElement('ad-box')
export class AdBox extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        position: relative;
        display: block;
      }
      .picture,
      cache-image {
        display: block;
        width: 100%;
        height: 100%;
        border-radius: calc(12 * var(--px));
      }
      .close {
        position: absolute;
        isolation: isolate;
        top: calc(-24 * var(--px));
        right: calc(-24 * var(--px));
        font-size: calc(22 * var(--px));
        color: #fff;
      }
      .close::before {
        content: "";
        position: absolute;
        z-index: -1;
        inset: calc(22 * var(--px));
        border-radius: 50%;
        background: rgb(0 0 0 / 60%);
      }
      .label {
        position: absolute;
        right: calc(8 * var(--px));
        bottom: calc(8 * var(--px));
        padding: 0 calc(8 * var(--px));
        border-radius: calc(4 * var(--px));
        font-size: calc(18 * var(--px));
        color: #fff;
        background: rgb(0 0 0 / 60%);
      }
    `,
  ];

  /** Without a button that closes it. */
  @property({ type: Boolean }) steady = false;
  @property({ attribute: false }) ad!: Pick<BusAd, 'picture' | 'name' | 'isForeign'>;

  private renderClose() {
    return html`<icon-font
      class="close"
      label="关闭广告"
      .icon=${closeIcon}
      @click=${() => this.dispatchEvent(new CustomEvent('close-ad'))}
    ></icon-font>`;
  }

  override render() {
    const { picture, name, isForeign } = this.ad;
    return html`
      <button class="picture" @click=${() => this.dispatchEvent(new CustomEvent('open-ad'))}>
        <cache-image .src=${picture} alt=${name || '广告'}></cache-image>
      </button>
      ${isForeign ? html`<span class="label">广告</span>` : nothing}
      ${this.steady ? nothing : this.renderClose()}
    `;
  }
}
