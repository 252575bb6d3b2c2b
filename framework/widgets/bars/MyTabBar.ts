import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { tapStyles } from '../styles/tapStyles';

/** Carries the index of the tab. */
export type MyTabBarSelectEvent = CustomEvent<number>;

/**
 * Tabs of equal width that stay in reach while the page scrolls. A tap fires "tab-select".
 */
@customElement('my-tab-bar')
export class MyTabBar extends LitElement {
  static override styles = [
    tapStyles,
    css`
      :host {
        position: sticky;
        top: 0;
        z-index: 9;
        display: block;
        color: var(--text-second);
        background: var(--card);
        border-bottom: var(--hairline) solid var(--line);
      }
      div {
        position: relative;
        display: flex;
      }
      button {
        flex: 1 0 0;
        min-width: 0;
        height: calc(90 * var(--px));
        overflow: hidden;
        font-size: calc(30 * var(--px));
        text-align: center;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      button[aria-selected='true'] {
        font-weight: 500;
        color: var(--dark-blue);
      }
      .mark {
        position: absolute;
        bottom: 0;
        left: 0;
        transition: transform 0.25s;
      }
      .mark::after {
        content: '';
        display: block;
        width: calc(48 * var(--px));
        height: calc(6 * var(--px));
        margin: auto;
        border-radius: calc(3 * var(--px));
        background: var(--blue);
      }
    `,
  ];

  /** Texts or templates. */
  @property({ attribute: false }) tabs: readonly unknown[] = [];
  @property({ type: Number }) selected = 0;
  /** False where the page decides whether the tab changes. */
  @property({ attribute: false }) highlightOnTap = true;

  override render() {
    const tab = (content: unknown, index: number) => html`<button
      role="tab"
      aria-selected=${index === this.selected}
      @click=${() => this.selectTab(index)}
    >
      ${content}
    </button>`;
    return html`<div role="tablist">
      ${this.tabs.map(tab)}
      <span
        class="mark"
        style="width: ${100 / this.tabs.length}%; transform: translateX(${this.selected * 100}%)"
      ></span>
    </div>`;
  }

  private selectTab(index: number): void {
    if (this.highlightOnTap) this.selected = index;
    this.dispatchEvent(new CustomEvent('tab-select', { detail: index }) satisfies MyTabBarSelectEvent);
  }
}
