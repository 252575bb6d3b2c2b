import { css, html, LitElement } from 'lit';
import { customElement, query, state } from 'lit/decorators.js';

/** Holds a bar that fades in at the top once the page has been scrolled one screen width down. */
@customElement('show-fixed-on-scroll')
export class ShowFixedOnScroll extends LitElement {
  static override styles = css`
    .screen {
      position: absolute;
      top: 0;
      width: 1px;
      height: calc(750 * var(--px));
      pointer-events: none;
    }
    .bar {
      position: fixed;
      z-index: 70;
      top: 0;
      right: 0;
      left: 0;
      opacity: 0;
      visibility: hidden;
      transition:
        opacity 0.2s,
        visibility 0.2s;
    }
    .shown {
      opacity: 1;
      visibility: visible;
    }
  `;

  @state() private shown = false;
  @query('.screen') private screen!: HTMLElement;

  private readonly watcher = new IntersectionObserver(([screen]) => {
    this.shown = !screen!.isIntersecting;
  });

  override firstUpdated() {
    this.watcher.observe(this.screen);
  }

  override render() {
    return html`<div class="screen"></div><div class="bar ${this.shown ? 'shown' : ''}"><slot></slot></div>`;
  }
}
