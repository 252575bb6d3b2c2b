import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

/** What goods are made of, where they come from and the like. */
@customElement('sku-prop-info-module')
export class SkuPropInfoModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
      font-size: calc(26 * var(--px));
    }
    dl {
      margin: 0;
    }
    div {
      display: flex;
      gap: calc(30 * var(--px));
      padding: calc(18 * var(--px)) 0;
      border-bottom: 1px dashed var(--line);
    }
    div:last-child {
      border-bottom-style: var(--last-line, dashed);
    }
    dt {
      flex: none;
      width: calc(150 * var(--px));
      color: var(--text-second);
    }
    dd {
      flex: 1;
      min-width: 0;
      margin: 0;
      overflow-wrap: anywhere;
    }
  `;

  /** Names and values. */
  @property({ attribute: false }) properties: readonly (readonly [string, string])[] = [];

  override render() {
    return html`<dl>
      ${this.properties.map(([name, value]) => html`<div><dt>${name}</dt><dd>${value}</dd></div>`)}
    </dl>`;
  }
}
