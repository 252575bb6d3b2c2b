import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { fire } from '../../runtime/eventBus';
import { ModuleBackEvent } from '../../runtime/events';
import '../buttons/KQBackArrow';

/**
 * The title bar of a page that draws its own; what stands at its right end goes into its content. The back arrow
 * closes the page, unless somebody prevents the event "back".
 */
@customElement('sku-title-bar')
export class SkuTitleBar extends LitElement {
  static override styles = css`
    :host {
      position: sticky;
      z-index: 60;
      top: 0;
      display: grid;
      grid-template-columns: minmax(max-content, 1fr) minmax(0, auto) minmax(max-content, 1fr);
      align-items: center;
      height: calc(98 * var(--px));
      /* The phone's status bar lies over the page. */
      padding: max(40 * var(--px), env(safe-area-inset-top, 0px)) calc(10 * var(--px)) 0;
      color: var(--text-second);
      background: var(--page);
    }
    :host([clear]) {
      position: fixed;
      right: 0;
      left: 0;
      background: none;
    }
    :host([clear]) kq-back-arrow,
    :host([clear]) ::slotted(*) {
      background: radial-gradient(
        circle,
        rgb(255 255 255 / 75%) calc(34 * var(--px)),
        transparent calc(35 * var(--px))
      );
    }
    kq-back-arrow {
      justify-self: start;
      font-size: calc(50 * var(--px));
    }
    h1 {
      margin: 0;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      font-size: calc(34 * var(--px));
      font-weight: normal;
    }
    .end {
      display: flex;
      grid-column: 3;
      justify-self: end;
      min-width: calc(80 * var(--px));
    }
  `;

  @property() heading = '';
  /** Lies over the top of the page, a picture mostly, and shows only its signs. */
  @property({ type: Boolean, reflect: true }) clear = false;

  private readonly goBack = () => {
    if (this.dispatchEvent(new CustomEvent('back', { cancelable: true }))) fire(new ModuleBackEvent());
  };

  override render() {
    return html`
      <kq-back-arrow @click=${this.goBack}></kq-back-arrow>
      ${this.heading && html`<h1>${this.heading}</h1>`}
      <div class="end"><slot></slot></div>
    `;
  }
}
