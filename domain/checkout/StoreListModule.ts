import { css, html, LitElement } from 'lit';
import { customElement, property, query } from 'lit/decorators.js';
import '../../framework/widgets/pictures/CacheImage';
import '../../framework/widgets/forms/InputRow';
import type { InputRow } from '../../framework/widgets/forms/InputRow';
import { PreOrderEvent } from './PreOrderEvent';

/** A store's part of an order: its name, its goods in the content, and a remark for it. */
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
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `;

  @property() storeId = '';
  @property() name = '';
  @property() logo = '';

  @query('input-row') private remark!: InputRow;

  /** What the user wrote to the store. */
  get memo(): string {
    return this.remark.text;
  }

  private readonly tapStore = () => this.dispatchEvent(new PreOrderEvent('STORE_ACTION', this.storeId));

  override render() {
    return html`
      <header @click=${this.tapStore}>
        ${this.logo ? html`<cache-image src=${this.logo}></cache-image>` : ''}
        <span class="name">${this.name}</span>
      </header>
      <slot></slot>
      <input-row label="留言：" placeholder="选填，写给商家的话"></input-row>
    `;
  }
}
