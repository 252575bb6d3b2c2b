/*
 * Shows a web address in a frame below a bar with the address and a close button. Without a size
 * it is drawn with a status bar on top, as a browser that fills the phone; with one it becomes a
 * centred window without that bar. The size is applied to the panel after the first drawing.
 */
import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import '../StatusBar';
import { FullScreen } from './FullScreen';

/** The phone's browser: the whole screen, or a window of some fraction of it. */
@customElement('browser-window')
export class BrowserWindow extends FullScreen {
  static override styles = [
    FullScreen.styles,
    css`
      iframe {
        flex: 1;
        border: 0;
        background: #fff;
      }
      .bar h2 {
        padding-left: 12px;
        overflow: hidden;
        font-size: 13px;
        font-weight: 400;
        color: #666;
        text-align: left;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
    `,
  ];

  protected readonly label = '浏览器';

  /**
   * Width and height are fractions of the surrounding area, not pixels: 0.8 becomes 80%.
   */
  constructor(
    private readonly address: string,
    private readonly size?: { width: number; height: number },
  ) {
    super();
    if (size) this.place = 'centre';
  }

  /**
   * The section can't be found before the first drawing, so the size has to wait until here. The
   * base class has its own work at this point, hence the call to super.
   */
  override firstUpdated(): void {
    super.firstUpdated();
    const { size } = this;
    if (!size) return;
    const panel = this.renderRoot.querySelector('section')!;
    Object.assign(panel.style, { width: `${size.width * 100}%`, height: `${size.height * 100}%` });
  }

  protected override content() {
    return html`
      ${this.size ? nothing : html`<status-bar></status-bar>`}
      <div class="bar">
        <h2>${this.address}</h2>
        <button @click=${this.cancel}>关闭</button>
      </div>
      <iframe src=${this.address} title=${this.address}></iframe>
    `;
  }
}
