import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import './IconFont';
import { successIcon, uncheckedIcon } from './icons';
import { tapStyles } from './tapStyles';

/**
 * A round check box. It shows what it is told; its owner answers the tap. In a row that takes the tap it needs no
 * label.
 */
@customElement('kq-check-box')
export class KQCheckBox extends LitElement {
  static override shadowRootOptions: ShadowRootInit = { mode: 'open', delegatesFocus: true };

  static override styles = [
    tapStyles,
    css`
      :host {
        display: inline-flex;
        flex: none;
        vertical-align: middle;
        color: #ccc;
      }
      :host([checked]) {
        color: var(--blue);
      }
      button {
        display: flex;
        align-items: center;
        justify-content: center;
        /* The box, with the side margins of a row around it. */
        min-width: calc(100 * var(--px));
        min-height: calc(80 * var(--px));
      }
    `,
  ];

  @property({ type: Boolean, reflect: true }) checked = false;
  /** What is chosen with it. */
  @property() label = '';

  override render() {
    const mark = html`<icon-font
      ?solid=${this.checked}
      .icon=${this.checked ? successIcon : uncheckedIcon}
    ></icon-font>`;
    if (!this.label) return mark;
    return html`<button role="checkbox" aria-checked=${this.checked} aria-label=${this.label}>${mark}</button>`;
  }
}
