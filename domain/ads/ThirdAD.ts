import { html } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { adClick, getAdInfo, type OutsideAd } from '../../framework/runtime/phone/outsideAds';
import { within } from '../../framework/runtime/within';
import './AdBox';
import { AbsAD } from './AbsAD';
import { isConfiguredAdSlot } from './isConfiguredAdSlot';

const PATIENCE = 3000;

/** As abs-ad, for a slot that the app's configuration may give to the phone's own ad service. */
@customElement('third-ad')
export class ThirdAD extends AbsAD {
  /** The slot's name at that service. */
  @property() outsideSlotId = '';
  /** Its ad, when there is one. */
  @property({ attribute: false }) outsideAd?: OutsideAd;

  override async loadAds(): Promise<void> {
    const isOutside = this.slotId && isConfiguredAdSlot(this.slotId);
    this.outsideAd = isOutside ? await within(PATIENCE, getAdInfo(this.outsideSlotId)) : undefined;
    if (!this.outsideAd) await super.loadAds();
  }

  override willUpdate() {
    if (this.outsideAd) this.hidden = false;
    else super.willUpdate();
  }

  override render() {
    const { outsideAd } = this;
    if (!outsideAd) return super.render();
    const { adId, adPic } = outsideAd;
    return html`<ad-box
      steady
      style="height: calc(${this.adHeight} * var(--px))"
      .ad=${{ picture: adPic, name: '', isForeign: true }}
      @open-ad=${() => adId && adClick(adId)}
    ></ad-box>`;
  }
}
