import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { TrialOptimumPlace } from '../../domain/places/trialPlaces';
import type { Article } from '../../domain/trials/Article';
import { goToPlace } from '../../framework/page/moduleLoader';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import '../../framework/widgets/buttons/XTapFlowPanel';
import { diamondIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/CacheImage';
import './DailyModule';
import type { Section, Sections } from './Section';
import './TrialBannerWithoutPoint2';

/** Leads to what its section names, if that is anything. */
const entrance = ({ target }: Section, look: string, content: unknown) =>
  target
    ? html`<x-tap-flow-panel class=${look} @click=${() => fire(new ModuleLoadEvent(target))}>
        ${content}
      </x-tap-flow-panel>`
    : html`<div class=${look}>${content}</div>`;

const tryModule = (look: string, section?: Section) =>
  section
    ? entrance(
        section,
        look,
        html`<div class="try">
          <span class="title">${section.title}</span>
          <cache-image src=${section.picture}></cache-image>
        </div>`,
      )
    : nothing;

/** What stands above the goods of the trial home. */
@customElement('trial-head')
export class TrialHead extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
    .sections {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      grid-auto-rows: calc(170 * var(--px));
      gap: calc(20 * var(--px));
      padding: calc(20 * var(--px)) calc(30 * var(--px)) 0;
    }
    .sections > * {
      box-sizing: border-box;
      padding: calc(20 * var(--px));
      border-radius: calc(12 * var(--px));
    }
    .unknown {
      height: calc(360 * var(--px));
    }
    .daily {
      grid-row: span 2;
      background: var(--card);
    }
    .finance {
      background: #eef4fd;
    }
    .luck {
      background: #f2faf5;
    }
    .try {
      display: flex;
      gap: calc(10 * var(--px));
      align-items: center;
      height: 100%;
    }
    .title {
      display: -webkit-box;
      flex: 1;
      overflow: hidden;
      font-size: calc(30 * var(--px));
      font-weight: 600;
      overflow-wrap: anywhere;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    .try cache-image {
      width: calc(120 * var(--px));
      height: calc(120 * var(--px));
      border-radius: calc(12 * var(--px));
    }
    .more {
      font-size: calc(26 * var(--px));
    }
    trial-banner-without-point2,
    .heading {
      margin-top: calc(20 * var(--px));
    }
    list-row {
      font-weight: 600;
    }
  `;

  /** Both keep their place until it is known what they are. */
  @property({ attribute: false }) sections?: Sections;
  @property({ attribute: false }) articles?: readonly Article[];

  override render() {
    const { trier_day_sku: daily, trier_finance: finance, trier_luck_sku: luck } = this.sections ?? {};
    return html`
      <div class="sections ${this.sections ? '' : 'unknown'}">
        ${daily ? entrance(daily, 'daily', html`<daily-module .section=${daily}></daily-module>`) : nothing}
        ${tryModule('finance', finance)} ${tryModule('luck', luck)}
      </div>
      <trial-banner-without-point2 .articles=${this.articles}></trial-banner-without-point2>
      <div class="heading">
        <list-row arrow .icon=${diamondIcon} label="试客优选" @click=${() => goToPlace(TrialOptimumPlace)}>
          <span class="more">更多</span>
        </list-row>
      </div>
    `;
  }
}
