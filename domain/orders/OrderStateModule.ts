import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import type { IconNode } from 'lucide';
import '../../framework/widgets/icons/IconFont';

export interface StateBanner {
  icon: IconNode;
  title: string;
  hint?: string;
}

/** How an order or a refund stands, and what comes next. */
@customElement('order-state-module')
export class OrderStateModule extends LitElement {
  static override styles = css`
    header {
      display: flex;
      align-items: center;
      gap: calc(30 * var(--px));
      padding: calc(36 * var(--px)) calc(30 * var(--px));
    }
    div {
      flex: 1;
      min-width: 0;
    }
    h1,
    p {
      margin: 0;
    }
    h1 {
      font-size: calc(34 * var(--px));
      color: var(--dark-blue);
    }
    p {
      margin-top: calc(6 * var(--px));
      font-size: calc(26 * var(--px));
      color: var(--text-second);
      overflow-wrap: anywhere;
    }
    icon-font {
      font-size: calc(84 * var(--px));
      color: var(--blue);
    }
  `;

  @property({ attribute: false }) state!: StateBanner;

  override render() {
    const { icon, title, hint } = this.state;
    return html`<header>
      <div>
        <h1>${title}</h1>
        ${hint ? html`<p>${hint}</p>` : nothing}
      </div>
      <icon-font .icon=${icon}></icon-font>
    </header>`;
  }
}
