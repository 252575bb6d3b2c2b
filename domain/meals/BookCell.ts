import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/icons/IconFont';
import { mealIcon } from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';

/** A meal, or the booking of one with its day and place. What can be done with it is its content. */
@customElement('book-cell')
export class BookCell extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        padding: calc(24 * var(--px)) calc(30 * var(--px));
        font-size: calc(30 * var(--px));
      }
      .when {
        display: flex;
        justify-content: space-between;
        gap: calc(20 * var(--px));
        margin-bottom: calc(12 * var(--px));
      }
      .when span {
        flex: none;
      }
      .when p {
        font-size: calc(24 * var(--px));
        line-height: calc(42 * var(--px));
      }
      .meal {
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
      }
      .meal div {
        flex: 1;
        min-width: 0;
        overflow-wrap: anywhere;
      }
      icon-font {
        font-size: calc(48 * var(--px));
        color: var(--blue);
      }
    `,
  ];

  /** Such as "6月5日周三". */
  @property() day = '';
  @property() place = '';
  @property() name = '';
  /** In yuan, as the server sends it. */
  @property() price = '';

  override render() {
    const { day, place, name, price } = this;
    return html`
      ${day && html`<div class="when"><span>${day}</span><p class="second">${place}</p></div>`}
      <div class="meal">
        <icon-font .icon=${mealIcon}></icon-font>
        <div>
          <p>${name}</p>
          ${price && html`<p class="price">￥${price}</p>`}
        </div>
        <slot></slot>
      </div>
    `;
  }
}
