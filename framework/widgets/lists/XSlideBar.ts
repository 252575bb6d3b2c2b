import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { tapStyles } from '../styles/tapStyles';

let touchedRow: XSlideBar | undefined;

/**
 * A list row that slides to the left and uncovers a button. A tap on the button fires "slide-action". Only one row
 * is open at a time.
 */
@customElement('x-slide-bar')
export class XSlideBar extends LitElement {
  static override styles = [
    tapStyles,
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
      .content,
      .action {
        flex: none;
      }
      .content {
        width: 100%;
        scroll-snap-align: start;
      }
      .action {
        display: flex;
        scroll-snap-align: end;
      }
      button {
        width: calc(150 * var(--px));
        text-align: center;
        font-size: calc(30 * var(--px));
        color: #fff;
        background: var(--dark-red);
      }
    `,
  ];

  /** What the button does. A button of the page's own goes into slot="action". */
  @property() action = '删除';

  @query('.row') private row!: HTMLElement;

  override render() {
    return html`<div class="row" @pointerdown=${this.closeOther} @focusin=${this.closeOther}>
      <div class="content" @click=${this.closeFirst}><slot></slot></div>
      <div class="action" @click=${this.act}>
        <slot name="action"><button>${this.action}</button></slot>
      </div>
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

  private act(): void {
    this.dispatchEvent(new CustomEvent('slide-action'));
  }
}
