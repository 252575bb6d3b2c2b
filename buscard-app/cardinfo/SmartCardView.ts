import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import { keyed } from 'lit/directives/keyed.js';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';
import { OFFLINE } from '../../framework/widgets/lists/offlineText';
import '../../framework/widgets/pictures/ZSlider';
import type { ZSlider, ZSliderChangeEvent } from '../../framework/widgets/pictures/ZSlider';
import { CARD_NAMES } from './cardTitle';
import type { ShownCodes } from './RideCodes';
import { buildCardDeck, kindsOf, type SmartCard } from './SmartCard';
import './SmartCardModule';
import type { SmartCardModuleActions } from './SmartCardModule';
import './SmartCardNotOpenedModule';

export interface SmartCardActions extends SmartCardModuleActions {
  /** Another card is on the screen. */
  showCard(index: number): void;
  openApplication(card: SmartCard): unknown;
  logIn(): void;
  reload(): void;
}

/** Stands there until the first cards come. */
const AWAITED = buildCardDeck(undefined).map((card): SmartCard => ({ ...card, look: 'opened' }));

/** Why there are no cards to show, and what the button below says. */
const ABSENCES = {
  'logged out': ['登录后即可扫码乘车', '登录'],
  offline: [OFFLINE, '点击重试'],
  refused: ['暂时查不到您的卡', '点击重试'],
} as const;

/** The cards in the phone, side by side, or what to do where there are none. */
@customElement('smart-card-view')
export class SmartCardView extends LitElement {
  static override styles = css`
    :host {
      display: block;
    }
  `;

  actions!: SmartCardActions;

  /** "known": the cards are there, and the city has not said yet what is on them now. */
  @property() state: 'loading' | 'known' | 'current' | keyof typeof ABSENCES = 'loading';
  @property({ attribute: false }) cards: readonly SmartCard[] = [];
  /** The card on the screen. */
  @property({ type: Number }) index = 0;
  @property({ attribute: false }) codes: ShownCodes = new Map();

  @query('z-slider') private readonly slider!: ZSlider;

  override render() {
    const { state, actions } = this;
    const cards = state === 'loading' ? AWAITED : this.cards;
    if (state in ABSENCES) {
      const [why, label] = ABSENCES[state as keyof typeof ABSENCES];
      return this.renderWithout(why, label, state === 'logged out' ? actions.logIn : actions.reload);
    }
    return html`
      ${
        cards.length > 1
          ? html`<my-tab-bar
              .tabs=${cards.map(({ kind }) => CARD_NAMES[kind])}
              .selected=${this.index}
              @tab-select=${({ detail }: MyTabBarSelectEvent) => this.slider.glideTo(detail)}
            ></my-tab-bar>`
          : ''
      }
      ${keyed(
        kindsOf(cards),
        html`<z-slider
          label="卡片"
          indicator="none"
          @slide-change=${({ detail }: ZSliderChangeEvent) => actions.showCard(detail)}
          >${cards.map((card) => html`<div>${this.renderCard(card)}</div>`)}</z-slider
        >`,
      )}
    `;
  }

  private renderCard(card: SmartCard) {
    if (card.look === 'not opened') {
      return card.state === 0
        ? this.renderWithout('还没有开通', '立即申领', () => this.actions.openApplication(card))
        : this.renderWithout('已提交申领', '查看申领进度', () => this.actions.openApplication(card));
    }
    return html`<smart-card-module
      .actions=${this.actions}
      .card=${card}
      .isCurrent=${this.state === 'current'}
      .code=${this.codes.get(card.id)}
    ></smart-card-module>`;
  }

  private renderWithout(why: string, label: string, act: () => unknown) {
    return html`<smart-card-not-opened-module
      .why=${why}
      .label=${label}
      .act=${act}
    ></smart-card-not-opened-module>`;
  }
}
