import { html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import '../../domain/comments/CommentStar';
import type { CommentStar } from '../../domain/comments/CommentStar';
import { pickAndUploadPhotos } from '../../framework/server/uploadPhotos';
import '../../framework/widgets/buttons/XTapButton';
import type { XTapButton } from '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { pictureIcon } from '../../framework/widgets/icons/icons';
import { fieldStyles } from '../../framework/widgets/styles/fieldStyles';
import './PictureText';
import type { PictureText } from './PictureText';

const MOST_AT_ONCE = 9;
const HINT = '写下高质量的评价吧！会得到更多的奖励哦...';

/** A comment on goods that somebody has tried: stars, and one text with pictures in it. */
@customElement('trial-commentary-view')
export class TrialCommentaryView extends LitElement {
  @query('comment-star') private readonly stars!: CommentStar;
  @query('picture-text') readonly content!: PictureText;
  @query('x-tap-button') private readonly button!: XTapButton;

  /** In the document itself, for the sake of the text. */
  protected override createRenderRoot() {
    return this;
  }

  get starLevel(): number {
    return this.stars.starLevel;
  }

  /** Pictures are on their way to the storage. */
  get isUploading(): boolean {
    return this.button.busy;
  }

  private readonly addPictures = async (): Promise<void> => {
    const photos = await pickAndUploadPhotos(MOST_AT_ONCE);
    // Which of them did not arrive is not known.
    if (photos && !photos.failedCount) this.content.insertPhotos(photos.files);
  };

  override render() {
    return html`
      <style>
        ${fieldStyles}
        trial-commentary-view {
          display: flex;
          flex-direction: column;
          min-height: 100vh;
        }
        trial-commentary-view header {
          display: flex;
          align-items: center;
          justify-content: space-between;
          padding: calc(10 * var(--px)) calc(14 * var(--px)) 0 calc(30 * var(--px));
        }
        picture-text {
          flex: 1;
          padding: calc(20 * var(--px)) calc(30 * var(--px));
          outline: none;
          overflow-wrap: anywhere;
          caret-color: var(--blue);
        }
        picture-text[empty]::before {
          content: attr(placeholder);
          position: absolute;
          color: var(--text-hint);
          pointer-events: none;
        }
        picture-text img {
          display: block;
          max-width: 100%;
          margin: calc(10 * var(--px)) 0;
          border-radius: calc(12 * var(--px));
        }
        trial-commentary-view footer {
          position: sticky;
          bottom: 0;
          display: flex;
          justify-content: flex-end;
          padding-bottom: env(safe-area-inset-bottom, 0px);
          border-top: var(--hairline) solid var(--line);
          background: var(--card);
        }
        trial-commentary-view footer icon-font {
          margin-right: calc(10 * var(--px));
          font-size: calc(34 * var(--px));
        }
      </style>
      <header>您对商品的印象：<comment-star starLevel="5"></comment-star></header>
      <picture-text
        id="detail_div"
        role="textbox"
        aria-multiline="true"
        aria-label="评价"
        placeholder=${HINT}
      ></picture-text>
      <footer>
        <x-tap-button small kind="text" .act=${this.addPictures}>
          <icon-font .icon=${pictureIcon}></icon-font>添加图片
        </x-tap-button>
      </footer>
    `;
  }
}
