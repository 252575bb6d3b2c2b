import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { CommentRank } from '../../contract/comments';
import { viewImageList } from '../../framework/runtime/phone/photos';
import { cutText } from '../../framework/runtime/texts/cutText';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { BuyerComment } from './BuyerComment';
import './CommentHead';

/** Four lines of 42 Latin characters. */
const SHORT = 168;

/** A comment in a list. "open" asks for the page that shows all of one that the shop recommends. */
@customElement('comment-cell')
export class CommentCell extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
        padding: calc(30 * var(--px));
        background: var(--card);
      }
      p {
        margin: calc(20 * var(--px)) 0 0;
        overflow-wrap: anywhere;
        white-space: pre-line;
      }
      x-tap-button {
        margin: calc(-8 * var(--px)) calc(-28 * var(--px));
      }
      .pictures {
        display: grid;
        grid-template-columns: repeat(4, minmax(0, calc(165 * var(--px))));
        gap: calc(10 * var(--px));
        width: 100%;
        margin-top: calc(20 * var(--px));
      }
      cache-image {
        aspect-ratio: 1;
        border-radius: calc(8 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) comment!: BuyerComment;
  /** For one comment that stands for all: without the shop's mark, and with nothing to unfold. */
  @property({ type: Boolean }) preview = false;
  @state() private isUnfolded = false;

  private readonly unfold = (): void => {
    this.isUnfolded = !this.isUnfolded;
  };

  /** What is around the cell has a tap of its own. */
  private readonly viewPictures = (event: Event): void => {
    event.stopPropagation();
    viewImageList(this.comment.pictures.map(({ big }) => big));
  };

  private renderMore(isCut: boolean) {
    const { rank } = this.comment;
    if (this.preview) return nothing;
    if (rank === CommentRank.recommended) {
      const open = () => this.dispatchEvent(new CustomEvent('open'));
      return html`<x-tap-button small kind="text" .act=${open}>展示全部</x-tap-button>`;
    }
    return rank === CommentRank.ordinary && isCut
      ? html`<x-tap-button small kind="text" .act=${this.unfold}>${this.isUnfolded ? '收起' : '展开'}</x-tap-button>`
      : nothing;
  }

  override render() {
    const { icon, writer, time, rank, text, pictures } = this.comment;
    const short = cutText(text, SHORT);
    return html`
      <comment-head
        icon=${icon}
        writer=${writer}
        time=${time}
        ?recommended=${rank === CommentRank.recommended && !this.preview}
      ></comment-head>
      ${text ? html`<p>${this.isUnfolded ? text : short}</p>` : nothing}
      ${this.renderMore(short !== text)}
      ${
        pictures.length
          ? html`<button class="pictures" aria-label="查看${pictures.length}张图片" @click=${this.viewPictures}>
              ${pictures.map(({ small }) => html`<cache-image src=${small}></cache-image>`)}
            </button>`
          : nothing
      }
    `;
  }
}
