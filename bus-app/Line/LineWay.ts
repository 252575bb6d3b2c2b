import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/icons/IconFont';
import { swapIcon } from '../../framework/widgets/icons/icons';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { LineInfo } from './LineInfo';

/** From where to where a line goes, when, and for how much. Fires "turn-round" when the user wants the way back. */
@customElement('line-way')
export class LineWay extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      :host {
        display: grid;
        grid-template-columns: minmax(0, 1fr) auto;
        align-items: center;
        gap: calc(6 * var(--px)) calc(20 * var(--px));
        padding: calc(24 * var(--px)) calc(30 * var(--px));
        background: var(--card);
      }
      /* A short name stays whole beside a long one. */
      .ends {
        display: grid;
        grid-template-columns: repeat(3, minmax(0, auto));
        justify-content: flex-start;
        gap: calc(14 * var(--px));
        font-size: calc(34 * var(--px));
        font-weight: 500;
      }
      i {
        font-style: normal;
        color: var(--text-second);
      }
      .hours {
        display: flex;
        flex-wrap: wrap;
        gap: 0 calc(20 * var(--px));
      }
      .hours[inert] {
        opacity: 0.4;
        /* What is quickly here does not flicker. */
        transition: opacity 0.2s 0.3s;
      }
      button {
        display: flex;
        grid-row: 1 / 3;
        grid-column: 2;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        width: calc(90 * var(--px));
        height: calc(90 * var(--px));
        font-size: calc(22 * var(--px));
        color: var(--dark-blue);
      }
    `,
  ];

  @property({ attribute: false }) info!: LineInfo;
  /** The ends have changed places already; the rest is still of the way there. */
  @property({ type: Boolean }) turning = false;

  override render() {
    const { line, fareText } = this.info;
    const [from, to] = this.turning ? [line.to, line.from] : [line.from, line.to];
    return html`
      <p class="ends"><span class="cut">${from}</span><i>→</i><span class="cut">${to}</span></p>
      <p class="third hours" ?inert=${this.turning}>
        <span>首 ${line.firstBus}</span><span>末 ${line.lastBus}</span><span>${fareText}</span>
      </p>
      <button @click=${() => this.dispatchEvent(new CustomEvent('turn-round'))}>
        <icon-font .icon=${swapIcon}></icon-font>换向
      </button>
    `;
  }
}
