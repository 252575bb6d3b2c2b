import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query, state } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import '../../framework/widgets/lists/NoData';
import '../../framework/widgets/pictures/ZSlider';
import type { ZSlider, ZSliderChangeEvent } from '../../framework/widgets/pictures/ZSlider';
import '../../domain/ads/AdBox';
import type { BusAd } from '../../domain/ads/BusAd';
import type { BusPlan } from '../../domain/bus/routes/BusPlan';
import '../../domain/bus/routes/PlanSummary';
import './PlanSteps';
import type { PlanSteps } from './PlanSteps';

export interface RouteDetailsActions {
  /** This plan is in sight. */
  notePlan(index: number): void;
  openLine(address: string): void;
  openAd(ad: BusAd): void;
}

/** The plans of a way side by side, each with all its steps. */
@customElement('route-details-view')
export class RouteDetailsView extends LitElement {
  static override styles = [
    citySkin,
    css`
      z-slider {
        min-height: calc(100vh - 100 * var(--px));
      }
      /* A longer plan beside this one must not make the page longer. */
      article[inert] {
        max-height: 100vh;
        overflow: hidden;
      }
      plan-steps {
        padding: calc(20 * var(--px)) 0;
      }
      ad-box {
        width: calc(690 * var(--px));
        height: calc(120 * var(--px));
        margin: calc(20 * var(--px)) auto;
      }
    `,
  ];

  actions!: RouteDetailsActions;
  @property({ attribute: false }) plans: readonly BusPlan[] = [];
  /** Index of the plan that the user sees first. */
  @property({ type: Number }) first = 0;
  @property({ attribute: false }) ad?: BusAd;
  @state() private shown = 0;

  @query('z-slider') private slider!: ZSlider;

  override connectedCallback(): void {
    super.connectedCallback();
    this.shown = this.first;
  }

  private glideTo(index: number): void {
    scrollTo(0, 0);
    this.slider.glideTo(index);
  }

  /** Every plan begins with its lines at the top, however far down the user has read the last one. */
  private show(index: number): void {
    this.shown = index;
    this.actions.notePlan(index);
    scrollTo(0, 0);
    for (const steps of this.renderRoot.querySelectorAll<PlanSteps>('plan-steps')) steps.collapse();
  }

  private readonly renderPlan = (plan: BusPlan) => html`<article>
    <div class="card"><plan-summary .plan=${plan}></plan-summary></div>
    <div class="card">
      <plan-steps
        .plan=${plan}
        @open-line=${({ detail }: CustomEvent<string>) => this.actions.openLine(detail)}
      ></plan-steps>
    </div>
    ${this.renderAd()}
  </article>`;

  private renderAd() {
    const { ad } = this;
    return ad ? html`<ad-box steady .ad=${ad} @open-ad=${() => this.actions.openAd(ad)}></ad-box>` : nothing;
  }

  override render() {
    if (!this.plans.length) return html`<no-data text="没有适合换乘的路线"></no-data>`;
    return html`
      <my-tab-bar
        .tabs=${this.plans.map((_, index) => `线路${'一二三四五六七八九十'[index]}`)}
        .selected=${this.shown}
        @tab-select=${({ detail }: MyTabBarSelectEvent) => this.glideTo(detail)}
      ></my-tab-bar>
      <z-slider
        loop
        indicator="none"
        label="线路"
        .index=${this.first}
        @slide-change=${({ detail }: ZSliderChangeEvent) => this.show(detail)}
      >
        ${this.plans.map(this.renderPlan)}
      </z-slider>
    `;
  }
}
