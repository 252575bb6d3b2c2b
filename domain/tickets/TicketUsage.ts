import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/texts/SKUPicDetailModule';

/** How something is used that one holds, in the city's words. Their links lead nowhere. */
@customElement('ticket-usage')
export class TicketUsage extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    section {
      padding: calc(30 * var(--px));
    }
    h2 {
      margin: 0 0 calc(16 * var(--px));
      font-size: calc(28 * var(--px));
      font-weight: 500;
    }
    sku-pic-detail-module {
      font-size: calc(26 * var(--px));
      color: var(--text-second);
    }
  `;

  @property() heading = '使用说明';
  @property() markup = '';

  override render() {
    return html`<section>
      <h2>${this.heading}</h2>
      <sku-pic-detail-module unlinked .markup=${this.markup}></sku-pic-detail-module>
    </section>`;
  }
}
