import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/citySkin';
import '../../framework/widgets/SKUPicDetailModule';

/** What changes on a line, in the operator's words. */
@customElement('line-notice-view')
export class LineNoticeView extends LitElement {
  static override styles = [
    citySkin,
    css`
      h1 {
        margin: 0;
        font-size: calc(34 * var(--px));
        font-weight: 600;
      }
      time {
        display: block;
        margin: calc(12 * var(--px)) 0 calc(30 * var(--px));
      }
      sku-pic-detail-module {
        font-size: calc(30 * var(--px));
        line-height: 1.7;
      }
    `,
  ];

  @property() time = '';
  /** Markup. */
  @property() content = '';

  override render() {
    return html`<article class="card inside">
      <h1>线路调整通知</h1>
      <time class="third">${this.time}</time>
      <sku-pic-detail-module .markup=${this.content}></sku-pic-detail-module>
    </article>`;
  }
}
