import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { textGlobal } from '../../framework/runtime/globals';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { busIcon } from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';

/** Stands where there is no card to ride with: says why, and has the button that leads on. */
@customElement('smart-card-not-opened-module')
export class SmartCardNotOpenedModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      .card {
        padding: calc(70 * var(--px)) calc(60 * var(--px)) calc(50 * var(--px));
        text-align: center;
      }
      icon-font {
        padding: calc(36 * var(--px));
        border-radius: 50%;
        font-size: calc(110 * var(--px));
        color: var(--blue);
        background: var(--pale-blue);
      }
      h2 {
        margin: calc(40 * var(--px)) 0 calc(10 * var(--px));
        font-size: calc(36 * var(--px));
        color: var(--text);
      }
      .why {
        margin: calc(50 * var(--px)) 0 calc(30 * var(--px));
      }
    `,
  ];

  @property() why = '';
  /** What the button says, and does. */
  @property() label = '';
  @property({ attribute: false }) act!: () => unknown;

  override render() {
    return html`<article class="card">
      <icon-font .icon=${busIcon}></icon-font>
      <h2>${textGlobal('cityname')}市公交云卡</h2>
      <p class="second">市区一票制的公交车通用</p>
      <p class="why">${this.why}</p>
      <x-tap-button .act=${this.act}>${this.label}</x-tap-button>
    </article>`;
  }
}
