import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { evaluatePhase } from '../../domain/trials/evaluatePhase';
import { cutText } from '../../framework/runtime/texts/cutText';
import { timeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/icons/IconFont';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/texts/CountDownTool';
import type { Section } from './Section';

const states = {
  before: '距离下次每日试开始',
  running: '本次每日试还剩',
  closed: '每日试已结束',
};

/** The daily trial, and how long it lasts or lets wait. */
@customElement('daily-module')
export class DailyModule extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      height: 100%;
      text-align: center;
    }
    .title {
      font-size: calc(30 * var(--px));
      font-weight: 600;
    }
    .state {
      display: flex;
      gap: calc(6 * var(--px));
      align-items: center;
      font-size: calc(24 * var(--px));
      white-space: nowrap;
      color: var(--text-second);
    }
    icon-font {
      font-size: calc(26 * var(--px));
    }
    count-down-tool {
      font-size: calc(36 * var(--px));
      font-weight: 600;
      color: #413331;
    }
    cache-image {
      width: calc(180 * var(--px));
      height: calc(180 * var(--px));
      margin-top: auto;
    }
  `;

  @property({ attribute: false }) section!: Section;

  private renderTime() {
    const { times } = this.section;
    if (!times) return html`<icon-font .icon=${timeIcon}></icon-font>`;
    const phase = evaluatePhase(times.start, times.end);
    return html`
      <span class="state"><icon-font .icon=${timeIcon}></icon-font>${states[phase]}</span>
      ${
        phase === 'closed'
          ? nothing
          : html`<count-down-tool
              to=${phase === 'before' ? times.start : times.end}
              @countdown-end=${() => this.requestUpdate()}
            ></count-down-tool>`
      }
    `;
  }

  override render() {
    const { title, picture } = this.section;
    return html`
      <span class="title">${cutText(title, 16)}</span>
      ${this.renderTime()}
      <cache-image src=${picture}></cache-image>
    `;
  }
}
