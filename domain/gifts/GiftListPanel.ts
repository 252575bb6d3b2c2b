import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textWidth } from '../../framework/runtime/texts/textWidth';
import { onSeenAgain } from '../../framework/runtime/visit';
import '../../framework/widgets/bars/JRollPanel';
import '../../framework/widgets/buttons/XTapButton';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { RideGift } from './RideGift';

/** Width of a gift and the gap beside it, for one, two and three gifts; more than that are scrolled. */
const SIZES = [
  [400, 0],
  [260, 20],
  [220, 15],
] as const;
const SCROLLED = [220, 10] as const;

/** The gifts of a ride side by side. It keeps its height, whatever the city says. */
@customElement('gift-list-panel')
export class GiftListPanel extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host,
      .gift,
      .none {
        height: calc(230 * var(--px));
      }
      .gifts {
        display: flex;
        justify-content: center;
        width: max-content;
        min-width: 100%;
        box-sizing: border-box;
        padding: 0 calc(30 * var(--px));
      }
      .gift,
      .none {
        box-sizing: border-box;
        display: flex;
        flex-direction: column;
        align-items: center;
        justify-content: center;
        border-radius: calc(12 * var(--px));
        background: var(--card);
      }
      .gift {
        position: relative;
        padding: calc(20 * var(--px)) calc(16 * var(--px)) calc(10 * var(--px));
      }
      .none {
        margin: 0 calc(30 * var(--px));
      }
      .gift > * {
        max-width: 100%;
      }
      b {
        display: grid;
        place-items: center;
        min-height: calc(60 * var(--px));
        font-size: calc(40 * var(--px));
        line-height: 1.1;
        text-align: center;
        overflow-wrap: anywhere;
      }
      /* "满50减5元" */
      b.long {
        font-size: calc(28 * var(--px));
      }
    `,
  ];

  /** Gives undefined when the city did not answer. */
  @property({ attribute: false }) load!: () => Promise<RideGift[] | undefined>;
  /** Gives how the gift stands then. */
  @property({ attribute: false }) receive!: (gift: RideGift) => Promise<RideGift>;
  @state() private gifts: RideGift[] | 'loading' | 'failed' = 'loading';
  private stopListening = () => {};

  private readonly reload = async () => {
    this.gifts = (await this.load()) ?? 'failed';
  };

  override connectedCallback() {
    super.connectedCallback();
    this.stopListening = onSeenAgain(() => this.gifts === 'failed' && this.reload());
  }

  override disconnectedCallback() {
    super.disconnectedCallback();
    this.stopListening();
  }

  override firstUpdated() {
    this.reload();
  }

  private async take(index: number): Promise<void> {
    const gifts = this.gifts as RideGift[];
    gifts[index] = await this.receive(gifts[index]!);
    this.requestUpdate();
  }

  private renderAction({ state, link }: RideGift, index: number) {
    if (state === 'waiting') {
      return html`<x-tap-button stretched small kind="outline" .act=${() => this.take(index)}>领取</x-tap-button>`;
    }
    const label = state === 'received' ? '已领取' : '查看详情';
    return html`<x-tap-button stretched small kind="text" ?disabled=${!link} @click=${() => link && fire(new ModuleLoadEvent(link))}
      >${label}</x-tap-button
    >`;
  }

  override render() {
    const { gifts } = this;
    if (gifts === 'loading') return nothing;
    if (gifts === 'failed') {
      return html`<div class="none second">
        福利加载失败 <x-tap-button small kind="outline" .act=${this.reload}>重试</x-tap-button>
      </div>`;
    }
    if (!gifts.length) return html`<div class="none second">本次乘车没有福利</div>`;
    const [width, gap] = SIZES[gifts.length - 1] ?? SCROLLED;
    return html`<j-roll-panel>
      <div class="gifts" style="gap: calc(${gap} * var(--px))">
        ${gifts.map(
          (gift, index) => html`<div class="gift" style="width: calc(${width} * var(--px))">
            <span class="third cut">${gift.name}</span>
            <b class=${textWidth(gift.value) > 8 ? 'long' : ''}>${gift.value}</b>
            ${this.renderAction(gift, index)}
          </div>`,
        )}
      </div>
    </j-roll-panel>`;
  }
}
