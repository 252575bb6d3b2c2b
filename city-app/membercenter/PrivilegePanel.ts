import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/lists/TitleDivideLine';
import '../../framework/widgets/pictures/CacheImage';
import { tapStyles } from '../../framework/widgets/styles/tapStyles';
import type { Privilege } from './Member';

/** What a level brings. "open" carries the address of the rules, "retry" asks for what did not come. */
@customElement('privilege-panel')
export class PrivilegePanel extends LitElement {
  static override styles = [
    tapStyles,
    css`
      div {
        display: grid;
        grid-template-columns: repeat(4, minmax(0, 1fr));
        /* The first row keeps its place while another level's come. */
        min-height: calc(190 * var(--px));
        padding: 0 calc(10 * var(--px)) calc(20 * var(--px));
      }
      button {
        display: flex;
        flex-direction: column;
        align-items: center;
        padding: calc(20 * var(--px)) calc(10 * var(--px));
      }
      cache-image {
        width: calc(88 * var(--px));
        height: calc(88 * var(--px));
        margin-bottom: calc(12 * var(--px));
        border-radius: 50%;
      }
      .name {
        max-width: 100%;
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
        font-size: calc(26 * var(--px));
      }
      .middle {
        grid-column: 1 / -1;
        place-self: center;
        color: var(--text-second);
      }
    `,
  ];

  /** Undefined while they are on their way. */
  @property({ attribute: false }) privileges?: readonly Privilege[] | 'failed';

  private renderPrivileges() {
    const { privileges } = this;
    if (privileges === 'failed') {
      return html`<span class="middle">
        加载失败 <x-tap-button small kind="outline" @click=${() => this.dispatchEvent(new Event('retry'))}>重试</x-tap-button>
      </span>`;
    }
    if (privileges?.length === 0) return html`<span class="middle">暂无特权</span>`;
    return privileges?.map(
      ({ name, picture, link }) => html`<button
        ?disabled=${!link}
        @click=${() => this.dispatchEvent(new CustomEvent('open', { detail: link }))}
      >
        <cache-image src=${picture}></cache-image><span class="name">${name}</span>
      </button>`,
    );
  }

  override render() {
    return html`<title-divide-line>特权奖励</title-divide-line><div>${this.renderPrivileges()}</div>`;
  }
}
