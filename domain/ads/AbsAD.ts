import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { type Ad, type AdList, adList } from '../../contract/ads';
import { onPullDown } from '../../framework/page/pullDown';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent, RecordEvent } from '../../framework/runtime/events';
import { postStoredFirst } from '../../framework/server/post';
import { list, type Sent, text } from '../../framework/server/sent';
import '../../framework/widgets/pictures/CacheImage';
import { tellHostOfTwo } from '../../framework/widgets/pictures/tellHostOfTwo';
import { isAdDue } from './isAdDue';
import '../../framework/widgets/buttons/XTapFlowPanel';
import '../../framework/widgets/pictures/ZSlider';

/** The ads of a slot, one at a time. The banner keeps its place until it knows that there are none. */
@customElement('abs-ad')
export class AbsAD extends LitElement {
  static override styles = css`
    :host {
      display: block;
      overflow: hidden;
      border-radius: calc(12 * var(--px));
    }
    :host([hidden]) {
      display: none;
    }
    cache-image {
      width: 100%;
      height: 100%;
    }
  `;

  /** The slot's name, mostly from a global of the banner script. With one the banner loads its ads itself. */
  @property() slotId?: string;
  /** In design pixels; the width is that of the page's layout. */
  @property({ type: Number }) adHeight = 120;
  /** The slot's ads as the server sent them. */
  @property({ attribute: false }) ads?: Sent<AdList>;

  private armed = true;

  override willUpdate() {
    this.hidden = Boolean(this.ads) && this.validAds.length === 0;
  }

  override firstUpdated() {
    if (this.slotId === undefined) return;
    // The operator has switched the slot off.
    if (!this.slotId) this.ads = {};
    else onPullDown(() => this.loadAds());
    this.loadAds();
  }

  override updated(changed: PropertyValues) {
    if (!changed.has('ads')) return;
    const texts = (key: 'PIC_URL' | 'PIC_GOTO') => this.validAds.map((ad) => text(ad[key]));
    tellHostOfTwo(texts('PIC_URL'), texts('PIC_GOTO'));
  }

  /** Asks for the ads anew. */
  async loadAds(): Promise<void> {
    if (!this.armed || !this.slotId) return;
    this.armed = false;
    const { slotId } = this;
    await postStoredFirst(slotId, adList, { EN_NAME: slotId }, (ads) => {
      this.ads = ads;
    });
    this.ads ??= {};
    this.armed = true;
  }

  private get validAds(): Sent<Ad>[] {
    return list(this.ads?.LIST).filter((ad) => isAdDue(ad));
  }

  private open(ad: Sent<Ad>): void {
    const slot = { CN_NAME: text(this.ads?.CN_NAME), EN_NAME: this.slotId ?? null };
    const target = text(ad.PIC_GOTO);
    fire(new RecordEvent('ad_click', slot));
    fire(new RecordEvent('ad_click_enter_page', { ...slot, NAME: text(ad.NAME), GOTO_URL: target }));
    fire(new ModuleLoadEvent(target));
  }

  private renderAd(ad: Sent<Ad>) {
    const picture = html`<cache-image
      eager
      src=${text(ad.PIC_URL)}
      alt=${text(ad.NAME)}
    ></cache-image>`;
    return text(ad.PIC_GOTO)
      ? html`<x-tap-flow-panel @click=${() => this.open(ad)}>${picture}</x-tap-flow-panel>`
      : html`<div>${picture}</div>`;
  }

  override render() {
    return html`<z-slider
      label="广告"
      loop
      interval="5000"
      style="height: calc(${this.adHeight} * var(--px))"
    >
      ${this.validAds.map((ad) => this.renderAd(ad))}
    </z-slider>`;
  }
}
