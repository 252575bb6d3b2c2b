import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { tapStyles } from '../styles/tapStyles';

/** Makes one button of all that it holds: a card, a picture with its text. */
@customElement('x-tap-flow-panel')
export class XTapFlowPanel extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    css`
      :host {
        display: block;
      }
      button {
        display: block;
        width: 100%;
        height: 100%;
        min-height: calc(80 * var(--px));
      }
    `,
  ];

  /** For a screen reader, when the content does not say what a tap does. */
  @property() label = '';

  override render() {
    return html`<button aria-label=${this.label || nothing}><slot></slot></button>`;
  }
}
