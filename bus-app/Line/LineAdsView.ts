import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/ads/AdBox';
import type { BusAd } from '../../domain/ads/BusAd';

/** Under the stations, or over the end of the page. */
export type AdPlace = 'banner' | 'floating';

export interface LineAdsActions {
  openAd(place: AdPlace, ad: BusAd): void;
  closeAd(place: AdPlace): void;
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
    .with-banner {
      flex-basis: calc(160 * var(--px));
    }
    /* Whoever scrolls down has all stations beside the floating ad. */
    .under-floating {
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
      right: calc(30 * var(--px));
      bottom: calc(150 * var(--px) + env(safe-area-inset-bottom, 0px));
      width: calc(220 * var(--px));
      height: calc(220 * var(--px));
    }
    /* Without room for both the banner waits until the other one is closed. */
    @supports (container-type: size) {
      @container (max-height: min(53vw, 288px)) {
        .under-floating .banner {
          visibility: hidden;
        }
      }
    }
    /* Where the room can't be asked for, it always waits. */
    @supports not (container-type: size) {
      .under-floating .banner {
        visibility: hidden;
      }
    }
  `;

  actions!: LineAdsActions;
  @property({ attribute: false }) banner?: BusAd;
  @property({ attribute: false }) floating?: BusAd;

  private renderAd(place: AdPlace) {
    const ad = this[place];
    if (!ad) return nothing;
    return html`<ad-box
      class=${place}
      .ad=${ad}
      @open-ad=${() => this.actions.openAd(place, ad)}
      @close-ad=${() => this.actions.closeAd(place)}
    ></ad-box>`;
  }

  override render() {
    return html`
      <div class="room ${this.banner ? 'with-banner' : ''} ${this.floating ? 'under-floating' : ''}">
        ${this.renderAd('banner')}
      </div>
      ${this.renderAd('floating')}
    `;
  }
}
