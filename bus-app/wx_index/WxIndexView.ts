import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/bars/MyTabBar';
import type { MyTabBarSelectEvent } from '../../framework/widgets/bars/MyTabBar';

export interface WxIndexActions {
  showTab(index: number): void;
}

export interface Tab {
  title: string;
  view: HTMLElement;
}

/** Pages as tabs of one page. */
@customElement('wx-index-view')
export class WxIndexView extends LitElement {
  static override styles = css`
    /* The head of the tab's page stays in sight instead. */
    my-tab-bar {
      position: static;
    }
    [hidden] {
      display: none;
    }
  `;

  actions!: WxIndexActions;
  @property({ attribute: false }) tabs: readonly Tab[] = [];
  @property({ type: Number }) selected = 0;

  /** What nobody has looked at yet is not drawn. */
  private readonly seen = new Set<number>();

  override render() {
    this.seen.add(this.selected);
    return html`
      <my-tab-bar
        .tabs=${this.tabs.map(({ title }) => title)}
        .selected=${this.selected}
        @tab-select=${({ detail }: MyTabBarSelectEvent) => this.actions.showTab(detail)}
      ></my-tab-bar>
      ${this.tabs.map(
        ({ view }, index) =>
          html`<div ?hidden=${index !== this.selected}>${this.seen.has(index) ? view : nothing}</div>`,
      )}
    `;
  }
}
