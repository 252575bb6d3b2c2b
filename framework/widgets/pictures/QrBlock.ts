import { css, html, LitElement, nothing, type PropertyValues } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { nextLook } from '../../page/nextLook';
import { listen } from '../../runtime/eventBus';
import { PagePauseEvent } from '../../runtime/events';
import { raiseBrightnessOnce, resetBrightnessIfRaised } from '../../runtime/phone/brightness';
import { encodeQRCode } from '../../runtime/phone/encodeQRCode';
import { onSeenAgain, visit } from '../../runtime/visit';
import { tapStyles } from '../styles/tapStyles';
import { turn } from '../styles/turn';

/** The blocks whose codes can be read from the screen now. */
const readable = new Set<QrBlock>();

/** A QR code that somebody reads from the screen, which is bright as long as the code is in sight. */
@customElement('qr-block')
export class QrBlock extends LitElement {
  static override styles = [
    tapStyles,
    turn,
    css`
      :host {
        display: block;
        position: relative;
        width: calc(520 * var(--px));
        height: calc(520 * var(--px));
      }
      div,
      button {
        display: flex;
        align-items: center;
        justify-content: center;
        width: 100%;
        height: 100%;
        text-align: center;
        color: var(--text-second);
      }
      img {
        width: 100%;
        height: 100%;
        image-rendering: pixelated;
      }
      .stamped {
        opacity: 0.25;
      }
      .stamp {
        position: absolute;
        padding: 0.2em 0.6em;
        border: calc(6 * var(--px)) solid;
        border-radius: calc(12 * var(--px));
        font-size: calc(56 * var(--px));
        font-weight: 600;
        background: var(--card);
        transform: rotate(-12deg);
      }
      /* As large as the code that will be there. */
      .none {
        box-sizing: border-box;
        display: flex;
        align-items: center;
        justify-content: center;
        width: 100%;
        height: 100%;
        padding: calc(40 * var(--px));
        border-radius: calc(12 * var(--px));
        font-size: calc(30 * var(--px));
        white-space: pre-line;
        background: var(--page);
      }
      .turn {
        font-size: calc(60 * var(--px));
        color: var(--sign-off);
      }
    `,
  ];

  /** What the code says; empty while there is none. A new one takes the place of the last as soon as it is drawn. */
  @property() code = '';
  /** What stands in the place of a code, such as "已使用". Without a word a missing code is on its way. */
  @property() instead = '';
  /** What is stamped on a code that no longer serves. */
  @property() stamp = '';
  @property() label = '二维码';
  /** What a tap does, where the user can ask for another code. */
  @property({ attribute: false }) act?: () => unknown;

  @state() private picture = '';
  private isInSight = false;
  private stopListening: (() => void)[] = [];

  private readonly watcher = new IntersectionObserver(
    (entries) => {
      this.isInSight = entries.slice(-1)[0]!.isIntersecting;
      this.light();
    },
    { threshold: 0.9 },
  );

  override connectedCallback(): void {
    super.connectedCallback();
    this.watcher.observe(this);
    this.stopListening = [listen(PagePauseEvent, () => this.light()), onSeenAgain(() => this.light())];
  }

  override disconnectedCallback(): void {
    super.disconnectedCallback();
    this.watcher.disconnect();
    for (const stop of this.stopListening) stop();
    this.isInSight = false;
    this.light();
  }

  override willUpdate(changed: PropertyValues): void {
    if (changed.has('code')) this.draw();
  }

  override updated(): void {
    this.light();
  }

  private async draw(): Promise<void> {
    const { code } = this;
    if (!code) this.picture = '';
    const picture = code && (await encodeQRCode(code));
    if (code !== this.code) return;
    // What cannot be drawn must not leave the last code there, and may be drawn later.
    this.picture = picture;
    if (!code || picture) return;
    await nextLook();
    if (code === this.code) this.draw();
  }

  private light(): void {
    if (this.isInSight && visit.isSeen && this.picture && !this.stamp) readable.add(this);
    else readable.delete(this);
    if (readable.size) raiseBrightnessOnce();
    else resetBrightnessIfRaised();
  }

  override render() {
    const content = this.renderContent();
    return this.act
      ? html`<button @click=${() => this.act!()}>${content}</button>`
      : html`<div>${content}</div>`;
  }

  private renderContent() {
    const { picture, stamp, label } = this;
    if (picture && stamp) {
      return html`<img class="stamped" src=${picture} alt=${label + stamp} />
        <span class="stamp" aria-hidden="true">${stamp}</span>`;
    }
    if (picture) return html`<img src=${picture} alt=${label} />`;
    const isWaiting = !this.instead;
    return html`<span
      class="none ${isWaiting ? 'turn' : ''}"
      role=${isWaiting ? 'img' : nothing}
      aria-label=${isWaiting ? `正在获取${this.label}` : nothing}
      >${this.instead}</span
    >`;
  }
}
