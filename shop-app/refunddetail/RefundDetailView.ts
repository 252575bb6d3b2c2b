import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { factStyles } from '../../framework/widgets/lists/factStyles';
import '../../framework/widgets/pictures/CacheImage';
import type { Refund } from './Refund';

/** What was asked back, and why. */
@customElement('refund-detail-view')
export class RefundDetailView extends LitElement {
  static override styles = [
    factStyles,
    css`
      .fee {
        color: var(--dark-red);
      }
      section {
        padding: 0 calc(30 * var(--px)) calc(30 * var(--px));
      }
      h2,
      p {
        margin: 0;
      }
      h2 {
        margin-bottom: calc(10 * var(--px));
        font-size: calc(30 * var(--px));
        font-weight: normal;
        color: var(--text-second);
      }
      p {
        overflow-wrap: anywhere;
        white-space: pre-line;
      }
      .pictures {
        display: grid;
        grid-template-columns: repeat(4, 1fr);
        gap: calc(20 * var(--px));
        margin-top: calc(20 * var(--px));
      }
      cache-image {
        aspect-ratio: 1;
        border-radius: calc(12 * var(--px));
      }
    `,
  ];

  @property({ attribute: false }) refund!: Refund;

  private renderMemo({ memo, pictures }: Refund) {
    if (!memo && !pictures.length) return nothing;
    return html`<section>
      <h2>说明</h2>
      ${memo ? html`<p>${memo}</p>` : nothing}
      ${
        pictures.length
          ? html`<div class="pictures">${pictures.map((src) => html`<cache-image src=${src}></cache-image>`)}</div>`
          : nothing
      }
    </section>`;
  }

  override render() {
    const { id, reason, fee } = this.refund;
    return html`
      <dl>
        <dt>退款金额</dt>
        <dd class="fee">${fee}</dd>
        <dt>退款原因</dt>
        <dd>${reason}</dd>
        <dt>退款编号</dt>
        <dd>${id}</dd>
      </dl>
      ${this.renderMemo(this.refund)}
    `;
  }
}
