import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { icon, iconLabel } from './icons';

/** The tabs of the shell's home: an icon and the page behind it. Pages count on the first three, and count from 1. */
export const homeTabs = [
  { icon: 'home', page: 'city-app/home.html?_tv=false' },
  { icon: 'trial', page: 'trial-app/trial.html' },
  { icon: 'news', page: 'phone/news.html' },
  { icon: 'service', page: 'city-app/service.html?_rv=true' },
  { icon: 'my', page: 'city-app/my.html?_tv=false' },
];

/** The bar with the home tabs. Fires "select" with the number of the tapped one. */
@customElement('tab-bar')
export class TabBar extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      flex: none;
      height: 56px;
      box-shadow: 0 -0.5px 0 #e5e8ea;
      background: #fff;
    }
    button {
      display: flex;
      flex: 1;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      gap: 2px;
      padding: 0;
      border: 0;
      font: inherit;
      font-size: 11px;
      color: #999;
      background: none;
      cursor: pointer;
    }
    [aria-selected='true'] {
      color: #28acff;
    }
  `;

  @property({ attribute: false }) selected = 1;

  override render() {
    const select = (tab: number) => () => this.dispatchEvent(new CustomEvent('select', { detail: tab }));
    return homeTabs.map(
      (tab, index) => html`
        <button role="tab" aria-selected=${index + 1 === this.selected} @click=${select(index + 1)}>
          ${icon(tab.icon)}${iconLabel(tab.icon)}
        </button>
      `,
    );
  }
}
