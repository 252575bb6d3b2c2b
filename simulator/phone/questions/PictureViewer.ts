/*
 * Shows pictures in a row that scrolls sideways and snaps to one at a time. The whole row is a
 * single button, so a tap on any picture closes the viewer, while a swipe scrolls. Closing uses
 * the cancel of FullScreen and therefore resolves.
 */
import { css, html } from 'lit';
import { customElement } from 'lit/decorators.js';
import { FullScreen } from './FullScreen';

/** Pictures full screen, side by side. A tap closes them. */
@customElement('picture-viewer')
export class PictureViewer extends FullScreen {
  static override styles = [
    FullScreen.styles,
    css`
      [role='dialog'] {
        background: #000;
      }
      button {
        display: flex;
        height: 100%;
        padding: 0;
        overflow-x: auto;
        scroll-snap-type: x mandatory;
        scrollbar-width: none;
      }
      button:active {
        opacity: 1;
      }
      img {
        flex: none;
        width: 100%;
        height: 100%;
        object-fit: contain;
        scroll-snap-align: center;
      }
    `,
  ];

  protected readonly label = '查看图片';

  constructor(private readonly pictures: string[]) {
    super();
  }

  /**
   * The pictures keep the order of the array, and their alternative texts count from 1.
   */
  protected override content() {
    const picture = (address: string, index: number) => html`<img src=${address} alt="图片 ${index + 1}" />`;
    return html`<button aria-label="关闭" @click=${this.cancel}>${this.pictures.map(picture)}</button>`;
  }
}
