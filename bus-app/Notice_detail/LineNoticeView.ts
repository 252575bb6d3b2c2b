import { html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import { noticeStyles } from '../../framework/widgets/texts/noticeStyles';
import '../../framework/widgets/texts/SKUPicDetailModule';

/** What changes on a line, in the operator's words. */
@customElement('line-notice-view')
export class LineNoticeView extends LitElement {
  static override styles = [citySkin, noticeStyles];

  @property() time = '';
  /** Markup. */
  @property() content = '';

  override render() {
    return html`<article class="card inside">
      <h1>线路调整通知</h1>
      <time class="third">${this.time}</time>
      <sku-pic-detail-module class="content" .markup=${this.content}></sku-pic-detail-module>
    </article>`;
  }
}
