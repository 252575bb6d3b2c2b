import { css, html, LitElement, nothing } from 'lit';
import { customElement, property } from 'lit/decorators.js';
import { userIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/pictures/CacheImage';

/** Who has written a comment, and when. */
@customElement('comment-head')
export class CommentHead extends LitElement {
  static override styles = css`
    :host {
      display: grid;
      grid-template-columns: auto 1fr;
      column-gap: calc(20 * var(--px));
      align-items: center;
    }
    cache-image {
      grid-row: span 2;
      width: calc(72 * var(--px));
      height: calc(72 * var(--px));
      border-radius: 50%;
    }
    .line {
      display: flex;
      gap: calc(16 * var(--px));
      align-items: center;
      min-width: 0;
    }
    .writer {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    .mark {
      flex: none;
      padding: 0 calc(12 * var(--px));
      border-radius: calc(6 * var(--px));
      font-size: calc(22 * var(--px));
      line-height: calc(36 * var(--px));
      background: var(--pale-orange);
    }
    .time {
      font-size: calc(24 * var(--px));
      color: var(--text-second);
    }
  `;

  /** Address of the writer's picture. */
  @property() icon = '';
  @property() writer = '';
  @property() time = '';
  /** The shop recommends the comment. */
  @property({ type: Boolean }) recommended = false;

  override render() {
    return html`
      <cache-image src=${this.icon} .icon=${userIcon}></cache-image>
      <div class="line">
        <span class="writer">${this.writer}</span>
        ${this.recommended ? html`<span class="mark">高质量</span>` : nothing}
      </div>
      <span class="time">${this.time}</span>
    `;
  }
}
