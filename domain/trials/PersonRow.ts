import { css, html, LitElement } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { userIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/pictures/CacheImage';

/** Somebody who takes part or has won: picture and name, what else there is to say as the content, and a slot "end". */
@customElement('person-row')
export class PersonRow extends LitElement {
  static override styles = css`
    :host {
      display: flex;
      gap: calc(20 * var(--px));
      align-items: center;
      padding: calc(20 * var(--px)) calc(30 * var(--px));
      background: var(--card);
    }
    cache-image {
      width: calc(80 * var(--px));
      height: calc(80 * var(--px));
      border-radius: 50%;
    }
    .texts {
      flex: 1;
      min-width: 0;
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
    .name {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
      font-size: calc(28 * var(--px));
      color: var(--text);
    }
    ::slotted([slot='end']) {
      flex: none;
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  /** Address of the picture. Not everybody has one. */
  @property() icon = '';
  @property() name = '';

  override render() {
    return html`
      <cache-image src=${this.icon} .icon=${userIcon}></cache-image>
      <div class="texts">
        <div class="name">${this.name}</div>
        <slot></slot>
      </div>
      <slot name="end"></slot>
    `;
  }
}
