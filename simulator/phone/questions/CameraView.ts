/*
 * Imitates a camera with a ready picture: the photo it is given stands in the marked area, and the
 * shutter settles the question. The answer carries no data, since the caller supplied the photo
 * and already has it. Cancelling goes through Question.
 */
import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

/** The camera with a marked area. Answers once the user has taken the picture. */
@customElement('camera-view')
export class CameraView extends Question<void> {
  /**
   * The shutter is 72 pixels high to match the middle grid column, which makes it a circle. The
   * equal columns beside it keep it centred although the right one is empty.
   */
  static override styles = [
    Question.styles,
    css`
      [role='dialog'] {
        align-items: center;
        justify-content: space-evenly;
        color: #fff;
        background: #15181a;
      }
      .area {
        width: 86%;
        max-height: 60%;
        border-radius: 10px;
        object-fit: cover;
        outline: 2px solid #fff;
        outline-offset: 4px;
      }
      .buttons {
        display: grid;
        grid-template-columns: 1fr 72px 1fr;
        align-items: center;
        width: 100%;
      }
      .buttons button {
        color: #fff;
      }
      .shutter {
        height: 72px;
        border: 4px solid #15181a;
        border-radius: 50%;
        background: #fff;
        outline: 3px solid #fff;
      }
    `,
  ];

  protected readonly label = '拍照';

  /**
   * Width and height count as a ratio alone: 3 and 2 give the same area as 300 and 200. A photo of
   * another shape is cropped to fill it.
   */
  constructor(
    private readonly photo: string,
    private readonly width: number,
    private readonly height: number,
  ) {
    super();
    this.place = 'full';
  }

  protected override content() {
    return html`
      <p>请将拍摄内容放入框内</p>
      <img class="area" src=${this.photo} alt="取景" style="aspect-ratio:${this.width}/${this.height}" />
      <div class="buttons">
        <button @click=${this.cancel}>取消</button>
        <button class="shutter" aria-label="拍照" @click=${() => this.resolve()}></button>
      </div>
    `;
  }
}
