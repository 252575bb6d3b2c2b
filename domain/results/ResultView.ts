import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { goHome } from '../../framework/runtime/places/routers';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/icons/IconFont';
import { failIcon, successIcon, timeIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import '../../framework/widgets/pictures/CacheImage';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import type { Result, ResultButton } from './Result';

const icons = { success: successIcon, failure: failIcon, waiting: timeIcon, unknown: timeIcon };

const homeButton: ResultButton = { text: '返回首页', act: () => goHome() };

/** What became of something that the user did, from the sign at the top to the buttons at the end. */
@customElement('result-view')
export class ResultView extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        display: flex;
        flex-direction: column;
        min-height: 100vh;
      }
      header {
        padding: calc(60 * var(--px)) calc(30 * var(--px)) calc(20 * var(--px));
        text-align: center;
      }
      header icon-font {
        font-size: calc(110 * var(--px));
        color: var(--sign-off);
      }
      header.success icon-font {
        color: var(--blue);
      }
      header.failure icon-font {
        color: var(--red);
      }
      h1 {
        margin: calc(20 * var(--px)) 0 0;
        font-size: calc(34 * var(--px));
        overflow-wrap: anywhere;
      }
      .amount {
        height: calc(100 * var(--px));
        font-size: calc(72 * var(--px));
        font-weight: 600;
        line-height: calc(100 * var(--px));
      }
      .amount small {
        margin: 0 calc(6 * var(--px));
        font-size: calc(32 * var(--px));
      }
      .note {
        margin-top: calc(16 * var(--px));
        white-space: pre-line;
      }
      header x-tap-button {
        margin-top: calc(20 * var(--px));
      }
      .card cache-image {
        width: calc(40 * var(--px));
        height: calc(40 * var(--px));
        margin-right: calc(10 * var(--px));
        border-radius: calc(6 * var(--px));
      }
      .ad {
        margin: 0 calc(30 * var(--px)) calc(20 * var(--px));
      }
      header + .ad {
        margin-top: calc(20 * var(--px));
      }
      footer {
        display: flex;
        gap: calc(20 * var(--px));
        margin-top: auto;
        padding: calc(20 * var(--px)) calc(30 * var(--px)) calc(40 * var(--px) + env(safe-area-inset-bottom, 0px));
      }
      footer.amid {
        margin-top: 0;
        padding-bottom: calc(20 * var(--px));
      }
      footer > * {
        flex: 1;
      }

      /* Grows as long as the page waits. */
      .progress {
        position: absolute;
        top: 0;
        left: 0;
        width: 100%;
        height: calc(6 * var(--px));
        background: var(--blue);
        transform-origin: left;
        animation: grow 9s linear;
      }
      @keyframes grow {
        from {
          transform: scaleX(0);
        }
      }
    `,
  ];

  @property({ attribute: false }) result!: Result;
  /** Asks the city again; absent when it has answered. */
  @property({ attribute: false }) askAgain?: () => Promise<unknown>;

  private renderAmount(amount: string) {
    const [, before, number, after] = /^(\D*)([\d.]*)(.*)$/.exec(amount)!;
    const unit = (text?: string) => (text ? html`<small>${text}</small>` : nothing);
    return html`<div class="amount">${unit(before)}${number}${unit(after)}</div>`;
  }

  private renderHead() {
    const { state, title, amount, listPrice, hasSaved, note } = this.result;
    return html`<header class=${state} role="status">
      <icon-font .icon=${icons[state]}></icon-font>
      <h1>${title}</h1>
      ${amount === undefined ? nothing : this.renderAmount(amount)}
      ${listPrice ? html`<div class="second">${hasSaved ? html`<s>${listPrice}</s>` : listPrice}</div>` : nothing}
      ${note ? html`<p class="note second">${note}</p>` : nothing}
      ${this.askAgain ? html`<x-tap-button small kind="outline" .act=${this.askAgain}>重试</x-tap-button>` : nothing}
    </header>`;
  }

  private renderRows() {
    const { rows } = this.result;
    if (!rows?.length) return nothing;
    return html`<div class="card">
      ${rows.map(
        ({
          label,
          value,
          picture,
          open,
        }) => html`<list-row compact label=${label} ?arrow=${open} @click=${open}
          >${picture ? html`<cache-image src=${picture}></cache-image>` : nothing}${value}</list-row
        >`,
      )}
    </div>`;
  }

  private renderButtons() {
    const { buttons = [homeButton], more } = this.result;
    if (!buttons.length) return nothing;
    return html`<footer class=${more ? 'amid' : ''}>
      ${buttons.map(
        ({ text, act, disabled }, index) => html`<x-tap-button
          kind=${index === buttons.length - 1 ? 'main' : 'outline'}
          ?disabled=${disabled}
          .act=${act}
          >${text}</x-tap-button
        >`,
      )}
    </footer>`;
  }

  override render() {
    const { state, bar, adSlot, below, more } = this.result;
    return html`
      ${state === 'waiting' ? html`<div class="progress"></div>` : nothing}
      ${bar}
      ${this.renderHead()}
      ${this.renderRows()}
      ${adSlot ? html`<abs-ad class="ad" slotId=${adSlot}></abs-ad>` : nothing}
      ${below}
      ${this.renderButtons()}
      ${more}
    `;
  }
}
