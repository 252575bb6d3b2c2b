import { css, html, LitElement } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { tapStyles } from '../styles/tapStyles';
import { turn } from '../styles/turn';

let touchedRow: XSlideBar | undefined;

/** A list row that slides to the left and uncovers a button. Only one row is open at a time. */
@customElement('x-slide-bar')
export class XSlideBar extends LitElement {
  static override styles = [
    tapStyles,
    turn,
    css`
      :host {
        display: block;
      }
      .row {
        display: flex;
        overflow: auto hidden;
        overscroll-behavior-x: contain;
        scroll-snap-type: x mandatory;
        scrollbar-width: none;
      }
      .row::-webkit-scrollbar {
        display: none;
      }
      .content {
        flex: none;
        width: 100%;
        scroll-snap-align: start;
      }
      button {
        display: flex;
        flex: none;
        align-items: center;
        justify-content: center;
        gap: 0.3em;
        width: calc(150 * var(--px));
        scroll-snap-align: end;
        font-size: calc(30 * var(--px));
        color: #fff;
        background: var(--dark-red);
      }
    `,
  ];

  /** What the button says. */
  @property() action = '删除';
  /** What a tap on it does. The button is busy until that has ended, however it ends; then the row shuts. */
  @property({ attribute: false }) act?: () => unknown;

  @state() private busy = false;

  @query('.row') private row!: HTMLElement;

  override render() {
    return html`<div class="row" @pointerdown=${this.closeOther} @focusin=${this.closeOther}>
      <div class="content" @click=${this.closeFirst}><slot></slot></div>
      <button class=${this.busy ? 'turn' : ''} aria-disabled=${this.busy} aria-busy=${this.busy} @click=${this.tap}>
        ${this.action}
      </button>
    </div>`;
  }

  closeSlide(): void {
    this.row.scrollTo({ left: 0, behavior: 'smooth' });
  }

  private closeOther(): void {
    if (touchedRow !== this) touchedRow?.closeSlide();
    touchedRow = this;
  }

  /** On an open row a tap on the content only closes it. */
  private readonly closeFirst = {
    handleEvent: (event: Event) => {
      if (!this.row.scrollLeft) return;
      event.stopPropagation();
      this.closeSlide();
    },
    capture: true,
  };

  private async tap(): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    try {
      await this.act?.();
    } finally {
      this.busy = false;
      this.closeSlide();
    }
  }
}
