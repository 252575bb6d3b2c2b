import { css, html } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { IconFont } from '../icons/IconFont';
import { successIcon, uncheckedIcon } from '../icons/icons';

/**
 * A round check box. It shows what it is told; its owner answers the tap. In a row that takes the tap it needs no
 * label.
 */
@customElement('kq-check-box')
export class KQCheckBox extends IconFont {
  static override styles = [
    ...IconFont.styles,
    css`
      :host {
        color: var(--sign-off);
      }
      :host([checked]) {
        color: var(--blue);
      }
      button {
        /* The box, with the side margins of a row around it. */
        min-width: calc(100 * var(--px));
      }
    `,
  ];

  @property({ type: Boolean, reflect: true }) checked = false;

  override willUpdate() {
    this.icon = this.checked ? successIcon : uncheckedIcon;
    this.solid = this.checked;
  }

  protected override renderButton(picture: unknown) {
    return html`<button role="checkbox" aria-checked=${this.checked} aria-label=${this.label}>${picture}</button>`;
  }
}
