import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';

const KINDS = {
  list: { picture: 'nodata/listNoData', text: '这里空空如也' },
  content: { picture: 'nodata/box', text: '暂无内容' },
  sku: { picture: 'nodata/sku', text: '找不到该商品哦' },
  card: { picture: 'ticket/nodata_card', text: '还未绑定公交卡' },
  ticket: { picture: 'nodata/ticket', text: '没有卡券' },
};

/** Stands where a list or a detail has nothing to show. What belongs to it, such as a button, is its content. */
@customElement('no-data')
export class NoData extends LitElement {
  static override styles = css`
    :host {
      display: block;
      padding: calc(100 * var(--px)) calc(60 * var(--px));
      text-align: center;
      font-size: calc(34 * var(--px));
      color: var(--text-second);
    }
    /* It says no more than the picture. */
    .list {
      color: var(--sign-off);
    }
    img {
      display: block;
      width: calc(320 * var(--px));
      height: calc(260 * var(--px));
      margin: 0 auto calc(20 * var(--px));
    }
    p {
      margin: 0;
    }
    ::slotted(x-tap-button) {
      margin-top: calc(30 * var(--px));
    }
  `;

  /** The picture, and the text unless there is another. */
  @property() kind: keyof typeof KINDS = 'list';
  @property() text = '';

  override render() {
    const { picture, text } = KINDS[this.kind];
    return html`
      <img src="../images/${picture}.png" alt="" loading="lazy" />
      <p class=${this.text ? '' : this.kind}>${this.text || text}</p>
      <slot></slot>
    `;
  }
}
