import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/lists/ListRow';
import type { BuyerComment } from './BuyerComment';
import './CommentCell';
import { openCommentList } from './openCommentPages';

/** How many comments there are on goods, and the first of them where the city has sent it. A tap opens the list. */
@customElement('comment-intro-module')
export class CommentIntroModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
      cursor: pointer;
    }
    comment-cell {
      padding-top: 0;
    }
  `;

  @property() spuId = '';
  @property({ type: Number }) count = 0;
  @property({ attribute: false }) comment?: BuyerComment;

  override render() {
    return html`<div @click=${() => openCommentList(this.spuId)}>
      <list-row arrow label="评价(${this.count})" value="查看全部"></list-row>
      ${this.comment ? html`<comment-cell preview .comment=${this.comment}></comment-cell>` : nothing}
    </div>`;
  }
}
