import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { fire } from '../../runtime/eventBus';
import { ModuleLoadEvent } from '../../runtime/events';
import '../buttons/XTapFlowPanel';
import './CacheImage';
import { tellHostOfTwo } from './tellHostOfTwo';
import './ZSlider';
import type { ZSliderChangeEvent } from './ZSlider';

/** The pictures of goods, a store or a brand, one at a time. */
@customElement('abs-ad-without-url')
export class AbsAdWithoutUrl extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    cache-image {
      width: 100%;
      height: 100%;
    }
  `;

  @property({ attribute: false }) pictures: readonly string[] = [];
  /** What a tap on each picture opens; empty for nothing. */
  @property({ attribute: false }) targets: readonly string[] = [];
  /** In design pixels; the width is that of the page's layout. */
  @property({ type: Number }) adHeight = 750;
  @property() indicator: 'dots' | 'number' = 'dots';

  /** The furthest slide so far. The next one is there before it comes into sight. */
  @state() private furthest = 0;

  override updated(changed: PropertyValues) {
    if (changed.has('pictures')) tellHostOfTwo(this.pictures);
  }

  private renderPicture(address: string, index: number) {
    const target = this.targets[index];
    const picture = html`<cache-image ?eager=${index <= this.furthest + 1} src=${address}></cache-image>`;
    if (!target) return picture;
    return html`<x-tap-flow-panel label="查看详情" @click=${() => fire(new ModuleLoadEvent(target))}>
      ${picture}
    </x-tap-flow-panel>`;
  }

  override render() {
    return html`<z-slider
      label="图片"
      loop
      interval="5000"
      indicator=${this.indicator}
      style="height: calc(${this.adHeight} * var(--px))"
      @slide-change=${({ detail }: ZSliderChangeEvent) => {
        this.furthest = Math.max(this.furthest, detail);
      }}
    >
      ${this.pictures.map((picture, index) => this.renderPicture(picture, index))}
    </z-slider>`;
  }
}
