import { css, html, LitElement } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { toast } from '../../runtime/toast';
import { pickAndUploadPhotos, type UploadFileBean } from '../../server/uploadPhotos';
import { cameraIcon } from '../icons/icons';
import '../pictures/CacheImage';
import { tapStyles } from '../styles/tapStyles';
import { turn } from '../styles/turn';

/**
 * One photo that a form wants, under its title. A tap lets the user choose it, or another one. What it shows is what the
 * form sends: a photo that does not arrive gives its place back to the one before.
 */
@customElement('up-load-cell')
export class UpLoadCell extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    turn,
    css`
      :host {
        display: block;
      }
      button {
        display: block;
        width: 100%;
        text-align: center;
      }
      .photo {
        position: relative;
        display: grid;
        place-items: center;
        aspect-ratio: 8 / 5;
        margin-bottom: calc(16 * var(--px));
        border-radius: calc(12 * var(--px));
        overflow: hidden;
        color: var(--text-second);
        background: var(--page);
      }
      cache-image {
        width: 100%;
        height: 100%;
        font-size: calc(56 * var(--px));
        color: inherit;
        background: none;
      }
      /* On its way. */
      .turn {
        position: absolute;
        inset: 0;
        display: grid;
        place-items: center;
        font-size: calc(56 * var(--px));
        color: #fff;
        background: rgb(0 0 0 / 45%);
      }
      .note {
        display: block;
        margin-top: calc(4 * var(--px));
        font-size: calc(24 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  /** What is on the photo. */
  @property() label = '';
  /** The title of the empty cell. */
  @property() invitation = '';
  @property() note = '';
  /** What a form says that is sent off without the photo. */
  @property() wanted = '';

  @state() private photo?: UploadFileBean;
  /** Where the photo that is being uploaded lies on the phone. */
  @state() private underWay?: string;
  private isChoosing = false;

  /** Where the photo can be seen; empty without one. */
  get address(): string {
    return this.photo?.address ?? '';
  }

  isRight(): boolean {
    const fault = this.underWay ? '照片正在上传，请稍候' : this.photo ? '' : this.wanted;
    if (!fault) return true;
    toast(fault);
    this.focus();
    return false;
  }

  private readonly choose = async (): Promise<void> => {
    if (this.isChoosing) return;
    this.isChoosing = true;
    try {
      const uploaded = await pickAndUploadPhotos(1, {
        onPicked: ([path]) => {
          this.underWay = path;
        },
      });
      if (!uploaded || uploaded.failedCount) return;
      [this.photo] = uploaded.files;
      toast(`${this.label}上传成功！`);
    } finally {
      this.isChoosing = false;
      this.underWay = undefined;
    }
  };

  override render() {
    const { photo, underWay, label, invitation } = this;
    const note = underWay ? '正在上传...' : photo ? '点击更换' : this.note;
    return html`<button aria-busy=${Boolean(underWay)} @click=${this.choose}>
      <span class="photo">
        <cache-image
          src=${underWay ?? photo?.localPath ?? ''}
          substitute=${underWay ? '' : this.address}
          .icon=${cameraIcon}
        ></cache-image>
        ${underWay ? html`<span class="turn"></span>` : ''}
      </span>
      ${photo ? label : invitation}
      <span class="note" role="status">${note}</span>
    </button>`;
  }
}
