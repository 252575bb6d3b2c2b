import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** How much of something is done. */
@customElement('progress-bar')
export class ProgressBar extends LitElement {
  static override styles = css`
    :host {
      display: block;
      overflow: hidden;
      height: calc(12 * var(--px));
      border-radius: calc(6 * var(--px));
      background: var(--line);
    }
    div {
      height: 100%;
      border-radius: inherit;
      background: var(--blue);
    }
  `;

  /** Out of a hundred. */
  @property({ type: Number }) percent = 0;

  override connectedCallback(): void {
    super.connectedCallback();
    this.setAttribute('role', 'progressbar');
  }

  override updated(): void {
    this.ariaValueNow = String(this.percent);
  }

  override render() {
    return html`<div style="width: ${Math.min(100, Math.max(0, this.percent))}%"></div>`;
  }
}
