import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import '../icons/IconFont';
import { cameraIcon, failIcon } from '../icons/icons';
import { turn } from '../styles/turn';

const MOST = 4;

/** A row of up to four photos that belong to what the user writes, with a camera that adds more. */
@customElement('photo-picker')
export class PhotoPicker extends LitElement {
  static override styles = [
    turn,
    css`
    :host {
      display: grid;
      grid-template-columns: repeat(${MOST}, 1fr);
      gap: calc(20 * var(--px));
    }
    div,
    .camera {
      position: relative;
      aspect-ratio: 1;
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
      border-radius: calc(12 * var(--px));
    }
    .remove {
      position: absolute;
      top: calc(-30 * var(--px));
      right: calc(-30 * var(--px));
      color: rgb(0 0 0 / 55%);
    }
    .camera {
      display: grid;
      border-radius: calc(12 * var(--px));
      font-size: calc(56 * var(--px));
      color: var(--text-second);
      background: var(--page);
    }
    .turn {
      place-items: center;
    }
  `,
  ];

  /** Lets the user choose photos, at most so many; gives their addresses. */
  @property({ attribute: false }) pick!: (most: number) => Promise<readonly string[]>;

  /** The addresses of the photos, in their order. */
  @property({ attribute: false }) photos: readonly string[] = [];
  /** The photos that are being picked and uploaded; undefined when none are. A form waits for them. */
  @state() settled?: Promise<boolean>;

  private readonly add = (): void => {
    this.settled ??= this.pick(MOST - this.photos.length)
      .then((picked) => {
        this.photos = [...this.photos, ...picked].slice(0, MOST);
        return picked.length > 0;
      })
      .finally(() => {
        this.settled = undefined;
      });
  };

  private removePhoto(index: number): void {
    this.photos = this.photos.filter((_, other) => other !== index);
  }

  private readonly renderPhoto = (photo: string, index: number) => html`<div>
    <img src=${photo} alt="照片${index + 1}" />
    <icon-font
      class="remove"
      solid
      label="删除照片${index + 1}"
      .icon=${failIcon}
      @click=${() => this.removePhoto(index)}
    ></icon-font>
  </div>`;

  override render() {
    return html`
      ${this.photos.map(this.renderPhoto)}
      ${this.photos.length < MOST ? this.renderCamera() : nothing}
    `;
  }

  private renderCamera() {
    if (this.settled) return html`<div class="camera turn" role="status" aria-label="正在上传照片"></div>`;
    return html`<icon-font class="camera" label="添加照片" .icon=${cameraIcon} @click=${this.add}></icon-font>`;
  }
}
