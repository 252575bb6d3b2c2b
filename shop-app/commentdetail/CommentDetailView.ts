import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { CommentRank } from '../../contract/comments';
import type { BuyerComment } from '../../domain/comments/BuyerComment';
import '../../domain/comments/CommentHead';
import '../../domain/comments/CommentStar';
import '../../framework/widgets/texts/SKUPicDetailModule';

/** A comment in full: its writer, the stars, and the document that the writer made. */
@customElement('comment-detail-view')
export class CommentDetailView extends LitElement {
  static override styles = css`
    :host {
      padding: calc(30 * var(--px));
    }
    .stars {
      display: flex;
      align-items: center;
      margin: calc(10 * var(--px)) 0;
      color: var(--text-second);
    }
  `;

  @property({ attribute: false }) comment!: BuyerComment;
  @property({ type: Number }) stars = 0;
  /** Where the document is. */
  @property() address = '';

  override render() {
    const { icon, writer, time, rank } = this.comment;
    return html`
      <comment-head icon=${icon} writer=${writer} time=${time} ?recommended=${rank === CommentRank.recommended}></comment-head>
      <div class="stars">对商品的印象：<comment-star starLevel=${this.stars}></comment-star></div>
      <sku-pic-detail-module unlinked address=${this.address}></sku-pic-detail-module>
    `;
  }
}
