import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../../framework/widgets/styles/citySkin';
import { arrival, stationArrival } from '../lines/arrival';
import '../../../framework/widgets/icons/IconFont';
import { busIcon, rightArrowIcon, walkIcon } from '../../../framework/widgets/icons/icons';
import type { BusPlan } from './BusPlan';

/** A plan at a glance: which lines, when the first one comes, how far and how much. */
@customElement('plan-summary')
export class PlanSummary extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        padding: calc(30 * var(--px)) calc(30 * var(--px)) calc(20 * var(--px));
      }
      .lines {
        display: flex;
        flex-wrap: wrap;
        align-items: center;
        gap: calc(12 * var(--px)) calc(4 * var(--px));
        color: var(--text-second);
      }
      .lines > icon-font {
        font-size: calc(32 * var(--px));
      }
      b {
        display: flex;
        align-items: center;
        gap: calc(8 * var(--px));
        box-sizing: border-box;
        max-width: 100%;
        height: calc(56 * var(--px));
        padding: 0 calc(18 * var(--px));
        border-radius: calc(8 * var(--px));
        font-size: calc(34 * var(--px));
        font-weight: 500;
        color: var(--dark-blue);
        background: var(--pale-blue);
      }
      b icon-font {
        font-size: calc(34 * var(--px));
      }
      .facts {
        display: flex;
        align-items: baseline;
        justify-content: space-between;
        gap: calc(20 * var(--px));
        height: calc(72 * var(--px));
        margin-top: calc(12 * var(--px));
        font-size: calc(26 * var(--px));
        line-height: calc(72 * var(--px));
      }
      .next {
        display: flex;
        align-items: baseline;
        min-width: 0;
        white-space: nowrap;
        color: var(--dark-blue);
      }
      .next strong {
        margin: 0 calc(6 * var(--px));
        font-size: calc(48 * var(--px));
        font-weight: 500;
      }
      .next em {
        font-size: calc(34 * var(--px));
        font-style: normal;
        font-weight: 500;
      }
      .unknown {
        color: var(--text-second);
      }
      .total {
        flex: none;
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) plan!: BusPlan;

  private renderNextBus() {
    const { stationsAway, lines } = this.plan;
    const { stations, text } = arrival(stationsAway, stationArrival);
    if (stations !== undefined) {
      return html`<span class="next">
        <span class="cut">${lines[0]}</span>·距离<strong>${stations}</strong>${text}
      </span>`;
    }
    if (text === stationArrival.negative) return html`<span class="unknown cut">${text}</span>`;
    return html`<span class="next"><span class="cut">${lines[0]}</span>·<em>${text}</em></span>`;
  }

  override render() {
    const { lines, stops, fare } = this.plan;
    if (!lines.length) {
      return html`<div class="lines"><b><icon-font .icon=${walkIcon}></icon-font>步行</b></div>`;
    }
    return html`
      <div class="lines">
        ${lines.map(
          (line, index) => html`
            ${index ? html`<icon-font .icon=${rightArrowIcon}></icon-font>` : ''}
            <b><icon-font .icon=${busIcon}></icon-font><span class="cut">${line}</span></b>
          `,
        )}
      </div>
      <div class="facts">
        ${this.renderNextBus()}
        <span class="total">共${stops}站${fare && `·${fare}`}</span>
      </div>
    `;
  }
}
