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
    /* The names take what the longest needs, up to half of the row. */
    dl {
      display: grid;
      grid-template-columns: fit-content(50%) minmax(0, 1fr);
      margin: 0;
    }
    div {
      display: contents;
    }
    dt,
    dd {
      margin: 0;
      padding: calc(18 * var(--px)) 0;
      border-bottom: 1px dashed var(--line);
      overflow-wrap: anywhere;
    }
    div:last-child > * {
      border-bottom-style: var(--last-line, dashed);
    }
    dt {
      padding-right: calc(40 * var(--px));
      color: var(--text-second);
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
