import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { NewsItem } from '../../framework/runtime/phone/news';
import { text } from '../../framework/server/sent';
import { citySkin } from '../../framework/widgets/citySkin';

/** One headline after the other. Fires "open-headline" with the tapped one. */
@customElement('home-news-module')
export class HomeNewsModule extends LitElement {
  static override styles = [
    citySkin,
    css`
      :host {
        display: flex;
        align-items: center;
        height: calc(84 * var(--px));
        margin: 0 calc(30 * var(--px));
        padding: 0 calc(24 * var(--px));
        border-radius: calc(12 * var(--px));
        background: var(--card);
      }
      b {
        flex: none;
        margin-right: calc(20 * var(--px));
        color: var(--blue);
      }
    `,
  ];

  @property({ attribute: false }) headlines: readonly NewsItem[] = [];

  override render() {
    return html`<b>头条</b><span class="cut">${text(this.headlines[0]?.title)}</span>`;
  }
}
