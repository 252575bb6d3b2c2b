import { css, html, LitElement, nothing } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import { turn } from '../../../framework/widgets/styles/turn';

/** How far a finger moves before it is clear where it goes, and from where on it refreshes, in pixels. */
const CLEAR = 8;
const FAR_ENOUGH = 120;

/** What lies over the page, and what is scrolled inside it, has the finger for itself. */
const isAtTop = (event: TouchEvent): boolean =>
  event
    .composedPath()
    .every((node) => !(node instanceof Element && (node.scrollTop > 0 || node.matches('dialog'))));

/** The pull-down refresh of pages whose host has none: a sign that comes with the finger, and turns until all is new. */
@customElement('pull-to-refresh')
export class PullToRefresh extends LitElement {
  static override styles = [
    turn,
    css`
      span {
        position: fixed;
        z-index: 30;
        top: calc(-80 * var(--px));
        left: calc(50% - 40 * var(--px));
        display: grid;
        place-items: center;
        width: calc(80 * var(--px));
        height: calc(80 * var(--px));
        border-radius: 50%;
        font-size: calc(50 * var(--px));
        color: var(--blue);
        background: var(--card);
        box-shadow: 0 0 calc(16 * var(--px)) rgb(0 0 0 / 12%);
      }
      .pulling::before {
        animation: none;
      }
    `,
  ];

  @state() private phase: 'resting' | 'pulling' | 'refreshing' = 'resting';
  /** How far the finger is below where it began. */
  @state() private distance = 0;
  private start?: Touch;

  override connectedCallback(): void {
    super.connectedCallback();
    // Else some browsers load the page anew.
    document.documentElement.style.overscrollBehaviorY = 'contain';
    const passive = { passive: true };
    document.addEventListener('touchstart', (event) => this.press(event), passive);
    document.addEventListener('touchmove', ({ touches }) => this.move(touches[0]!), passive);
    document.addEventListener('touchend', () => this.release());
    document.addEventListener('touchcancel', () => {
      if (this.phase === 'pulling') this.phase = 'resting';
    });
  }

  private press(event: TouchEvent): void {
    this.start = this.phase === 'resting' && isAtTop(event) ? event.touches[0] : undefined;
  }

  private move({ clientX, clientY }: Touch): void {
    if (!this.start) return;
    const down = clientY - this.start.clientY;
    const aside = Math.abs(clientX - this.start.clientX);
    if (this.phase === 'resting') {
      if (Math.max(Math.abs(down), aside) < CLEAR) return;
      if (down > aside) this.phase = 'pulling';
      else this.start = undefined;
    }
    this.distance = Math.min(Math.max(0, down), 1.5 * FAR_ENOUGH);
  }

  private async release(): Promise<void> {
    if (this.phase !== 'pulling') return;
    if (this.distance >= FAR_ENOUGH) {
      this.phase = 'refreshing';
      this.distance = FAR_ENOUGH;
      await window.onRefresh?.();
    }
    this.phase = 'resting';
  }

  override render() {
    const { phase, distance } = this;
    if (phase === 'resting') return nothing;
    return html`<span
      class="turn ${phase}"
      role="status"
      aria-label=${phase === 'refreshing' ? '刷新中...' : '下拉刷新'}
      style="transform: translateY(${distance}px) rotate(${2 * distance}deg)"
    ></span>`;
  }
}
