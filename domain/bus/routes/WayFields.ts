import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { appear } from '../../../framework/widgets/styles/appear';
import { citySkin } from '../../../framework/widgets/styles/citySkin';
import '../../../framework/widgets/icons/IconFont';
import { positionIcon, swapIcon } from '../../../framework/widgets/icons/icons';
import { tapStyles } from '../../../framework/widgets/styles/tapStyles';
import type { ChosenPlace } from './chosenPlace';
import { isOwnPosition, type Way } from './Way';

/** Where from and where to. Fires "choose-place" with "start" or "end", and "swap-places". */
@customElement('way-fields')
export class WayFields extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    appear,
    css`
      :host {
        display: flex;
        align-items: center;
      }
      .places {
        flex: 1;
        min-width: 0;
      }
      .place {
        position: relative;
        display: flex;
        align-items: center;
        gap: calc(20 * var(--px));
        width: 100%;
        height: calc(110 * var(--px));
        padding-left: calc(30 * var(--px));
        font-size: calc(34 * var(--px));
      }
      .end::before {
        content: "";
        position: absolute;
        top: 0;
        right: 0;
        left: calc(90 * var(--px));
        border-top: var(--hairline) solid var(--line);
      }
      .sign {
        display: grid;
        flex: none;
        place-items: center;
        width: calc(40 * var(--px));
        color: var(--blue);
      }
      .ring {
        width: calc(14 * var(--px));
        height: calc(14 * var(--px));
        border: calc(6 * var(--px)) solid var(--blue);
        border-radius: 50%;
      }
      .end .ring {
        border-color: var(--red);
      }
      .own {
        color: var(--dark-blue);
      }
      .none {
        color: var(--text-second);
      }
      .state {
        flex: none;
      }
      .swap {
        flex: none;
        margin: 0 calc(10 * var(--px));
        color: var(--blue);
        transform: rotate(90deg);
      }
    `,
  ];

  @property({ attribute: false }) start?: ChosenPlace;
  @property({ attribute: false }) end?: ChosenPlace;
  /** What stands in the first field when nothing is chosen. */
  @property() startHint = '';
  /** The phone is finding out where it is. */
  @property({ type: Boolean }) locating = false;

  private renderState(place?: ChosenPlace) {
    const state = this.locating ? '正在定位...' : place?.longitude ? '' : '定位失败';
    return isOwnPosition(place) && state ? html`<span class="third state appear">${state}</span>` : nothing;
  }

  private renderPlace(which: keyof Way, hint: string) {
    const place = this[which];
    const isOwn = isOwnPosition(place);
    const look = isOwn ? 'own' : place ? '' : 'none';
    const choose = () => this.dispatchEvent(new CustomEvent('choose-place', { detail: which }));
    return html`<button class="place ${which}" @click=${choose}>
      <span class="sign">
        ${isOwn ? html`<icon-font .icon=${positionIcon}></icon-font>` : html`<i class="ring"></i>`}
      </span>
      <span class="cut ${look}">${place?.name ?? hint}</span>
      ${this.renderState(place)}
    </button>`;
  }

  override render() {
    return html`
      <div class="places">
        ${this.renderPlace('start', this.startHint)} ${this.renderPlace('end', '输入目的地')}
      </div>
      <icon-font
        class="swap"
        label="交换起点和终点"
        .icon=${swapIcon}
        @click=${() => this.dispatchEvent(new CustomEvent('swap-places'))}
      ></icon-font>
    `;
  }
}
