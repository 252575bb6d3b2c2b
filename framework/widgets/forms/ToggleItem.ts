import { type CSSResultGroup, css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** One choice of a ToggleList. Styles and subclasses show by "selected" that it is chosen. */
@customElement('toggle-item')
export class ToggleItem<Value = unknown> extends LitElement {
  static override styles: CSSResultGroup = css`
    :host {
      display: block;
      cursor: pointer;
    }
  `;

  /** What is chosen with it. */
  @property({ attribute: false }) value!: Value;
  @property({ type: Boolean, reflect: true }) selected = false;

  override connectedCallback(): void {
    super.connectedCallback();
    this.setAttribute('role', 'radio');
    this.tabIndex = 0;
  }

  override updated(changed: PropertyValues): void {
    if (changed.has('selected')) this.ariaChecked = String(this.selected);
  }

  override render(): unknown {
    return html`<slot></slot>`;
  }
}
