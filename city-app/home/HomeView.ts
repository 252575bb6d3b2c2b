import { css, html, LitElement, type PropertyValues } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { NewsItem } from '../../framework/runtime/phone/news';
import './CityBusModule';
import type { CityBusActions, Nearby } from './CityBusModule';
import { markBell, takeHeaderCalls } from './HomeHeader';
import './HomeNewsModule';

export interface HomeActions extends CityBusActions {
  /** A tap on the document's header: a module token, or "scan". */
  handleHeaderCall(text: string): void;
  openHeadline(headline: NewsItem): void;
}

/** What lies below the document's header: the headlines and the buses nearby. */
@customElement('home-view')
export class HomeView extends LitElement {
  static override styles = css`
    :host {
      display: block;
      padding: calc(20 * var(--px)) 0;
    }
  `;

  actions!: HomeActions;

  @property({ type: Number }) unreadCount = 0;
  @property({ attribute: false }) headlines: readonly NewsItem[] = [];
  @property({ attribute: false }) nearby: Nearby = { state: 'looking', stations: [] };
  /** Keys of the favourite lines. */
  @property({ attribute: false }) favourites: ReadonlySet<string> = new Set();

  protected override firstUpdated(): void {
    takeHeaderCalls((text) => this.actions.handleHeaderCall(text));
  }

  protected override updated(changed: PropertyValues<this>): void {
    if (changed.has('unreadCount')) markBell(this.unreadCount);
  }

  override render() {
    return html`
      <home-news-module
        .headlines=${this.headlines}
        @open-headline=${({ detail }: CustomEvent<NewsItem>) => this.actions.openHeadline(detail)}
      ></home-news-module>
      <city-bus-module
        .actions=${this.actions}
        .nearby=${this.nearby}
        .favourites=${this.favourites}
      ></city-bus-module>
    `;
  }
}
