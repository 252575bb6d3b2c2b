import { html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/lists/TitleDivideLine';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/texts/SKUPicDetailModule';
import '../comments/CommentIntroModule';
import type { GoodsAbout } from './GoodsAbout';
import './SkuPropInfoModule';

/** What buyers and the store say of goods. */
@customElement('goods-about-module')
export class GoodsAboutModule extends LitElement {
  static override styles = citySkin;

  /** The goods whose comments a tap opens. */
  @property() spuId = '';
  @property() heading = '详情';
  @property({ attribute: false }) about!: GoodsAbout;

  private renderComment() {
    const { comment, commentCount } = this.about;
    if (!comment && !commentCount) return nothing;
    return html`<comment-intro-module
      class="card"
      spuId=${this.spuId}
      .count=${commentCount}
      .comment=${comment}
    ></comment-intro-module>`;
  }

  private renderDetail() {
    const { properties, detailUrl } = this.about;
    if (!properties.length && !detailUrl) return nothing;
    return html`
      <title-divide-line>${this.heading}</title-divide-line>
      <section class="card inside">
        <sku-prop-info-module .properties=${properties}></sku-prop-info-module>
        ${detailUrl ? html`<sku-pic-detail-module address=${detailUrl}></sku-pic-detail-module>` : nothing}
      </section>
    `;
  }

  override render() {
    return html`${this.renderComment()}${this.renderDetail()}`;
  }
}
