import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { createElement, type IconNode } from 'lucide';
import { tapStyles } from '../styles/tapStyles';

/**
 * One icon, as big and as coloured as its text: "font-size" and "color" change it. With a label it is a button
 * that a screen reader can name; without one it is a picture beside a text.
 */
@customElement('icon-font')
export class IconFont extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    css`
      :host {
        display: inline-flex;
        flex: none;
        vertical-align: middle;
        font-size: calc(40 * var(--px));
      }
      svg {
        display: block;
        width: 1em;
        height: 1em;
        stroke-width: 1.7;
      }
      :host([on]) svg {
        fill: currentColor;
      }
      :host([solid]) svg {
        fill: currentColor;
        stroke: #fff;
      }
      :host([solid]) circle {
        stroke: currentColor;
      }
      button {
        display: flex;
        align-items: center;
        justify-content: center;
        min-width: calc(80 * var(--px));
        min-height: calc(80 * var(--px));
      }
    `,
  ];

  /** One of icons.ts. */
  @property({ attribute: false }) icon?: IconNode;
  /** What a tap does. */
  @property() label = '';
  /** For a button that switches something: whether it is on. */
  @property({ type: Boolean, reflect: true }) on?: boolean;
  /** A coloured disc with a white sign. */
  @property({ type: Boolean, reflect: true }) solid = false;

  override render() {
    const picture = this.icon && createElement(this.icon, { 'aria-hidden': 'true' });
    return this.label ? this.renderButton(picture) : picture;
  }

  protected renderButton(picture: unknown) {
    return html`<button aria-label=${this.label} aria-pressed=${this.on ?? nothing}>${picture}</button>`;
  }
}
