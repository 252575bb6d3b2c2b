import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import '../../domain/ads/AbsAD';
import type { AbsAD } from '../../domain/ads/AbsAD';
import { editIcon } from '../../framework/widgets/icons/icons';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/lists/ListRow';
import type { PageProvider } from '../../framework/widgets/lists/PagedRows';
import '../../framework/widgets/lists/SPullPanel';
import type { SPullPanel } from '../../framework/widgets/lists/SPullPanel';
import '../../framework/widgets/buttons/XTapButton';
import type { CityNewsItem } from './CityNewsItem';
import './ServiceNewsCell';

export interface ServiceHallActions {
  loadNews: PageProvider<CityNewsItem>;
  openNews(news: CityNewsItem): void;
  openFeedback(): void;
}

/** What the city offers and has to tell. */
@customElement('service-hall-view')
export class ServiceHallView extends LitElement {
  static override styles = [
    citySkin,
    css`
      abs-ad {
        border-radius: 0;
      }
      service-news-cell {
        display: block;
        background: var(--card);
      }
      service-news-cell:not(:first-child) {
        border-top: var(--hairline) solid var(--line);
      }
    `,
  ];

  actions!: ServiceHallActions;

  /** The ad slot of the banner. */
  @property() slotId = '';
  @property({ type: Boolean }) takesComplaints = false;

  @query('s-pull-panel') readonly news!: SPullPanel<CityNewsItem>;
  @query('abs-ad') private banner!: AbsAD;

  private readonly row = (news: CityNewsItem) => html`<service-news-cell
    .news=${news}
    @click=${() => this.actions.openNews(news)}
  ></service-news-cell>`;

  private renderComplaint() {
    return html`<div class="card">
      <list-row .icon=${editIcon} label="我要投诉反馈">
        <x-tap-button slot="end" small kind="text" @click=${() => this.actions.openFeedback()}>
          立即反馈
        </x-tap-button>
      </list-row>
    </div>`;
  }

  override render() {
    return html`<s-pull-panel
      emptyText="暂无内容"
      .pageProvider=${this.actions.loadNews}
      .row=${this.row}
      @pull-refresh=${() => this.banner.loadAds()}
    >
      <abs-ad slotId=${this.slotId} .adHeight=${400}></abs-ad>
      ${this.takesComplaints ? this.renderComplaint() : nothing}
    </s-pull-panel>`;
  }
}
