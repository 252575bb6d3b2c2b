import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/goods/GoodsAboutModule';
import '../../domain/goods/GoodsPrice';
import { evaluatePhase, type TrialPhase } from '../../domain/trials/evaluatePhase';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/texts/CountDownTool';
import '../../framework/widgets/texts/SKUPicDetailModule';
import type { TrialGoods } from './TrialGoods';

/** Goods to try, how long that can be done, and the way to do it. */
@customElement('trial-sku-detail-view')
export class TrialSkuDetailView extends LitElement {
  static override styles = [
    citySkin,
    css`
      .timer {
        display: flex;
        flex-wrap: wrap;
        justify-content: space-between;
        column-gap: calc(20 * var(--px));
        padding: calc(18 * var(--px)) calc(30 * var(--px));
        font-size: calc(26 * var(--px));
        color: var(--dark-blue);
        background: var(--pale-blue);
      }
      count-down-tool {
        font-weight: 600;
      }
      h1 {
        margin: calc(10 * var(--px)) 0;
        overflow-wrap: anywhere;
        font-size: calc(34 * var(--px));
        font-weight: 600;
      }
      goods-about-module {
        --last-line: none;
      }
    `,
  ];

  join!: () => Promise<void>;
  @property({ attribute: false }) goods?: TrialGoods;

  private renderTimer(phase: TrialPhase, { start, end, left }: TrialGoods) {
    if (phase === 'closed') return html`<p class="timer">本期每日试已结束</p>`;
    const isOpen = phase === 'running';
    return html`<p class="timer">
      <span>
        ${isOpen ? '距离结束还剩' : '距离开始还剩'}
        <count-down-tool
          to=${isOpen ? end : start}
          @countdown-end=${() => this.requestUpdate()}
        ></count-down-tool>
      </span>
      <span>剩余${left}件</span>
    </p>`;
  }

  private renderButton(phase: TrialPhase, { hasJoined, left, price }: TrialGoods) {
    const reasons = [
      phase === 'before' && '即将开始',
      phase === 'closed' && '已结束',
      hasJoined && '您已参加本期每日试，敬请期待下期',
      left <= 0 && '商品已售完',
      !price && '暂时查不到价格',
    ];
    const reason = reasons.find(Boolean);
    return reason
      ? html`<x-tap-button kind="plain" disabled>${reason}</x-tap-button>`
      : html`<x-tap-button .act=${this.join}>立刻试</x-tap-button>`;
  }

  override render() {
    const { goods } = this;
    if (!goods) return nothing;
    const phase = evaluatePhase(goods.start, goods.end);
    return html`
      <abs-ad-without-url indicator="number" .pictures=${goods.pictures}></abs-ad-without-url>
      ${this.renderTimer(phase, goods)}
      <section class="card inside">
        <goods-price ?beans=${goods.isForBeans} price=${goods.price} listPrice=${goods.listPrice}></goods-price>
        <h1>${goods.name}</h1>
        <sku-pic-detail-module class="third" .markup=${goods.description}></sku-pic-detail-module>
      </section>
      <goods-about-module heading="产品详情" spuId=${goods.spuId} .about=${goods}></goods-about-module>
      <bottom-bar>${this.renderButton(phase, goods)}</bottom-bar>
    `;
  }
}
