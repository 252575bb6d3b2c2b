import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import { PreOrderEvent } from './PreOrderEvent';

/**
 * A store's part of an order: its name, and in the content its goods and what else belongs to them. The slot "end" is
 * for a word at the right of the name.
 */
@customElement('store-list-module')
export class StoreListModule extends LitElement {
  static override styles = css`
    :host {
      display: block;
      background: var(--card);
    }
    header {
      display: flex;
      align-items: center;
      gap: calc(16 * var(--px));
      min-height: calc(90 * var(--px));
      padding: 0 calc(30 * var(--px));
      font-size: calc(30 * var(--px));
    }
    cache-image {
      width: calc(44 * var(--px));
      height: calc(44 * var(--px));
      border-radius: calc(8 * var(--px));
    }
    .name {
      flex: 1;
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    ::slotted([slot='end']) {
      flex: none;
      font-size: calc(28 * var(--px));
    }
  `;

  @property() storeId = '';
  @property() name = '';
  @property() logo = '';

  private readonly tapStore = () => this.dispatchEvent(new PreOrderEvent('STORE_ACTION', this.storeId));

  override render() {
    return html`
      <header @click=${this.tapStore}>
        ${this.logo ? html`<cache-image src=${this.logo}></cache-image>` : ''}
        <span class="name">${this.name}</span>
        <slot name="end"></slot>
      </header>
      <slot></slot>
    `;
  }
}
