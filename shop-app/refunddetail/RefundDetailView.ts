import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { failIcon, refundIcon, successIcon, timeIcon } from '../../framework/widgets/icons/icons';
import { factStyles } from '../../framework/widgets/lists/factStyles';
import '../../framework/widgets/pictures/CacheImage';
import type { Refund } from './Refund';

/** Who has to do what next. What the seller wrote last takes the place of the text. */
const heads = {
  [-2]: { icon: failIcon, title: '退款已关闭', text: '' },
  [-1]: { icon: failIcon, title: '退款失败', text: '卖家没有同意退款' },
  0: { icon: successIcon, title: '退款成功', text: '款项已原路退回' },
  1: { icon: timeIcon, title: '等待卖家处理', text: '卖家会尽快审核您的申请' },
  2: { icon: refundIcon, title: '请寄回商品', text: '寄出后请点“退货”，填写物流单号' },
  3: { icon: timeIcon, title: '等待退款', text: '申请已通过，款项将原路退回' },
};
const sentBack = { icon: timeIcon, title: '等待卖家收货', text: '卖家收到商品后会退款' };
const unknown = { icon: timeIcon, title: '退款处理中', text: '' };

/** What was asked back and why, below a sign that says whose turn it is. */
@customElement('refund-detail-view')
export class RefundDetailView extends LitElement {
  static override styles = [
    factStyles,
    css`
      header {
        display: flex;
        align-items: center;
        gap: calc(30 * var(--px));
        padding: calc(36 * var(--px)) calc(30 * var(--px));
        color: #fff;
        background: var(--dark-blue);
      }
      .refused {
        background: var(--dark-red);
      }
      .closed {
        background: var(--text-second);
      }
      icon-font {
        font-size: calc(84 * var(--px));
      }
      h1,
      h2,
      p {
        margin: 0;
      }
      h1 {
        font-size: calc(34 * var(--px));
      }
      header p {
        margin-top: calc(6 * var(--px));
        font-size: calc(26 * var(--px));
      }
      p {
        overflow-wrap: anywhere;
        white-space: pre-line;
      }
      .fee {
        color: var(--dark-red);
      }
      section {
        padding: 0 calc(30 * var(--px)) calc(30 * var(--px));
      }
      h2 {
        margin-bottom: calc(10 * var(--px));
        font-size: calc(30 * var(--px));
        font-weight: normal;
        color: var(--text-second);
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
      ${memo && html`<p>${memo}</p>`}
      ${
        pictures.length
          ? html`<div class="pictures">${pictures.map((src) => html`<cache-image src=${src}></cache-image>`)}</div>`
          : nothing
      }
    </section>`;
  }

  override render() {
    const { refund } = this;
    const { id, state, isSentBack, reason, fee, steps } = refund;
    const { icon, title, text } = isSentBack ? sentBack : (heads[state as keyof typeof heads] ?? unknown);
    return html`
      <header class=${state === -1 ? 'refused' : state === -2 ? 'closed' : ''}>
        <icon-font .icon=${icon}></icon-font>
        <div>
          <h1>${title}</h1>
          <p>${steps[0]?.note || text}</p>
        </div>
      </header>
      <dl>
        <dt>退款金额</dt>
        <dd class="fee">${fee}</dd>
        <dt>退款原因</dt>
        <dd>${reason}</dd>
        <dt>退款编号</dt>
        <dd>${id}</dd>
      </dl>
      ${this.renderMemo(refund)}
    `;
  }
}
