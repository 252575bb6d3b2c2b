import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../ads/AdBox';
import type { BusAd } from '../ads/BusAd';

export interface LineAdsActions {
  openBanner(ad: BusAd): void;
  closeBanner(): void;
  openFloatingAd(ad: BusAd): void;
  closeFloatingAd(): void;
}

/** A banner under the stations, and an ad that lies over the end of the page. */
@customElement('line-ads-view')
export class LineAdsView extends LitElement {
  static override styles = css`
    :host {
      flex: 1 0 auto;
      display: flex;
      flex-direction: column;
    }
    .room {
      flex: 1 0 0;
      container-type: size;
    }
    .room:has(.banner) {
      flex-basis: calc(160 * var(--px));
    }
    /* Whoever scrolls down has all stations beside the floating ad. */
    .room:has(+ .floating) {
      flex-basis: calc(260 * var(--px));
    }
    .banner {
      width: calc(690 * var(--px));
      height: calc(120 * var(--px));
      margin: calc(20 * var(--px)) auto;
    }
    .floating {
      position: fixed;
      z-index: 40;
      right: calc(20 * var(--px));
      bottom: calc(150 * var(--px) + env(safe-area-inset-bottom, 0px));
      width: calc(220 * var(--px));
      height: calc(220 * var(--px));
    }
    /* Without room for both the banner waits until the other one is closed. */
    @container (max-height: min(53vw, 288px)) {
      .room:has(+ .floating) .banner {
        visibility: hidden;
      }
    }
  `;

  actions!: LineAdsActions;
  @property({ attribute: false }) banner?: BusAd;
  @property({ attribute: false }) floatingAd?: BusAd;

  private renderBanner(ad: BusAd) {
    return html`<ad-box
      class="banner"
      .ad=${ad}
      @open-ad=${() => this.actions.openBanner(ad)}
      @close-ad=${() => this.actions.closeBanner()}
    ></ad-box>`;
  }

  private renderFloatingAd(ad: BusAd) {
    return html`<ad-box
      class="floating"
      .ad=${ad}
      @open-ad=${() => this.actions.openFloatingAd(ad)}
      @close-ad=${() => this.actions.closeFloatingAd()}
    ></ad-box>`;
  }

  override render() {
    const { banner, floatingAd } = this;
    return html`
      <div class="room">${banner ? this.renderBanner(banner) : nothing}</div>
      ${floatingAd ? this.renderFloatingAd(floatingAd) : nothing}
    `;
  }
}
