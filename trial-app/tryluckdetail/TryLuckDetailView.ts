import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../domain/goods/GoodsAboutModule';
import { makerNotice } from '../../domain/trials/makerNotice';
import '../../domain/trials/PersonRow';
import { goodsHeadStyles } from '../../domain/goods/goodsHeadStyles';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleLoadEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { beansText } from '../../framework/runtime/texts/money';
import '../../framework/widgets/bars/BottomBar';
import '../../framework/widgets/bars/ProgressBar';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { luckyIcon, rankingIcon, recordIcon, timeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/AbsAdWithoutUrl';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { DrawGoods } from './DrawGoods';

export interface DrawActions {
  chooseTries(): void;
  showLuckyNumbers(): Promise<void>;
  openParticipants(): void;
  openWinners(): void;
  openLatestIssue(): void;
}

const STEPS = ['选择人次', '支付试豆', '获得幸运号码', '满员揭晓'];

const openRules = () => fire(new ModuleLoadEvent(textGlobal('tryluck_sku_desc_url')));

/** An issue of a draw: what there is to win, how far it is, and who has won. */
@customElement('try-luck-detail-view')
export class TryLuckDetailView extends LitElement {
  static override styles = [
    citySkin,
    goodsHeadStyles,
    css`
      .announced {
        background: var(--text-second);
      }
      .pair {
        display: flex;
        flex-wrap: wrap;
        justify-content: space-between;
        column-gap: calc(20 * var(--px));
        margin-top: calc(16 * var(--px));
      }
      progress-bar {
        margin-top: calc(24 * var(--px));
      }
      .trophy {
        font-size: calc(32 * var(--px));
        color: var(--star);
      }
      .number {
        padding: 0 calc(30 * var(--px)) calc(24 * var(--px));
        font-size: calc(32 * var(--px));
      }
      .steps {
        display: flex;
        flex-wrap: wrap;
        gap: calc(8 * var(--px)) calc(24 * var(--px));
        margin: 0;
        padding: 0 calc(30 * var(--px)) calc(24 * var(--px));
        list-style: none;
        counter-reset: step;
      }
      .steps li::before {
        counter-increment: step;
        content: counter(step) '. ';
      }
      .bottom {
        font-size: calc(30 * var(--px));
      }
    `,
  ];

  actions!: DrawActions;
  @property({ attribute: false }) goods!: DrawGoods;

  private renderHead() {
    const { name, description, listPrice, isRunning, isAnnounced, issue, ownTries } = this.goods;
    const outside = isAnnounced ? '您未参与本期试手气' : '您还未参与本期试手气';
    return html`<section class="card inside">
      <h1><span class="tag ${isAnnounced ? 'announced' : ''}">${isAnnounced ? '已揭晓' : '进行中'}</span> ${name}</h1>
      ${listPrice ? html`<p class="third">价 值：￥${listPrice}</p>` : nothing}
      <p class="third">${description}</p>
      ${makerNotice && html`<p class="third">${makerNotice}</p>`}
      ${isRunning ? this.renderProgress() : nothing}
      <p class="third pair">
        <span>期号：${issue}</span>
        ${ownTries ? nothing : html`<span>${outside}</span>`}
      </p>
    </section>`;
  }

  private renderProgress() {
    const { needed, left } = this.goods;
    return html`
      <progress-bar aria-label="揭晓进度" percent=${needed && ((needed - left) / needed) * 100}></progress-bar>
      <p class="third pair"><span>总需人次：${needed}</span><span>剩余人次：${left}</span></p>
    `;
  }

  private renderWinner({ name, icon, tries, time, number }: NonNullable<DrawGoods['winner']>) {
    return html`<section class="card">
      <person-row icon=${icon} name=${name}>
        参与人次：${tries}<br />揭晓时间：${time}
        <span slot="end"><icon-font class="trophy" .icon=${rankingIcon}></icon-font> 获奖者</span>
      </person-row>
      <p class="number">幸运号码：<b>${number}</b></p>
    </section>`;
  }

  private renderRecords() {
    const { actions } = this;
    const { ownTries } = this.goods;
    return html`<section class="card">
      ${
        ownTries
          ? html`<list-row
              arrow
              .icon=${luckyIcon}
              label="您的幸运号码"
              value="${ownTries}人次"
              @click=${actions.showLuckyNumbers}
            ></list-row>`
          : nothing
      }
      <list-row arrow .icon=${recordIcon} label="本期所有参与记录" @click=${actions.openParticipants}></list-row>
      <list-row arrow .icon=${timeIcon} label="往期中奖" @click=${actions.openWinners}></list-row>
    </section>`;
  }

  private renderBottom() {
    const { actions } = this;
    const { isRunning, isAnnounced, latestIssue, price } = this.goods;
    if (isRunning) {
      // Nobody buys what has no price.
      if (Number.isNaN(price)) {
        return html`<bottom-bar><x-tap-button kind="plain" disabled>暂时查不到价格</x-tap-button></bottom-bar>`;
      }
      return html`<bottom-bar>
        <span class="bottom"><span class="price">${beansText(price)}</span>一人次</span>
        <x-tap-button .act=${actions.chooseTries}>立刻试</x-tap-button>
      </bottom-bar>`;
    }
    if (!isAnnounced) return nothing;
    return html`<bottom-bar>
      ${latestIssue ? html`<span class="bottom">最新一期正火热进行</span>` : nothing}
      <x-tap-button ?disabled=${!latestIssue} .act=${actions.openLatestIssue}>马上参与</x-tap-button>
    </bottom-bar>`;
  }

  override render() {
    const { goods } = this;
    return html`
      <abs-ad-without-url indicator="number" .pictures=${goods.pictures}></abs-ad-without-url>
      ${this.renderHead()}
      ${goods.winner ? this.renderWinner(goods.winner) : nothing}
      ${this.renderRecords()}
      <section class="card">
        <list-row arrow label="试手气流程说明" @click=${openRules}></list-row>
        <ol class="steps third">${STEPS.map((step) => html`<li>${step}</li>`)}</ol>
      </section>
      <goods-about-module spuId=${goods.spuId} .about=${goods}></goods-about-module>
      ${this.renderBottom()}
    `;
  }
}
