import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/icons/IconFont';
import type { BusPlan, PlanStep } from '../../domain/bus/routes/BusPlan';
import { downArrowIcon, rightArrowIcon, walkIcon } from '../../framework/widgets/icons/icons';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';

/** What the user does at a station: as its sign, and in words for who can't see it. */
const SIGNS = { on: ['上', '上车'], change: ['换', '换乘'], off: ['下', '下车'] } as const;

/**
 * A plan from top to bottom: walk, get on, get off, change, arrive. A tap on a line fires "open-line" with the
 * address of its page.
 */
@customElement('plan-steps')
export class PlanSteps extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      :host {
        isolation: isolate;
      }
      section {
        position: relative;
        padding-left: calc(100 * var(--px));
      }
      /* The way itself: a street for the bus, a footpath for the walker from where the last step ended. */
      section::before {
        content: "";
        position: absolute;
        z-index: -1;
        top: calc(-36 * var(--px));
        bottom: calc(-36 * var(--px));
        left: calc(47 * var(--px));
        border-left: calc(6 * var(--px)) dotted var(--sign-off);
      }
      .ride::before {
        border-left: calc(6 * var(--px)) solid var(--blue);
      }
      .ride::before,
      section:first-of-type::before {
        top: calc(36 * var(--px));
      }
      .ride::before,
      section:last-of-type::before {
        bottom: calc(36 * var(--px));
      }
      .stop {
        position: relative;
        display: flex;
        align-items: center;
        min-height: calc(72 * var(--px));
        padding-right: calc(30 * var(--px));
        font-size: calc(34 * var(--px));
        font-weight: 500;
      }
      .stop small {
        flex: none;
        margin-left: calc(8 * var(--px));
        font-size: calc(26 * var(--px));
        font-weight: normal;
        color: var(--text-second);
      }
      .sign {
        position: absolute;
        left: calc(-74 * var(--px));
        box-sizing: border-box;
        display: grid;
        place-items: center;
        width: calc(48 * var(--px));
        height: calc(48 * var(--px));
        border-radius: 50%;
        font-size: calc(26 * var(--px));
        color: #fff;
        background: var(--dark-blue);
      }
      .off {
        color: var(--dark-blue);
        border: calc(4 * var(--px)) solid;
        background: var(--card);
      }
      .change {
        color: var(--text);
        background: var(--orange);
      }
      .place {
        left: calc(-62 * var(--px));
        width: calc(24 * var(--px));
        height: calc(24 * var(--px));
        border: calc(6 * var(--px)) solid var(--blue);
        background: var(--card);
      }
      .place.goal {
        border-color: var(--red);
      }
      .walk {
        display: flex;
        align-items: center;
        gap: calc(14 * var(--px));
        min-height: calc(80 * var(--px));
        color: var(--text-second);
      }
      .line {
        display: flex;
        align-items: center;
        max-width: 100%;
        min-height: calc(80 * var(--px));
        padding-right: calc(30 * var(--px));
        font-size: calc(34 * var(--px));
        font-weight: 500;
        color: var(--dark-blue);
      }
      .line icon-font {
        font-size: calc(34 * var(--px));
      }
      summary:not(:focus-visible) {
        outline: none;
      }
      .stops {
        display: flex;
        align-items: center;
        gap: calc(8 * var(--px));
        min-height: calc(80 * var(--px));
        color: var(--text-second);
      }
      summary {
        list-style: none;
        cursor: pointer;
      }
      summary::-webkit-details-marker {
        display: none;
      }
      summary icon-font {
        font-size: calc(32 * var(--px));
        transition: transform 0.2s;
      }
      [open] summary icon-font {
        transform: rotate(180deg);
      }
      [open] {
        padding-bottom: calc(10 * var(--px));
      }
      details p {
        line-height: calc(60 * var(--px));
        color: var(--text-second);
      }
    `,
  ];

  @property({ attribute: false }) plan!: BusPlan;

  /** Hides the stations that the user has looked at. */
  collapse(): void {
    for (const open of this.renderRoot.querySelectorAll('details')) open.open = false;
  }

  private renderStops({ stops, passed }: PlanStep) {
    if (!stops) return nothing;
    if (!passed.length) return html`<p class="stops">${stops}站</p>`;
    return html`<details>
      <summary class="stops">${stops}站<icon-font .icon=${downArrowIcon}></icon-font></summary>
      ${passed.map((name) => html`<p>${name}</p>`)}
    </details>`;
  }

  private renderStation(name: string, deed: keyof typeof SIGNS) {
    const [sign, words] = SIGNS[deed];
    return html`<p class="stop">
      <span class="sign ${deed}" role="img" aria-label=${words}>${sign}</span>
      <span class="cut">${name}</span>${deed === 'off' ? nothing : html`<small>(公交站)</small>`}
    </p>`;
  }

  private renderRide(step: PlanStep, isFirst: boolean) {
    const openLine = () => this.dispatchEvent(new CustomEvent('open-line', { detail: step.lineAddress }));
    return html`<section class="ride">
      ${this.renderStation(step.from, isFirst ? 'on' : 'change')}
      <button class="line" @click=${openLine}>
        <span class="cut">${step.name} 公交车</span><icon-font .icon=${rightArrowIcon}></icon-font>
      </button>
      <p class="third">首${step.firstBus} 末${step.lastBus}</p>
      ${this.renderStops(step)} ${this.renderStation(step.to, 'off')}
    </section>`;
  }

  private renderWalk(step: PlanStep, isFirst: boolean, isLast: boolean) {
    return html`<section>
      ${isFirst ? html`<p class="stop"><span class="sign place"></span><span class="cut">${step.from}</span></p>` : nothing}
      <p class="walk"><icon-font .icon=${walkIcon}></icon-font>${step.name || '步行'}</p>
      ${isLast ? html`<p class="stop"><span class="sign place goal"></span><span class="cut">${step.to}</span></p>` : nothing}
    </section>`;
  }

  override render() {
    const { steps } = this.plan;
    const firstRide = steps.find(({ isRide }) => isRide);
    return steps.map((step, index) =>
      step.isRide
        ? this.renderRide(step, step === firstRide)
        : this.renderWalk(step, index === 0, index === steps.length - 1),
    );
  }
}
