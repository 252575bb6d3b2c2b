import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { boughtGoodsRow } from '../../domain/goods/boughtGoodsRow';
import type { OrderedGoods } from '../../domain/orders/OrderedGoods';
import { pickPhotos } from '../../framework/server/uploadPhotos';
import '../../framework/widgets/forms/InputRow';
import type { InputRow } from '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhotoPicker';
import type { PhotoPicker } from '../../framework/widgets/forms/PhotoPicker';

/** Goods that were bought, with a text and photos about them to fill in. */
@customElement('commentary-module')
export class CommentaryModule extends LitElement {
  static override styles = css`
    photo-picker {
      padding: 0 calc(30 * var(--px)) calc(30 * var(--px));
    }
  `;

  @property({ attribute: false }) goods!: OrderedGoods;

  @query('input-row') private row!: InputRow;
  @query('photo-picker') private picker!: PhotoPicker;

  get comment() {
    // Who reads comments leaves out the markup in them. Here nobody writes any: "<M" is a size.
    const CONTENT = this.row.text.replace(/<(?=[a-z/!?])/gi, '&lt;');
    return { SKU_ID: this.goods.skuId, CONTENT, IMAGES: [...this.picker.photos] };
  }

  /** Photos are on their way to the storage. */
  get isUploading(): boolean {
    return Boolean(this.picker.settled);
  }

  override render() {
    return html`
      ${boughtGoodsRow(this.goods)}
      <input-row lines="4" maxlength="500" placeholder="商品怎么样？说说您的感受吧"></input-row>
      <photo-picker .pick=${pickPhotos}></photo-picker>
    `;
  }
}
