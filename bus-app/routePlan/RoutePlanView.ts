import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { BusPlan } from '../../domain/bus/routes/BusPlan';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import '../../domain/bus/routes/PlanSummary';

export interface RoutePlanActions {
  loadPlans: PageProvider<BusPlan>;
  showOrder(index: number): void;
  openPlan(plan: BusPlan): void;
}

/** The ways from here to there, those with few changes first or those with few stops. */
@customElement('route-plan-view')
export class RoutePlanView extends LitElement {
  static override styles = [
    citySkin,
    tapStyles,
    css`
      .plan {
        display: block;
        width: calc(100% - 60 * var(--px));
      }
    `,
  ];

  actions!: RoutePlanActions;
  /** Index of the tab. */
  @property({ type: Number }) order = 0;

  @query('s-pull-panel') readonly plans!: SPullPanel<BusPlan>;

  /** The copy is drawn anew when its bus has been forgotten. */
  private readonly row = (plan: BusPlan) => html`<button
    class="card plan"
    @click=${() => this.actions.openPlan(plan)}
  >
    <plan-summary .plan=${{ ...plan }}></plan-summary>
  </button>`;

  override render() {
    return html`
      <my-tab-bar
        .tabs=${['少换乘', '少站点']}
        .selected=${this.order}
        .highlightOnTap=${false}
        @tab-select=${({ detail }: MyTabBarSelectEvent) => this.actions.showOrder(detail)}
      ></my-tab-bar>
      <s-pull-panel
        persistent
        emptyText="没有适合换乘的路线"
        .pageProvider=${this.actions.loadPlans}
        .row=${this.row}
      ></s-pull-panel>
    `;
  }
}
