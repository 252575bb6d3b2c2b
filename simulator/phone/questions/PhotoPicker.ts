/*
 * A full-screen grid in which each tap adds a photo to the selection or takes it out. The
 * selection is one array of addresses, and its order is both the number drawn on each photo and
 * the order of the answer. A tap goes through toggle(), which replaces the array, and Lit then
 * draws the grid and the counter afresh. The answer settles with the done button, or is rejected
 * by the cancel button.
 */
import { css, html } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import '../StatusBar';
import { Question } from './Question';

/** The phone's photos to choose from. Answers the addresses in the order in which they were chosen. */
@customElement('photo-picker')
export class PhotoPicker extends Question<string[]> {
  static override styles = [
    Question.styles,
    css`
      .photos {
        display: grid;
        grid-template-columns: repeat(3, 1fr);
        gap: 3px;
        overflow-y: auto;
      }
      .photo {
        position: relative;
        aspect-ratio: 1;
        padding: 0;
      }
      img {
        display: block;
        width: 100%;
        height: 100%;
        object-fit: cover;
      }
      .number {
        position: absolute;
        top: 6px;
        right: 6px;
        box-sizing: border-box;
        width: 24px;
        height: 24px;
        border: 1.5px solid #fff;
        border-radius: 50%;
        font-size: 13px;
        line-height: 21px;
        color: #fff;
        background: rgb(0 0 0 / 25%);
      }
      [aria-checked='true'] .number {
        background: #28acff;
      }
    `,
  ];

  protected readonly label = '选择照片';
  /**
   * Must be replaced and never mutated: Lit compares references, so a push would not cause a
   * render.
   */
  @state() private chosen: string[] = [];

  constructor(
    private readonly photos: string[],
    private readonly most: number,
  ) {
    super();
    this.place = 'full';
  }

  /**
   * The done button is disabled while nothing is chosen, so this screen does not answer an empty
   * list.
   */
  protected override content() {
    const { chosen } = this;
    return html`
      <status-bar></status-bar>
      <div class="bar">
        <button @click=${this.cancel}>取消</button>
        <h2>选择照片</h2>
        <button ?disabled=${!chosen.length} @click=${() => this.resolve(chosen)}>
          完成${chosen.length ? `(${chosen.length})` : ''}
        </button>
      </div>
      <div class="photos">${this.photos.map((photo, index) => this.photo(photo, index))}</div>
    `;
  }

  private photo(address: string, index: number) {
    // The position in the selection, -1 if absent. Photos are told apart by address alone, so the
    // same address listed twice is checked and numbered as one.
    const place = this.chosen.indexOf(address);
    return html`
      <button
        class="photo"
        role="checkbox"
        aria-checked=${place >= 0}
        aria-label="照片 ${index + 1}"
        @click=${() => this.toggle(address)}
      >
        <img src=${address} alt="" /><span class="number">${place >= 0 ? place + 1 : ''}</span>
      </button>
    `;
  }

  /**
   * If removing the address shortens the list, it was chosen and is now dropped, and later ones
   * move up: taking b from [a, b, c] leaves c as number 2. With a limit of 1 a new photo replaces
   * the old one. Otherwise it goes to the end, and a tap beyond the limit does nothing: with most
   * = 3 and three chosen, a fourth is ignored.
   */
  private toggle(address: string): void {
    const others = this.chosen.filter((each) => each !== address);
    if (others.length < this.chosen.length) this.chosen = others;
    else if (this.most === 1) this.chosen = [address];
    else if (others.length < this.most) this.chosen = [...others, address];
  }
}
