import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { fire } from '../../runtime/eventBus';
import { ModuleBackEvent } from '../../runtime/events';
import '../buttons/KQBackArrow';

/**
 * The title bar of a page that draws its own. It looks like the shell's. What stands at its right end goes into its
 * content: an icon, or an x-tap-button of the kind "bar". The back arrow closes the page, unless somebody prevents
 * the event "back".
 */
@customElement('sku-title-bar')
export class SkuTitleBar extends LitElement {
  static override styles = css`
    /* The shell's sizes, which are the same on all phones. */
    :host {
      position: sticky;
      z-index: 60;
      top: 0;
      display: grid;
      grid-template: 44px / minmax(max-content, 1fr) minmax(0, auto) minmax(max-content, 1fr);
      align-items: center;
      padding: env(safe-area-inset-top, 0px) 4px 0;
      background: var(--card);
      box-shadow: 0 var(--hairline) 0 var(--line);
    }
    :host([clear]) {
      position: fixed;
      right: 0;
      left: 0;
      background: none;
      box-shadow: none;
    }
    :host([clear]) kq-back-arrow,
    :host([clear]) ::slotted(*) {
      background: radial-gradient(
        circle,
        rgb(255 255 255 / 75%) calc(34 * var(--px)),
        transparent calc(35 * var(--px))
      );
    }
    kq-back-arrow,
    ::slotted(:not(x-tap-button)) {
      /* The sign stands 12 pixels from the edge; what a finger may hit begins before it. */
      margin: 0 calc(20px - 40 * var(--px));
      font-size: 24px;
    }
    kq-back-arrow {
      justify-self: start;
    }
    h1 {
      margin: 0;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      font-size: 17px;
      font-weight: 600;
      line-height: 44px;
    }
    .end {
      display: flex;
      grid-column: 3;
      min-width: 8px;
      justify-self: end;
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
